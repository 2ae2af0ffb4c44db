using TollmarkTouch;

namespace TollmarkGameControls;

// Once a frame: keys and axes first, then each touch to the buttons, the joypads and the swipe trackers, until one claims it.
public sealed partial class GameControls
{
    /// <summary>Where each finger that is down began, and where it is now.</summary>
    readonly Dictionary<int, (TouchUpdate Began, TouchUpdate Now)> fingers = [];
    int swipeCyclicIndex;
    bool actionsWereRead;

    protected override LateOrder LateOrder => LateOrder.TouchRouter;

    public void RaiseAction(ActionButtonPanel panelRasingAction, string actionName)
    {
        foreach (ref var hold in ActionHolds.AsSpan())
            hold.CurrentlyHeld = hold.CurrentlyHeld ? actionName != hold.EndHoldAction : actionName == hold.BeginHoldAction;
        eventsThisFrame.Add(actionName);
        LogAction(actionName);
    }

    public void RaiseSwipeEvent(Vector2 screenPosStart, Vector2 screenEndPos, Vector2 screenDirection, float speed) =>
        mostRecentSwipeEvent = new(true, screenPosStart, screenEndPos, screenDirection, speed);

    /// <summary>
    /// Whatever key or finger is down presses its button anew. Who has held it since before it was offered, or before it did
    /// anything, would else have to guess that he must let go first.
    /// </summary>
    public void PressWhatIsHeld()
    {
        foreach (var panel in ButtonPanels) panel.ForgetHeld();
        foreach (var (began, _) in fingers.Values)
        {
            if (Array.Exists(joypads, joypad => joypad.IsHeldBy(began.PointerID))) continue;
            foreach (var panel in ButtonPanels)
                if (panel.ProcessTouch(began, catcher)) break;
        }
    }

    internal void LogAction(string actionName)
    {
        if (DebugOutputUI is null) return;
        debugOutputLines.Insert(0, actionName + "\n");
        DebugOutputUI.Value = string.Concat(debugOutputLines.Take(kMaxDebugOutputLines));
        if (debugOutputLines.Count > kMaxDebugOutputLines) debugOutputLines.RemoveAt(kMaxDebugOutputLines);
    }

    // The controls of a match read the actions in the same steps as this.
    protected override void Step() => actionsWereRead = true;

    protected override void LateStep()
    {
        eventsThisFrame.Clear();
        actionsWereRead = false;
        if (isPaused || SuspendPolling)
        {
            fingers.Clear();
            return;
        }
        eventsThisFrame.AddRange(catcher.GetEvents());
        catcher.ClearEvents();

        float elapsed = Time.UnscaledDelta;
        foreach (var joypad in joypads) joypad.UpdatePhysicalJoypad();
        foreach (var panel in ButtonPanels) panel.CheckPhysicalButtons(elapsed, this);
        RouteTouches();
        foreach (var joypad in joypads) joypad.UpdateState(elapsed);
        foreach (var panel in ButtonPanels)
        {
            panel.UpdateState(elapsed, this);
            panel.ProcessSwipes(swipes, this);
        }
        foreach (var swipe in swipes) swipe.UpdateSwipe();
        ShareIdleTime();
    }

    void RouteTouches()
    {
        UnprocessedTouches.Clear();
        TouchManager.PollForTouches();
        for (int i = 0; i < TouchManager.TouchUpdateCount; i++)
        {
            TouchManager.GetTouchUpdate(i, out var touch);
            DebugVisualiseTouchesComp?.ProcessTouch(touch);
            TouchUpdateAction.Raise(touch);
            Follow(touch);
            if (OfferToButtons(touch) || OfferToJoypads(touch)) continue;
            OfferToSwipes(touch);
            UnprocessedTouches.Add(touch);
        }
        TouchManager.Clear();
        OfferDrawnFingers();
    }

    void Follow(in TouchUpdate touch)
    {
        if (touch.Phase == TouchManager.kTouchDown) fingers[touch.PointerID] = (touch, touch);
        else if (touch.Ends) fingers.Remove(touch.PointerID);
        else if (fingers.TryGetValue(touch.PointerID, out var finger)) fingers[touch.PointerID] = (finger.Began, touch);
    }

    /// <summary>
    /// A joypad may come when the finger is down already: the click that wins a faceoff goes on as a drag, as a held key does.
    /// </summary>
    void OfferDrawnFingers()
    {
        foreach (var (began, now) in fingers.Values)
        {
            float drawn = ToScaledUnits(now.Position - began.Position).LengthSquared();
            if (drawn <= VirtualButton.kMaxSqrPressMovement || IsOnButton(began.PointerID)) continue;
            if (OfferToJoypads(began)) OfferToJoypads(now);
        }
    }

    bool IsOnButton(int finger)
    {
        foreach (var panel in ButtonPanels)
            foreach (var button in panel.VirtualButtons)
                if (button.IsHeldBy(finger)) return true;
        return false;
    }

    bool OfferToButtons(in TouchUpdate touch)
    {
        foreach (var panel in ButtonPanels)
        {
            if (!panel.ProcessTouch(touch, this)) continue;
            foreach (var swipe in swipes)
                if (swipe.IsUsingTouch(touch)) swipe.ResetSwipe();
            return true;
        }
        return false;
    }

    bool OfferToJoypads(in TouchUpdate touch)
    {
        foreach (var joypad in joypads)
            if (joypad.ProcessTouch(touch)) return true;
        return false;
    }

    // The trackers take turns, so that the trail of the last swipe can fade while the next begins.
    void OfferToSwipes(in TouchUpdate touch)
    {
        foreach (var swipe in swipes)
            if (swipe.ProcessTouch(touch)) return;
        for (int i = 0; i < swipes.Length; i++)
        {
            if (!swipes[(i + swipeCyclicIndex) % swipes.Length].ProcessTouchNewSwipe(touch, activePanelsHaveSwipeGestures))
                continue;
            swipeCyclicIndex++;
            return;
        }
    }

    /// <summary>A press on any panel brings all of them back from their fade.</summary>
    void ShareIdleTime()
    {
        float idle = float.MaxValue;
        foreach (var panel in ButtonPanels) idle = MathF.Min(idle, panel.TimeSinceButtonGroupPressed);
        foreach (var panel in ButtonPanels) panel.TimeSinceAnyPanelButtonPressed = idle;
    }
}

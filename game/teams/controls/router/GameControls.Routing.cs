using TollmarkTouch;

namespace TollmarkGameControls;

// Once a frame: keys and axes first, then each touch to the buttons, the joypads and the swipe trackers, until one claims it.
public sealed partial class GameControls
{
    int swipeCyclicIndex;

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

    internal void LogAction(string actionName)
    {
        if (DebugOutputUI is null) return;
        debugOutputLines.Insert(0, actionName + "\n");
        DebugOutputUI.Value = string.Concat(debugOutputLines.Take(kMaxDebugOutputLines));
        if (debugOutputLines.Count > kMaxDebugOutputLines) debugOutputLines.RemoveAt(kMaxDebugOutputLines);
    }

    protected override void LateStep()
    {
        eventsThisFrame.Clear();
        if (isPaused || SuspendPolling) return;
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
            if (OfferToButtons(touch) || OfferToJoypads(touch)) continue;
            OfferToSwipes(touch);
            UnprocessedTouches.Add(touch);
        }
        TouchManager.Clear();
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

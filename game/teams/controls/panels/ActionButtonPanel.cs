using TollmarkTouch;

namespace TollmarkGameControls;

/// <summary>The buttons, keys and gestures that suit one moment of the game; its object is shown while it is enabled.</summary>
public sealed class ActionButtonPanel : Component
{
    /// <summary>Of the panels with the same group only one is enabled at a time.</summary>
    public string ExclusivityGroup = "";
    public PhysicalButton[] PhysicalButtons = [];
    public VirtualButton[] VirtualButtons = [];
    public VirtualGesture[] TouchGestures = [];
    public ActionButtonPanelTutorial[] TutorialCanvases = [];

    /// <summary>Real seconds for which it takes nothing when it comes: a press so soon was meant for what was there before.</summary>
    public float DeafSeconds;

    Canvas? canvas;
    CanvasGroup? group;
    float delayUntilActionsAvailable;
    bool initialUpdate;

    public bool IsEnabled { get; private set; }

    /// <summary>How often the panel has been switched on.</summary>
    public int CurrentUsageCount { get; set; }
    public FadeOutSettings Fade { get; set; }
    public float TimeSinceButtonGroupPressed { get; private set; }
    public float TimeSinceAnyPanelButtonPressed { get; set; }

    bool TakesInput => IsEnabled && delayUntilActionsAvailable <= 0;
    bool IsHidden => canvas is { Enabled: false };

    public bool Excludes(ActionButtonPanel other) => ExclusivityGroup != "" && ExclusivityGroup == other.ExclusivityGroup;
    public bool DoGesturesIncludeSwipes() => Array.Exists(TouchGestures, static gesture => gesture.IsGestureASwipe());
    public void SetCanvasVisiblity(bool visible) => canvas?.Enabled = visible;

    /// <summary>A panel fades as a whole: its touch areas have no opacity of their own.</summary>
    public void SetTouchAlpha(float normalAlpha, float fadedOutAlpha) { }

    public void IncrementUsageCount(bool beingEnabled)
    {
        if (beingEnabled) CurrentUsageCount++;
    }

    /// <summary>Says whether anything changed.</summary>
    public bool SetEnabled(bool enabled, IControlAction? actionHandler)
    {
        if (IsEnabled == enabled && enabled == ActiveAndEnabled) return false;
        delayUntilActionsAvailable = 0;
        IncrementUsageCount(enabled);
        if (!enabled) ClearAnyTutorials(fromInput: false);
        IsEnabled = enabled;
        Owner.SetActive(enabled);
        ResetState(actionHandler);
        return true;
    }

    /// <summary>
    /// Lets go of all that is held; with a handler the releases are raised. A key that stays down is then a carry-over.
    /// </summary>
    public void ResetState(IControlAction? actionHandler)
    {
        initialUpdate = true;
        delayUntilActionsAvailable = MathF.Max(delayUntilActionsAvailable, DeafSeconds);
        foreach (var button in VirtualButtons) button.ResetState(this, actionHandler);
        foreach (var gesture in TouchGestures) gesture.ResetState(this, actionHandler);
        foreach (var button in PhysicalButtons) button.ResetState(this, actionHandler);
    }

    /// <summary>Forgets what is held, without a release. A key that stays down is then pressed anew.</summary>
    public void ForgetHeld()
    {
        ResetState(null);
        initialUpdate = false;
    }

    /// <summary>Goes on with the keys that are down on a panel that it replaces, or that went down there just now.</summary>
    public void TakeOver(ActionButtonPanel last, float? pressedWithin)
    {
        if (pressedWithin < 0) delayUntilActionsAvailable = -pressedWithin.Value;
        foreach (var button in PhysicalButtons)
            foreach (var before in last.PhysicalButtons) button.TakeOver(before, pressedWithin);
    }

    public bool IsActionAvailable(string actionName)
    {
        if (!IsEnabled) return false;
        foreach (var button in PhysicalButtons)
            if (button.ActionIdentifier == actionName) return true;
        foreach (var button in VirtualButtons)
            foreach (var action in button.ButtonActions)
                if (action.ActionIdentifier == actionName) return true;
        foreach (var gesture in TouchGestures)
            if (gesture.ActionIdentifier == actionName) return true;
        return false;
    }

    /// <summary>A key answers an overlay just as a finger does.</summary>
    public void CheckPhysicalButtons(float elapsed, IControlAction actionHandler)
    {
        if (!TakesInput) return;
        foreach (var button in PhysicalButtons)
            if (button.CheckButton(elapsed, this, actionHandler, initialUpdate)) ClearAnyTutorials(fromInput: true);
    }

    /// <summary>Says whether one of the buttons claims the touch. Where none is to be seen, a finger means the ice.</summary>
    public bool ProcessTouch(in TouchUpdate touch, IControlAction actionHandler)
    {
        bool isNew = touch.Phase == TouchManager.kTouchDown;
        if (!TakesInput || isNew && IsHidden) return false;
        if (isNew) ClearAnyTutorials(fromInput: true);
        foreach (var button in VirtualButtons)
        {
            if (!button.ProcessTouch(touch, this, actionHandler, TouchGestures.Length > 0, out bool raised)) continue;
            if (raised) ClearAnyTutorials(fromInput: true);
            return true;
        }
        return false;
    }

    public bool ProcessSwipes(TouchSwipe[] swipes, IControlAction actionHandler)
    {
        if (!TakesInput) return false;
        bool triggered = false;
        foreach (var swipe in swipes)
            foreach (var gesture in TouchGestures) triggered |= gesture.ProcessSwipe(swipe, this, actionHandler);
        return triggered;
    }

    public void UpdateState(float elapsed, IControlAction actionHandler)
    {
        // Keys are not read during the delay, so one that is still down when it ends counts as carried over.
        initialUpdate = delayUntilActionsAvailable > 0;
        if (!IsEnabled) return;
        delayUntilActionsAvailable -= elapsed;
        TimeSinceButtonGroupPressed = float.MaxValue;
        foreach (var button in VirtualButtons)
            TimeSinceButtonGroupPressed = MathF.Min(TimeSinceButtonGroupPressed, button.TimeSincePressed);
        foreach (var tutorial in TutorialCanvases)
        {
            tutorial.PassTime(elapsed);
            if (tutorial.ShouldAutoDeactivate()) tutorial.Deactivate();
        }
        foreach (var button in VirtualButtons)
            if (button.UpdateState(elapsed, this, actionHandler)) ClearAnyTutorials(fromInput: true);
    }

    /// <summary>The overlay that comes up, if any.</summary>
    public ActionButtonPanelTutorial? CheckTriggeringOfTutorials(bool beingEnabled, string? triggerEvent)
    {
        if (!beingEnabled)
        {
            ClearAnyTutorials(fromInput: false);
            return null;
        }
        foreach (var tutorial in TutorialCanvases)
        {
            if (!tutorial.ShouldActivateNow(CurrentUsageCount, triggerEvent)) continue;
            delayUntilActionsAvailable = tutorial.Activate();
            return tutorial;
        }
        return null;
    }

    public void ClearAnyTutorials(bool fromInput)
    {
        foreach (var tutorial in TutorialCanvases)
        {
            if (tutorial.ShouldUnpauseOnInput) tutorial.Unpause();
            if ((!fromInput || tutorial.ShouldHideOnInput) && !tutorial.MustManuallyHide) tutorial.Deactivate();
        }
    }

    protected override void Created()
    {
        canvas = Owner.Get<Canvas>();
        group = Owner.Get<CanvasGroup>();
        foreach (var tutorial in TutorialCanvases) tutorial.HideTutorial();
    }

    protected override void Step() => group?.Alpha = Fade.AlphaAfter(TimeSinceAnyPanelButtonPressed);
}

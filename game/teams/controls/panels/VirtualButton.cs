using TollmarkTouch;
using static TollmarkGameControls.ButtonTrigger;

namespace TollmarkGameControls;

/// <summary>A button on the screen. On a panel with gestures it waits a moment, in case the finger goes on to swipe.</summary>
public sealed class VirtualButton : Component
{
    public enum State { NotPressed, PrePressed, Pressed, PressPreReleased, PressReleased }

    public readonly record struct Action(
        string ActionIdentifier, ButtonTrigger ActionTrigger = ButtonDown, float MinimumHoldTime = 0, float MaximumHoldTime = 0);

    /// <summary>In scaled units. Drawn farther, a finger no longer just presses.</summary>
    public const float kMaxSqrPressMovement = 225;
    const long kMinTimeOnButton = 66;

    public Sprite? NormalImage, PressedImage;
    public Color NormalColor = Color.White, PressedColor = Color.White;
    public Action[] ButtonActions = [];

    Image? image;
    Vector2 scaledStart;
    int touchID, releaseCoolDown;
    long touchDownTime, prePressEndTime;
    float heldTime;

    public State CurrentState { get; private set; }
    public float TimeSincePressed { get; private set; }

    bool LooksPressed => CurrentState is State.Pressed or State.PressPreReleased;
    static long GameMilliseconds => (long)(Time.Now * 1000.0);

    public bool IsHeldBy(int finger) => touchID == finger && CurrentState is State.PrePressed or State.Pressed;

    /// <summary>Says whether the button claims the touch.</summary>
    public bool ProcessTouch(
        in TouchUpdate touch, ActionButtonPanel panel, IControlAction sink, bool panelAlsoHasGestures, out bool triggeredAction)
    {
        triggeredAction = false;
        if (touch.Phase == TouchManager.kTouchDown)
        {
            if (!IsTouchInButtonArea(touch)) return false;
            touchID = touch.PointerID;
            scaledStart = GameControls.ToScaledUnits(touch.Position);
            touchDownTime = touch.Time;
            triggeredAction = EnterState(panelAlsoHasGestures ? State.PrePressed : State.Pressed, panel, sink);
            return !panelAlsoHasGestures;
        }
        if (touch.PointerID != touchID || CurrentState is not (State.PrePressed or State.Pressed)) return false;
        if (touch.Ends)
        {
            triggeredAction = EnterState(panelAlsoHasGestures ? State.PressPreReleased : State.PressReleased, panel, sink);
            return true;
        }
        if (touch.Phase != TouchManager.kTouchMove) return false;
        if (CurrentState == State.PrePressed && TurnsIntoSwipe(touch)) CurrentState = State.NotPressed;
        return CurrentState == State.Pressed;
    }

    /// <summary>Says whether an action was raised.</summary>
    public bool UpdateState(float elapsed, ActionButtonPanel panel, IControlAction sink)
    {
        switch (CurrentState)
        {
            case State.NotPressed or State.PrePressed:
                heldTime = 0;
                TimeSincePressed += elapsed;
                return CurrentState == State.PrePressed && GameMilliseconds >= prePressEndTime
                    && EnterState(State.Pressed, panel, sink);
            case State.Pressed:
                float before = heldTime;
                heldTime = before + elapsed;
                TimeSincePressed = 0;
                return RaiseAll(ButtonHeld, before, panel, sink) | RaiseAll(ButtonHeldContinuous, before, panel, sink);
            case State.PressPreReleased:
                TimeSincePressed = 0;
                releaseCoolDown--;
                return releaseCoolDown < 0 && EnterState(State.NotPressed, panel, sink);
            default:
                return EnterState(State.NotPressed, panel, sink);
        }
    }

    public void ResetState(ActionButtonPanel panel, IControlAction? sink)
    {
        if (sink is not null && LooksPressed) RaiseRelease(panel, sink);
        CurrentState = State.NotPressed;
    }

    protected override void Created()
    {
        image = Owner.Get<Image>();
        Step();
    }

    protected override void Step()
    {
        if (image is not null)
            (image.Sprite, image.Color) = LooksPressed ? (PressedImage, PressedColor) : (NormalImage, NormalColor);
    }

    bool IsTouchInButtonArea(in TouchUpdate touch)
    {
        // The panel may have come in this very frame.
        Owner.Rect.LayOutNow();
        return Owner.Rect.Contains(touch.Position);
    }

    bool TurnsIntoSwipe(in TouchUpdate touch) =>
        Vector2.DistanceSquared(GameControls.ToScaledUnits(touch.Position), scaledStart) > kMaxSqrPressMovement
        || touch.Time - touchDownTime < kMinTimeOnButton && !IsTouchInButtonArea(touch);

    bool EnterState(State next, ActionButtonPanel panel, IControlAction sink)
    {
        var last = CurrentState;
        if (next == last) return false;
        bool raised = last == State.PressPreReleased && RaiseRelease(panel, sink);
        if (last == State.PrePressed || next == State.Pressed) raised = RaiseAll(ButtonDown, 0, panel, sink);
        if (next == State.PressReleased && last != State.PressPreReleased) raised = RaiseRelease(panel, sink);

        if (next is State.NotPressed or State.PrePressed or State.Pressed) heldTime = 0;
        if (next == State.PrePressed) prePressEndTime = GameMilliseconds + kMinTimeOnButton;
        if (next == State.PressPreReleased) releaseCoolDown = 2;
        CurrentState = next;
        return raised;
    }

    bool RaiseAll(ButtonTrigger trigger, float heldBefore, ActionButtonPanel panel, IControlAction sink)
    {
        bool raised = false;
        foreach (var (name, own, minimum, maximum) in ButtonActions)
        {
            bool due = trigger switch
            {
                ButtonHeld => heldBefore < minimum && minimum <= heldTime,
                ButtonHeldContinuous => minimum <= heldTime && heldTime <= maximum,
                _ => true,
            };
            if (own != trigger || !due) continue;
            sink.RaiseAction(panel, name);
            raised = true;
        }
        return raised;
    }

    /// <summary>
    /// A release means one thing only: of the actions that fit the time held, the one that asks for the longest.
    /// </summary>
    bool RaiseRelease(ActionButtonPanel panel, IControlAction sink)
    {
        (string? Name, float Minimum) best = (null, float.NegativeInfinity);
        foreach (var (name, trigger, minimum, maximum) in ButtonActions)
            if (trigger == ButtonUp && heldTime.IsWithin(minimum, maximum) && minimum > best.Minimum) best = (name, minimum);
        if (best.Name is not null) sink.RaiseAction(panel, best.Name);
        return best.Name is not null;
    }
}

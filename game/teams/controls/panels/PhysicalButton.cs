using static TollmarkGameControls.ButtonTrigger;

namespace TollmarkGameControls;

/// <summary>Turns a named button or axis of keyboard and pad into one action.</summary>
public sealed class PhysicalButton
{
    public enum InputType { Button, NegativeAxis, PositiveAxis }

    public string ActionIdentifier = "", InputName = "";
    public float MinimumHoldTime, MaximumHoldTime;
    public ButtonTrigger ActionTrigger;
    public InputType ActionInputType;

    /// <summary>
    /// A key that is already down when the panel comes was meant for the last one, and counts only when pressed anew.
    /// </summary>
    public bool IgnoreCarryOver;

    float heldTime, lastValue, sincePressed = float.PositiveInfinity;
    bool pressed, actionTriggered, ignore;

    /// <summary>Says whether the action was raised.</summary>
    public bool CheckButton(float elapsed, ActionButtonPanel panel, IControlAction sink, bool initialUpdate)
    {
        if (InputName == "") return false;
        var wasPressed = pressed;
        var heldBefore = heldTime;
        bool isNew = Read(elapsed);
        if (isNew) heldBefore = 0;

        bool isCarryOver = initialUpdate && !wasPressed && !(isNew && ActionInputType == InputType.Button);
        bool ignoring = ignore || isCarryOver && IgnoreCarryOver;
        ignore = ignoring && pressed;
        if (ignoring || !Fires(wasPressed, heldBefore)) return false;
        actionTriggered = true;
        sink.RaiseAction(panel, ActionIdentifier);
        return true;
    }

    public void ResetState(ActionButtonPanel panel, IControlAction? sink)
    {
        bool releases = ActionTrigger == ButtonUp && pressed && !ignore && !actionTriggered && IsInWindow;
        if (releases) sink?.RaiseAction(panel, ActionIdentifier);
        heldTime = 0;
        sincePressed = float.PositiveInfinity;
        pressed = false;
        actionTriggered = false;
        ignore = false;
    }

    /// <summary>Goes on with a press that began on another panel. There it was no tap, since the key is still down.</summary>
    /// <param name="pressedWithin">Only if it began so many seconds ago. It may be over by then, and becomes a tap here.</param>
    public void TakeOver(PhysicalButton last, float? pressedWithin = null)
    {
        bool goesOn = pressedWithin is { } seconds ? last.sincePressed < seconds : last.pressed;
        if (last.InputName != InputName || !goesOn || last.ignore) return;
        heldTime = last.heldTime;
        pressed = true;
        bool isTap = last.MaximumHoldTime > last.MinimumHoldTime;
        last.actionTriggered |= isTap;
    }

    bool IsInWindow => heldTime.IsWithin(MinimumHoldTime, MaximumHoldTime);

    bool Fires(bool wasPressed, float heldBefore) => ActionTrigger switch
    {
        ButtonDown => pressed && !wasPressed && !actionTriggered,
        ButtonUp => wasPressed && !pressed && !actionTriggered && IsInWindow,
        ButtonHeld => pressed && heldBefore < MinimumHoldTime && MinimumHoldTime <= heldTime,
        _ => pressed && IsInWindow,
    };

    /// <summary>Says whether a press begins.</summary>
    bool Read(float elapsed)
    {
        bool isButton = ActionInputType == InputType.Button;
        float value = isButton ? 0 : Input.Axis(InputName) * (ActionInputType == InputType.NegativeAxis ? -1 : 1);
        pressed = isButton ? Input.Held(InputName) : value > 0;
        bool isNew = isButton ? Input.WentDown(InputName) : pressed && lastValue <= 0;
        lastValue = value;

        sincePressed += elapsed;
        if (isNew)
        {
            actionTriggered = false;
            heldTime = 0;
            sincePressed = 0;
        }
        if (pressed && (isButton || !isNew)) heldTime += elapsed;
        return isNew;
    }
}

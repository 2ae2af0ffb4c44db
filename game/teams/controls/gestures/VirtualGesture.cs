namespace TollmarkGameControls;

/// <summary>Raises an action for a swipe of a certain length, direction and speed, or for a finger that rests.</summary>
public sealed class VirtualGesture
{
    public enum GestureType { Swipe, StationaryHoldPressed, StationaryHoldReleased, WorldspaceSwipe }

    public string ActionIdentifier = "";
    public GestureType Type;

    /// <summary>Scaled units, and those a millisecond. A maximum that is not above its minimum is no bound.</summary>
    public float MinimumLength = 5, MaximumLength = 5, MinimumSpeed, MaximumSpeed;

    /// <summary>Degrees from straight up, clockwise; a window that crosses 180 never matches.</summary>
    public float MinimumAngle, MaximumAngle;
    public bool WaitForTouchEnd;

    bool stationaryHoldDetected;

    public bool IsGestureASwipe() => Type is GestureType.Swipe or GestureType.WorldspaceSwipe;

    /// <summary>Says whether the gesture took the swipe, which is then lost to all others.</summary>
    public bool ProcessSwipe(TouchSwipe swipe, ActionButtonPanel panel, IControlAction sink)
    {
        if (!swipe.CanBeConsumed()) return false;
        SetHold(swipe.IsHeldTouch(), panel, sink);
        if (!IsGestureASwipe() || WaitForTouchEnd && !swipe.HasEnded() || !Matches(swipe)) return false;

        sink.RaiseAction(panel, ActionIdentifier);
        if (Type == GestureType.WorldspaceSwipe)
            sink.RaiseSwipeEvent(
                swipe.GetScreenStartPosition(), swipe.GetScreenEndPosition(), swipe.GetScreenDirectionVector(),
                swipe.GetScaledSpeed());
        swipe.ConsumeSwipe(forceReset: false);
        return true;
    }

    public void ResetState(ActionButtonPanel panel, IControlAction? sink) => SetHold(false, panel, sink);

    static float NormaliseDegreeAngle(float angle) => angle % 360 is > 180 and var rest ? rest - 360 : angle % 360;

    bool Matches(TouchSwipe swipe) =>
        swipe.GetCurrentScaledLength().IsWithin(MinimumLength, MaximumLength)
        && swipe.GetAngle() > NormaliseDegreeAngle(MinimumAngle) && swipe.GetAngle() < NormaliseDegreeAngle(MaximumAngle)
        && swipe.GetScaledSpeed().IsWithin(MinimumSpeed, MaximumSpeed);

    void SetHold(bool held, ActionButtonPanel panel, IControlAction? sink)
    {
        if (held == stationaryHoldDetected) return;
        stationaryHoldDetected = held;
        if (Type == (held ? GestureType.StationaryHoldPressed : GestureType.StationaryHoldReleased))
            sink?.RaiseAction(panel, ActionIdentifier);
    }
}

using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>One button of the mouse, of which no click is lost.</summary>
sealed class MouseSwitch(MouseButton button) : PolledButton
{
    /// <summary>Raylib's automation event that puts a touch point down.</summary>
    const uint TouchDown = 15;

    bool tripwireSet;

    /// <summary>Call it after every poll of the window's events.</summary>
    public void Read(bool isAway)
    {
        bool down = !Raylib.IsMouseButtonUp(button);
        Read(down, stirred: tripwireSet && !down && !TripwireHolds, isAway);
        SetTripwire();
    }

    bool TripwireHolds => Raylib.IsMouseButtonDown(button) && Raylib.IsMouseButtonUp(button);

    // Raylib has no queue of clicks, so one that begins and ends between two polls, as a touchpad's tap may, would be lost. But
    // it keeps each button twice, as mouse and as touch, and every real event writes both. With only the touch put down, the
    // button reads as both down and up until something has happened to it.
    unsafe void SetTripwire()
    {
        if (!IsHeld)
        {
            var touch = new AutomationEvent { Type = TouchDown };
            touch.Params[0] = (int)button;
            Raylib.PlayAutomationEvent(touch);
        }
        tripwireSet = TripwireHolds;
    }
}

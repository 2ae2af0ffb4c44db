using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Reports the mouse as a finger, which is down while the left button is.</summary>
sealed class Mouse
{
    /// <summary>Raylib's automation event that puts touch point 0 down.</summary>
    static readonly AutomationEvent TouchDown = new() { Type = 15 };

    Vector2 position;
    bool held, tripwireSet;

    /// <summary>Call it after every poll of the window's events.</summary>
    public void Report(InputFeed feed)
    {
        var share = Raylib.GetMousePosition() / Vector2.Max(new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);
        var now = new Vector2(share.X, 1 - share.Y) * World.Current.ScreenSize;
        bool down = !Raylib.IsMouseButtonUp(MouseButton.Left), clicked = tripwireSet && !down && !TripwireHolds;

        if (now != position) feed.MousePosition = now;
        if (clicked || down && !held) feed.Touch(PointerPhase.Down, now);
        if (clicked || held && !down) feed.Touch(PointerPhase.Up, now);
        if (held && down && now != position) feed.Touch(PointerPhase.Move, now);
        feed.TurnWheel(Raylib.GetMouseWheelMoveV());
        position = now;
        held = down;
        SetTripwire();
    }

    static bool TripwireHolds => Raylib.IsMouseButtonDown(MouseButton.Left) && Raylib.IsMouseButtonUp(MouseButton.Left);

    // Raylib has no queue of clicks, so one that begins and ends between two polls, as a touchpad's tap may, would be lost. But
    // it keeps the button twice, as mouse and as touch, and every real event writes both. With only the touch put down, the
    // button reads as both down and up until something has happened to it.
    void SetTripwire()
    {
        if (!held) Raylib.PlayAutomationEvent(TouchDown);
        tripwireSet = TripwireHolds;
    }
}

using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Reports the mouse as a finger, which is down while the left button is. The other buttons are keys.</summary>
sealed class Mouse
{
    readonly MouseSwitch left = new(MouseButton.Left), right = new(MouseButton.Right), wheel = new(MouseButton.Middle);
    Vector2 position;

    /// <summary>Call it after every poll of the window's events.</summary>
    /// <param name="isAway">The player is in another window.</param>
    public void Report(InputFeed feed, bool isAway)
    {
        var share = Raylib.GetMousePosition() / Vector2.Max(new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);
        var now = new Vector2(share.X, 1 - share.Y) * World.Current.ScreenSize;
        bool wasHeld = left.IsHeld;
        left.Read(isAway);

        if (now != position) feed.MousePosition = now;
        if (left.WentDown) feed.Touch(PointerPhase.Down, now);
        if (left.WentUp) feed.Touch(PointerPhase.Up, now);
        if (wasHeld && left.IsHeld && now != position) feed.Touch(PointerPhase.Move, now);
        position = now;
        Report(feed, right, Key.MouseRight, isAway);
        Report(feed, wheel, Key.MouseWheel, isAway);
        feed.TurnWheel(Raylib.GetMouseWheelMoveV());
    }

    static void Report(InputFeed feed, MouseSwitch button, Key key, bool isAway)
    {
        button.Read(isAway);
        if (button.WentDown) feed.Press(key);
        if (button.WentUp) feed.Release(key);
    }
}

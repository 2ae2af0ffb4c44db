using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Reports the mouse as a finger, which is down while the left button is. The other buttons are keys.</summary>
sealed class Mouse
{
    readonly MouseSwitch left = new(MouseButton.Left), right = new(MouseButton.Right), wheel = new(MouseButton.Middle);
    Vector2 position, beyond;
    Vector2? returnsTo;
    bool roams;

    /// <summary>Call it after every poll of the window's events.</summary>
    /// <param name="isAway">The player is in another window.</param>
    public void Report(InputFeed feed, bool isAway)
    {
        var size = Vector2.Max(new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);

        // In the middle of its pixel: the edge of the topmost ones is no longer on the screen.
        var share = (Pixel(size - Vector2.One) + new Vector2(0.5f)) / size;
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

    /// <summary>
    /// Where the screen ends the pointer stops, and a drag could no longer steer there. So from the window's edge on it is hidden
    /// and goes on without bounds, until the button is let go.
    /// </summary>
    Vector2 Pixel(Vector2 last)
    {
        if (returnsTo is { } place)
        {
            returnsTo = null;
            Raylib.SetMousePosition((int)place.X, (int)place.Y);
            return place;
        }
        var now = Raylib.GetMousePosition() + beyond;
        bool isAtEdge = now != Vector2.Clamp(now, Vector2.One, last - Vector2.One);
        if (roams == (left.IsHeld && (roams || isAtEdge))) return now;
        roams = !roams;
        if (roams)
        {
            Raylib.DisableCursor();
            beyond = now - Raylib.GetMousePosition();
            return now;
        }

        // This puts it into the window's middle, and the window tells of that in the next poll.
        Raylib.EnableCursor();
        beyond = Vector2.Zero;
        returnsTo = Vector2.Clamp(now, Vector2.Zero, last);
        return returnsTo.Value;
    }

    static void Report(InputFeed feed, MouseSwitch button, Key key, bool isAway)
    {
        button.Read(isAway);
        if (button.WentDown) feed.Press(key);
        if (button.WentUp) feed.Release(key);
    }
}

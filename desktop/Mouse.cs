using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Reports the mouse as a finger, which is down while the left button is. The other buttons are keys.</summary>
sealed class Mouse
{
    /// <summary>So long the arrow stays where keys or a pad play.</summary>
    const int ArrowMilliseconds = 2000;

    /// <summary>Pixels between the window's edge and the place where a pointer that has gone beyond it comes back.</summary>
    const int Inset = 3;

    /// <summary>
    /// A Wayland desktop holds a pointer only while it is over the window, so it vanishes this long before it would leave.
    /// </summary>
    const float MillisecondsAhead = 50;

    readonly MouseSwitch left = new(MouseButton.Left), right = new(MouseButton.Right), wheel = new(MouseButton.Middle);
    Vector2 position, trail, beyond;
    bool roams;
    long movedAt, trailedAt;

    /// <summary>Call it after every poll of the window's events.</summary>
    /// <param name="isAway">The player is in another window.</param>
    public void Report(InputFeed feed, bool isAway)
    {
        bool wasHeld = left.IsHeld;
        left.Read(isAway);
        var size = Vector2.Max(new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);

        // In the middle of its pixel: the upper end of the topmost ones is no longer on the screen.
        var share = (Vector2.Truncate(Pixel(size - Vector2.One)) + new Vector2(0.5f)) / size;
        var now = new Vector2(share.X, 1 - share.Y) * World.Current.ScreenSize;

        if (now != position) feed.MousePosition = now;
        if (left.WentDown) feed.Touch(PointerPhase.Down, now);
        if (left.WentUp) feed.Touch(PointerPhase.Up, now);
        if (wasHeld && left.IsHeld && now != position) feed.Touch(PointerPhase.Move, now);
        ShowArrow(hasMoved: now != position);
        position = now;
        Report(feed, right, Key.MouseRight, isAway);
        Report(feed, wheel, Key.MouseWheel, isAway);
        feed.TurnWheel(Raylib.GetMouseWheelMoveV());
    }

    /// <summary>
    /// Where the screen ends the pointer stops, and steering with it. So from the window's edge on it is hidden and goes on
    /// without bounds. Once the button is up it is back where the hand is, or at the edge.
    /// </summary>
    Vector2 Pixel(Vector2 last)
    {
        var now = Raylib.GetMousePosition();
        if (roams && left.IsHeld) return now + beyond;
        if (roams)
        {
            // Unlike EnableCursor, which puts it into the middle, this puts it where the hand is. Wayland moves no visible pointer.
            var hand = Vector2.Clamp(now + beyond, new(Inset), last - new Vector2(Inset));
            Raylib.HideCursor();
            Raylib.SetMousePosition((int)hand.X, (int)hand.Y);
            Raylib.ShowCursor();
            roams = false;
            return hand;
        }
        var soon = OperatingSystem.IsLinux() ? Ahead(now) : now;
        bool isAtEdge = soon != Vector2.Clamp(soon, Vector2.One, last - Vector2.One);
        if (!left.IsHeld || !Input.DragSteers || !isAtEdge) return now;

        // Not quite at the edge: the window isn't told when the mouse next comes to the very place where the pointer was put, and
        // at the edge it might stay there.
        var edge = Vector2.Clamp(now, new(Inset), last - new Vector2(Inset));
        Raylib.SetMousePosition((int)edge.X, (int)edge.Y);
        Raylib.DisableCursor();
        beyond = now - Raylib.GetMousePosition();
        roams = true;
        return now;
    }

    /// <summary>Where the pointer will soon be, if it goes on like this.</summary>
    Vector2 Ahead(Vector2 now)
    {
        // A touchscreen's pointer jumps to where it is pressed.
        if (left.WentDown) trail = now;
        var soon = now + (now - trail);
        long time = Environment.TickCount64;
        trail = Vector2.Lerp(now, trail, MathF.Exp((trailedAt - time) / MillisecondsAhead));
        trailedAt = time;
        return soon;
    }

    /// <summary>
    /// Who plays by pad or keys would else have the arrow on the ice all match long. A change while the button is down would keep
    /// the window, under X11, from hearing that the button is let go outside it.
    /// </summary>
    void ShowArrow(bool hasMoved)
    {
        if (hasMoved) movedAt = Environment.TickCount64;
        bool isUsed = Input.LastDevice == InputDevice.Mouse || Environment.TickCount64 - movedAt < ArrowMilliseconds;
        if (left.IsHeld || isUsed != Raylib.IsCursorHidden()) return;
        if (isUsed) Raylib.ShowCursor();
        else Raylib.HideCursor();
    }

    static void Report(InputFeed feed, MouseSwitch button, Key key, bool isAway)
    {
        button.Read(isAway);
        if (button.WentDown) feed.Press(key);
        if (button.WentUp) feed.Release(key);
    }
}

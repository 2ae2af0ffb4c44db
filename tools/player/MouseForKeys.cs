using TollmarkGameControls;

namespace Blueline.Tools;

/// <summary>
/// Does with one hand on the mouse what a <see cref="KeyPlayer"/> does with keys: he drags on the ice, presses the right button
/// and the wheel meanwhile, and lets go of the ice only to click what has no button on the mouse.
/// </summary>
/// <param name="point">Moves the mouse to a screen point.</param>
/// <param name="holdButton">The left one.</param>
/// <param name="holdKey">For the other two, which are keys.</param>
sealed class MouseForKeys(Action<Vector2> point, Action<bool> holdButton, Action<Key, bool> holdKey)
{
    /// <summary>As shares of the screen: where a drag begins, and how far it goes in heights.</summary>
    static readonly Vector2 DragStart = new(0.8f, 0.5f);
    const float DragLength = 0.09f;

    static readonly Dictionary<Key, Vector2> Ways = new()
    {
        [Key.Left] = -Vector2.UnitX, [Key.Right] = Vector2.UnitX, [Key.Down] = -Vector2.UnitY, [Key.Up] = Vector2.UnitY,
    };

    static readonly Dictionary<Key, Key> MouseKeys = new() { [Key.J] = Key.MouseWheel, [Key.K] = Key.MouseRight };

    static readonly Dictionary<Key, string> Clicked = new()
    {
        [Key.L] = ActionNames.PokeCheckChaseStart, [Key.I] = ActionNames.SpecialPress,
    };

    Vector2 way;
    bool isDragging, isClicking;

    /// <summary>Without a window, or beside it.</summary>
    public static MouseForKeys OnFeed()
    {
        bool held = false;
        return new(
            place =>
            {
                Input.Feed.MousePosition = place;
                if (held) Input.Feed.Touch(PointerPhase.Move, place);
            },
            down =>
            {
                held = down;
                Input.Feed.Touch(down ? PointerPhase.Down : PointerPhase.Up, Input.MousePosition);
            },
            Input.Feed.Hold);
    }

    public void Hold(Key key, bool down)
    {
        if (MouseKeys.TryGetValue(key, out var mouseKey))
        {
            holdKey(mouseKey, down);
            return;
        }
        if (Ways.TryGetValue(key, out var pull)) way += down ? pull : -pull;
        else if (down) Press(PlaceOf(key));
        else if (isClicking) LetGo();
        if (!isClicking) Drag();
    }

    public void Point(Vector2 place) => point(place);

    public void Click(Vector2 place)
    {
        Press(place);
        LetGo();
    }

    /// <summary>Scenes and faceoffs take a click anywhere.</summary>
    static Vector2? PlaceOf(Key key) => Clicked.TryGetValue(key, out string? action)
        ? World.Running<VirtualButton>()
            .Find(shown => shown.ButtonActions.Any(raised => raised.ActionIdentifier == action))?.Owner.Rect.ScreenCenter
        : World.Current.ScreenSize / 2;

    void Press(Vector2? place)
    {
        if (place is null) return;
        LetGo();
        point(place.Value);
        holdButton(true);
        isClicking = true;
    }

    void Drag()
    {
        if (way == Vector2.Zero)
        {
            LetGo();
            return;
        }
        var screen = World.Current.ScreenSize;
        if (!isDragging)
        {
            point(DragStart * screen);
            holdButton(true);
            isDragging = true;
        }
        point(DragStart * screen + way.Normalized() * DragLength * screen.Y);
    }

    void LetGo()
    {
        if (isDragging || isClicking) holdButton(false);
        isDragging = false;
        isClicking = false;
    }
}

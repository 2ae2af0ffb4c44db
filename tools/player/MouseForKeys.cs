using TollmarkGameControls;

namespace Blueline.Tools;

/// <summary>Does with one mouse what a <see cref="KeyPlayer"/> does with keys: it drags on the ice, or holds a button.</summary>
/// <param name="point">Moves the mouse to a screen point.</param>
sealed class MouseForKeys(Action<Vector2> point, Action<bool> holdButton)
{
    /// <summary>As shares of the screen: where a drag begins, and how far it goes in heights.</summary>
    static readonly Vector2 DragStart = new(0.15f, 0.4f);
    const float DragLength = 0.09f;

    static readonly Dictionary<Key, Vector2> Ways = new()
    {
        [Key.Left] = -Vector2.UnitX, [Key.Right] = Vector2.UnitX, [Key.Down] = -Vector2.UnitY, [Key.Up] = Vector2.UnitY,
    };

    static readonly Dictionary<Key, string[]> Actions = new()
    {
        [Key.J] = [ActionNames.ShortPass, ActionNames.SelectPlayer],
        [Key.K] = [ActionNames.WristShot, ActionNames.SoftClearance, ActionNames.BodyCheckChaseStart],
        [Key.L] = [ActionNames.PokeCheckChaseStart],
        [Key.I] = [ActionNames.SpecialPress],
        [Key.Space] = [ActionNames.Skip, ActionNames.ReplaySkip, ActionNames.FaceoffTakePuck],
    };

    Vector2 way;
    bool isDragging, isOnButton;

    public void Hold(Key key, bool down)
    {
        if (Ways.TryGetValue(key, out var pull)) way += down ? pull : -pull;
        else if (down) PressButton(key);
        else if (isOnButton) LetGo();
        if (!isOnButton) Drag();
    }

    void PressButton(Key key)
    {
        var button = World.Running<VirtualButton>()
            .Find(shown => shown.ButtonActions.Any(action => Actions[key].Contains(action.ActionIdentifier)));
        if (button is null) return;
        LetGo();
        point(button.Owner.Rect.ScreenCenter);
        holdButton(true);
        isOnButton = true;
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
        if (isDragging || isOnButton) holdButton(false);
        isDragging = false;
        isOnButton = false;
    }
}

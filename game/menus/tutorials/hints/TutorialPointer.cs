namespace ZazovaZido;

/// <summary>Keeps a step's spotlight, hand and words at its control, and hides them while that is not there.</summary>
public sealed class TutorialPointer : Component
{
    /// <summary>From the control's edge to the words, and from them to the edge of the screen.</summary>
    const float RoomForHand = 84, ScreenMargin = 24;

    /// <summary>As a share of the way to the control's side, so that the hand leaves its label free.</summary>
    const float HandOffCentre = 0.7f;

    /// <summary>Asked in every frame, since lists make their entries late.</summary>
    public required Func<SceneObject?> Target;

    /// <summary>Holds the three.</summary>
    public required SceneObject Content;
    public UITutorialHighlighter? Highlighter;

    /// <summary>From the middle of the screen, where they would hide what they speak of. The hand comes from that side.</summary>
    public Vector2? WordsAt;
    public required UiRect Hand, Words;

    /// <summary>The control can be pressed: its page has come up, and nothing lies over it.</summary>
    bool isAtHand;

    protected override void LateStep()
    {
        var target = Target() is { ActiveInHierarchy: true } shown ? shown.Rect : null;
        Content.SetActive(target is not null);
        LetReadOnceAtHand(target);
        if (target is null) return;
        Highlighter?.HighlightedRect = target;

        target.LayOutNow();
        Words.LayOutNow();
        var screen = Content.Rect.Bounds;
        var control = Content.Rect.BoundsOf(target);
        var middle = control.Center - screen.Center;
        var half = control.Size / 2;

        // The hand comes from the side that has more room, and the words stand beyond it.
        float side = middle.Y > (WordsAt?.Y ?? 0) ? -1 : 1;
        Hand.Position = middle + new Vector2(half.X * HandOffCentre, side * half.Y);
        Hand.Scale = new(1, side);
        var farthest = (screen.Size - Words.Bounds.Size) / 2 - new Vector2(ScreenMargin);
        var beyond = middle + Vector2.UnitY * side * (half.Y + RoomForHand + Words.Bounds.Size.Y / 2);
        if (MathF.Abs(beyond.Y) > farthest.Y)
            beyond = middle - Vector2.UnitX * Maths.Sign(middle.X) * (half.X + ScreenMargin * 2 + Words.Bounds.Size.X / 2);
        Words.Position = Vector2.Clamp(WordsAt ?? beyond, -farthest, farthest);
    }

    protected override void WhenDisabled() => isAtHand = false;

    /// <summary>Unless keys stand elsewhere: they don't end the step then, and it comes back with its page again and again.</summary>
    void LetReadOnceAtHand(UiRect? target)
    {
        bool wasAtHand = isAtHand;
        isAtHand = target is not null && target.Owner.Above<FocusScope>() == Ui.Current.TopScope;
        if (!isAtHand || wasAtHand) return;
        if (Highlighter is not null || target!.Owner.Below<Widget>() is { IsSelected: true })
            UiInput.Current.LetRead();
    }
}

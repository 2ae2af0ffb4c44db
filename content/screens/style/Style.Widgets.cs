using static Blueline.Content.Palette;

namespace Blueline.Content;

// What the player works with.
public static partial class Style
{
    /// <summary>A button that is as large as its words need, unless it is given a size.</summary>
    public static SceneObject PushButton(Wording words, Color color, Action? clicked = null, float size = TextSize.Large)
    {
        const float LowerEdge = 7;
        var mark = Rim(White).Inset(-5).Inactive();
        var face = new Image
        {
            Sprite = new("Sprites/button", 34),
            Color = Color.Lerp(color, White, 0.22f),
            LowerColor = color == Gold ? Color.Lerp(Gold, Orange, 0.5f) : color,
            CatchesPointer = true,
        };
        var margin = new Vector2(0.6f, 0.38f) * size;
        var label = Headline(words, size).Inset(margin.X, margin.Y + LowerEdge, margin.X, margin.Y);
        var box = Box(words.Text, face, mark, label);
        var button = box.Add(new Button { SelectedMark = mark, Springy = box.Rect });
        if (clicked is not null) button.OnClick.Add(box, clicked);
        return box;
    }

    /// <summary>A line of a menu that lights up while its widget is selected.</summary>
    public static SceneObject MenuLine(string name, Widget widget, params ReadOnlySpan<IPart> parts)
    {
        widget.SelectedMark = Plate(Blue.Faded(0.55f), Blue.Faded(0.25f), Rim(White).Inset(-2)).Inactive();
        return Box(name, widget, Plate(Night.Faded(0.55f)).CatchingPointer(), widget.SelectedMark).With(parts);
    }

    /// <summary>A line of a menu with a name and its <see cref="Option"/>s, of which one is on.</summary>
    public static SceneObject Setting(Wording name, params ReadOnlySpan<IPart> options) =>
        MenuLine(name.Text, new ToggleGroup(),
            Row(Gap.Small,
                Label(name, align: Anchor.Left).Growing(3),
                Row(Gap.Tiny, options).Growing(5))
                .Padded(Gap.Medium, Gap.Small, Gap.Small, Gap.Small));

    /// <summary>One choice of a <see cref="Setting"/>.</summary>
    public static SceneObject Option(Wording words, out Toggle toggle)
    {
        var lit = Plate(Palette.Ice, Sky, Label(words, color: Night).Inset(Gap.Tiny, Gap.Small)).Inactive();
        toggle = new() { OnMark = lit, Selectable = false };
        return Plate(Night.Faded(0.7f), null, toggle, Label(words, color: Steel).Inset(Gap.Tiny, Gap.Small), lit)
            .CatchingPointer().Growing();
    }
}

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
        var margin = new Vector2(0.6f, 0.38f) * size;
        var label = Headline(words, size).Inset(margin.X, margin.Y + LowerEdge, margin.X, margin.Y);
        var dimmed = Plate(Navy.Faded(0.65f)).Inactive();
        var box = Box(words.Text, ButtonFace(color), mark, label, dimmed);
        var button = box.Add(new Button { SelectedMark = mark, LockedMark = dimmed, Springy = box.Rect });
        if (clicked is not null) button.OnClick.Add(box, clicked);
        return box;
    }

    /// <summary>The raised, coloured surface of whatever can be pressed.</summary>
    public static Image ButtonFace(Color color) => new()
    {
        Sprite = new("Sprites/button", 34),
        Color = Color.Lerp(color, White, 0.22f),
        LowerColor = color == Gold ? Color.Lerp(Gold, Orange, 0.5f) : color,
        CatchesPointer = true,
    };

    /// <summary>A line of a menu that lights up while its widget is selected.</summary>
    public static SceneObject MenuLine(string name, Widget widget, params ReadOnlySpan<IPart> parts)
    {
        widget.SelectedMark = Plate(Blue.Faded(0.55f), Blue.Faded(0.25f), Rim(White).Inset(-2)).Inactive();
        return Box(name, widget, Plate(Night.Faded(0.55f)).CatchingPointer(), widget.SelectedMark).With(parts);
    }

    /// <summary>A line of a menu with a name and its <see cref="Option"/>s, of which one is on.</summary>
    public static SceneObject Setting(Wording name, params ReadOnlySpan<IPart> options) =>
        MenuLine(name.Text, new ToggleGroup { Cycles = true },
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

    /// <summary>A line of a menu with a name and a value that is dragged, or moved by left and right.</summary>
    public static SceneObject Dial(Wording name, out Slider slider)
    {
        const float TrackHeight = 18, KnobSize = 30;
        var knob = Picture("disc").Sized(KnobSize, KnobSize);
        var track = Bar(Sky, out var fill).With(knob).High(TrackHeight);
        slider = new() { Track = track.Rect, Handle = knob.Rect, Fill = fill };
        return MenuLine(name.Text, slider,
            Row(Gap.Small, Label(name, align: Anchor.Left).Growing(3), track.Growing(5))
                .Padded(Gap.Medium, Gap.Medium, Gap.Large, Gap.Medium));
    }

    /// <summary>A line for the player to write in, which says what belongs there while it is empty.</summary>
    public static SceneObject Field(Wording hint, int characterLimit, float size = TextSize.Large)
    {
        const float CaretWidth = 2;
        var line = Box("Line", new Mask(),
            Wash(Blue).Place(Anchor.Left, 0, 0, Auto, size).Take(out Image highlight),
            Label(hint, size, Steel.Faded(0.7f), Anchor.Left).Take(out Text placeholder),
            Label("", size, align: Anchor.Left).Place(Anchor.Left, 0, 0, Auto, size).Take(out Text label),
            Wash(Gold).Place(Anchor.Left, 0, 0, CaretWidth, size).Take(out Image caret));
        var mark = Rim(White).Inset(-2).Inactive();
        var field = new TextField
        {
            Label = label, Caret = caret, Highlight = highlight, Placeholder = placeholder,
            CharacterLimit = characterLimit, SelectedMark = mark,
        };
        return Plate(Night, null, field, Rim(Steel.Faded(0.35f)), mark, line.Inset(Gap.Medium, Gap.Tiny))
            .CatchingPointer().High(size + Gap.Large);
    }

    /// <summary>A window with a bar on a column or grid that may be higher. Give it a size, or let it grow.</summary>
    public static SceneObject Scrolling(SceneObject content) =>
        Row(Gap.Tiny, Window(content.Across(Anchor.Top.Y, 0, Auto), vertical: true, out var view).Growing(), BarOf(view));

    /// <summary>A window with a bar below it on a row that may be wider.</summary>
    public static SceneObject ScrollingSideways(SceneObject content)
    {
        content.Pivoted(Anchor.Left).Wide(Auto);
        return Column(Gap.Tiny, Window(content, vertical: false, out var view).Growing(), BarOf(view));
    }

    static SceneObject Window(SceneObject content, bool vertical, out ScrollView view)
    {
        view = new() { Content = content.Rect, Vertical = vertical, Horizontal = !vertical };
        return Box("Window", view, new Mask(), new PointerArea(), content.With(new ScrollOcclusion()));
    }

    static SceneObject BarOf(ScrollView view)
    {
        const float Thickness = 14;
        var group = new CanvasGroup();
        var mark = Plate(White).Inactive();
        var handle = Plate(Sky, Blue, mark).Inset(2);
        var bar = new ScrollBar
        {
            View = view, Handle = handle.Rect, Vertical = view.Vertical, Group = group, SelectedMark = mark,
        };
        var track = Plate(Night.Faded(0.7f), null, bar, group, handle).CatchingPointer();
        return view.Vertical ? track.Wide(Thickness) : track.High(Thickness);
    }
}

using static Blueline.Content.Palette;

namespace Blueline.Content;

/// <summary>The pieces that all screens are made of: one typeface, one corner radius, shadows that fall straight down.</summary>
public static class Style
{
    /// <summary>How far the lettering and plates of headlines lean.</summary>
    public const float Lean = 0.18f;

    public static Font Typeface => Assets.RequireFile<Font>("Fonts/LilitaOne");

    public static string Term(string term) => Localisation.Get(term);

    /// <summary>Plain lettering, for use on a panel.</summary>
    public static SceneObject Label(string text, float size, Color? color = null, Vector2? align = null) => Box("Label", new Text
    {
        Font = Typeface, Value = text, Size = size, Color = color ?? White, Align = align ?? Anchor.Center, Spacing = 0.02f,
    });

    /// <summary>Lettering with an outline and a shadow, which reads on any background.</summary>
    public static SceneObject Headline(string text, float size, Color? color = null, Vector2? align = null, Color? lower = null)
    {
        var label = Label(text, size, color, align).Take(out Text letters);
        letters.Outline = 0.065f;
        letters.Shadow = 0.06f;
        letters.OutlineColor = Night;
        letters.LowerColor = lower;
        return label;
    }

    public static SceneObject Picture(string sprite, Color? color = null) =>
        Box(sprite, new Image { Sprite = new($"Sprites/{sprite}"), Color = color ?? White, KeepAspect = true });

    /// <summary>An image that is given its sprite later.</summary>
    public static SceneObject Slot(string name) => Box(name, new Image { KeepAspect = true });

    /// <summary>A plain colour that may run into another towards the bottom.</summary>
    public static SceneObject Wash(Color color, Color? lower = null) =>
        Box("Wash", new Image { Color = color, LowerColor = lower });

    /// <summary>A flat box with round corners.</summary>
    public static SceneObject Plate(Color color, Color? lower = null, params ReadOnlySpan<IPart> parts) =>
        Box("Plate", new Image { Sprite = new("Sprites/plate", 26), Color = color, LowerColor = lower }).With(parts);

    /// <summary>A line around a box with round corners.</summary>
    public static SceneObject Rim(Color color) => Box("Rim", new Image { Sprite = new("Sprites/rim", 34), Color = color });

    /// <summary>The dark box with a rim and a shadow on which things stand.</summary>
    public static SceneObject Panel(string name, params ReadOnlySpan<IPart> parts) =>
        Box(name, Box("Back", new Image { Sprite = new("Sprites/panel", 56) }).Inset(-12, -16, -12, -8)).With(parts);

    /// <summary>Darkens all behind it and keeps the pointer from it.</summary>
    public static SceneObject Veil(float alpha = 0.66f) =>
        Box("Veil", new Image { Color = Color.Hex("#07154F").Faded(alpha), CatchesPointer = true });

    /// <summary>A key of the keyboard with its name on it, as wide as that needs.</summary>
    public static SceneObject KeyCap(string key, float height = 28)
    {
        var label = Label(key, height * 0.58f, Navy).Inset(0, height * 0.12f, 0, 0).Take(out Text text);
        return Box(key, new Image { Sprite = new("Sprites/key_cap", 22) }, label)
            .Sized(MathF.Max(height, text.PreferredWidth + height * 0.5f), height);
    }

    public static SceneObject PushButton(string text, Color color, Action? clicked = null, float size = 30)
    {
        var mark = Rim(White).Inset(-5).Inactive();
        var face = new Image { Sprite = new("Sprites/button", 34), CatchesPointer = true };
        (face.Color, face.LowerColor) = (Color.Lerp(color, White, 0.22f), color == Gold ? Color.Lerp(Gold, Orange, 0.5f) : color);
        var box = Box(text, face, mark, Headline(text, size).Inset(12, 7, 12, 0));
        var button = box.Add(new Button { SelectedMark = mark, Springy = box.Rect });
        if (clicked is not null) button.OnClick.Add(box, clicked);
        return box;
    }

    /// <summary>The big golden lettering of what matters most.</summary>
    public static SceneObject Title(string text, float size) =>
        Headline(text, size, Color.Lerp(Gold, White, 0.35f), lower: Color.Lerp(Gold, Orange, 0.7f)).Slanted(Lean);

    /// <summary>A few words on a small plate.</summary>
    public static SceneObject Tag(string text, Color color, float size = 18) =>
        Plate(Night, null, Plate(color, Color.Lerp(color, Night, 0.2f)).Inset(2), Headline(text, size).Inset(8, 0, 8, 0));

    /// <summary>A bar in its dark groove.</summary>
    public static SceneObject Bar(Color color, out Image fill) =>
        Plate(Night, null, Plate(color).Inset(2).Take(out fill));

    /// <summary>A line of a menu that lights up while its widget is selected.</summary>
    public static SceneObject MenuLine(string name, Widget widget, params ReadOnlySpan<IPart> parts)
    {
        widget.SelectedMark = Plate(Blue.Faded(0.55f), Blue.Faded(0.25f), Rim(White).Inset(-2)).Inactive();
        var back = Plate(Night.Faded(0.55f)).Take(out Image face);
        face.CatchesPointer = true;
        return Box(name, widget, back, widget.SelectedMark).With(parts);
    }

    extension(SceneObject thing)
    {
        public SceneObject Wrapping() { thing.Get<Text>()!.Wrap = true; return thing; }

        /// <summary>Slides in from x and y away whenever it is shown.</summary>
        public SceneObject Entering(float x, float y, float delay = 0) =>
            thing.With(new Entrance { From = new(x, y), Delay = delay });

        /// <summary>Grows or shrinks into its place whenever it is shown.</summary>
        public SceneObject Popping(float fromScale = 0.7f, float delay = 0) =>
            thing.With(new Entrance { FromScale = fromScale, Delay = delay });
    }
}

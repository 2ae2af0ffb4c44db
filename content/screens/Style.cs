using static Blueline.Content.Palette;

namespace Blueline.Content;

/// <summary>The pieces that all screens are made of: one typeface, one corner radius, shadows that fall straight down.</summary>
public static class Style
{
    /// <summary>How far the lettering and plates of headlines lean.</summary>
    public const float Lean = 0.18f;

    public static Font Typeface => Assets.RequireFile<Font>("Fonts/LilitaOne");

    /// <summary>Plain lettering, for use on a panel.</summary>
    public static SceneObject Label(string text, float size, Color? color = null, Vector2? align = null) => Box("Label", new Text
    {
        Font = Typeface, Value = text, Size = size, Color = color ?? White, Align = align ?? Anchor.Center, Spacing = 0.02f,
    });

    /// <summary>Lettering with an outline and a shadow, which reads on any background.</summary>
    public static SceneObject Headline(string text, float size, Color? color = null, Vector2? align = null, Color? lower = null)
    {
        var label = Label(text, size, color, align).Take(out Text letters);
        (letters.Outline, letters.Shadow, letters.OutlineColor, letters.LowerColor) = (0.065f, 0.06f, Night, lower);
        return label;
    }

    public static SceneObject Picture(string sprite, Color? color = null) =>
        Box(sprite, new Image { Sprite = new($"Sprites/{sprite}"), Color = color ?? White, KeepAspect = true });

    /// <summary>An image that is given its sprite later.</summary>
    public static SceneObject Slot(string name) => Box(name, new Image { KeepAspect = true });

    /// <summary>A plain colour that may run into another towards the bottom.</summary>
    public static SceneObject Wash(Color color, Color? lower = null) => Box("Wash", new Image { Color = color, LowerColor = lower });

    /// <summary>A flat box with round corners.</summary>
    public static SceneObject Plate(Color color, Color? lower = null, params ReadOnlySpan<IPart> parts) =>
        Box("Plate", new Image { Sprite = new("Sprites/plate", 26), Color = color, LowerColor = lower }).With(parts);

    /// <summary>A line around a box with round corners.</summary>
    public static SceneObject Rim(Color color) => Box("Rim", new Image { Sprite = new("Sprites/rim", 34), Color = color });

    /// <summary>The dark box with a rim and a shadow on which things stand.</summary>
    public static SceneObject Panel(string name, params ReadOnlySpan<IPart> parts) =>
        Box(name, Box("Back", new Image { Sprite = new("Sprites/panel", 56) }).Inset(-12, -16, -12, -8)).With(parts);

    /// <summary>Darkens all behind it and keeps the pointer from it.</summary>
    public static SceneObject Veil() => Box("Veil", new Image { Color = Night.Faded(0.62f), CatchesPointer = true });

    /// <summary>A key of the keyboard with its name on it, as wide as that needs.</summary>
    public static SceneObject KeyCap(string key, float height = 28)
    {
        var label = Label(key, height * 0.58f, Navy).Inset(0, height * 0.12f, 0, 0).Take(out Text text);
        return Box(key, new Image { Sprite = new("Sprites/key_cap", 22) }, label)
            .Sized(MathF.Max(height, text.PreferredWidth + height * 0.5f), height);
    }

    public static SceneObject PushButton(string text, Color color, Action clicked, float size = 30)
    {
        var mark = Rim(White).Inset(-5).Inactive();
        var face = new Image { Sprite = new("Sprites/button", 34), Color = color, CatchesPointer = true };
        var box = Box(text, face, mark, Headline(text, size).Inset(12, 7, 12, 0));
        box.Add(new Button { SelectedMark = mark, Springy = box.Rect }).OnClick.Add(box, clicked);
        return box;
    }

    extension(SceneObject thing)
    {
        /// <summary>Slides in from x and y away whenever it is shown.</summary>
        public SceneObject Entering(float x, float y, float delay = 0) => thing.With(new Entrance { From = new(x, y), Delay = delay });

        /// <summary>Grows or shrinks into its place whenever it is shown.</summary>
        public SceneObject Popping(float fromScale = 0.7f, float delay = 0) =>
            thing.With(new Entrance { FromScale = fromScale, Delay = delay });
    }
}

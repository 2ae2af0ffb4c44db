using static Blueline.Content.Palette;

namespace Blueline.Content;

// Pictures, and what things stand on. A plate or panel is as large as what is put on it, unless it is given a size.
public static partial class Style
{
    public static SceneObject Picture(string sprite, Color? color = null) =>
        Box(sprite, new Image { Sprite = new($"Sprites/{sprite}"), Color = color ?? White, KeepAspect = true });

    /// <summary>An image that is given its sprite later.</summary>
    public static SceneObject Slot(string name) => Box(name, new Image { KeepAspect = true });

    /// <summary>A face that is given its sprite later. Its colour is no tint: black shows it, and red greys it out.</summary>
    public static SceneObject Portrait() =>
        Box("Portrait", new Image { KeepAspect = true, Material = UiMaterials.Portrait, Color = Color.Black });

    /// <summary>A plain colour that may run into another towards the bottom.</summary>
    public static SceneObject Wash(Color color, Color? lower = null) =>
        Box("Wash", new Image { Color = color, LowerColor = lower });

    /// <summary>A flat box with round corners.</summary>
    public static SceneObject Plate(Color color, Color? lower = null, params ReadOnlySpan<IPart> parts) =>
        Box("Plate", new Image { Sprite = new("Sprites/plate", 26), Color = color, LowerColor = lower }).With(parts);

    /// <summary>A line around a box with round corners.</summary>
    public static SceneObject Rim(Color color) =>
        Box("Rim", new Image { Sprite = new("Sprites/rim", 34), Color = color });

    /// <summary>The dark box with a rim and a shadow on which things stand.</summary>
    public static SceneObject Panel(string name, params ReadOnlySpan<IPart> parts) =>
        Box(name, new Cover { Inset = Gap.Small },
            Box("Back", new Image { Sprite = new("Sprites/panel", 56) }).Inset(-12, -16, -12, -8)).With(parts);

    /// <summary>Darkens all behind it and keeps the pointer from it.</summary>
    public static SceneObject Veil(float alpha = 0.66f) =>
        Box("Veil", new Image { Color = Color.Hex("#07154F").Faded(alpha), CatchesPointer = true });

    /// <summary>A bar in its dark groove.</summary>
    public static SceneObject Bar(Color color, out Image fill) =>
        Plate(Night, null, Plate(color).Inset(2).Take(out fill));

    /// <summary>
    /// A popup over a veil, which takes the keys: a column of parts under a title that sits on the panel's edge.
    /// </summary>
    public static SceneObject Dialog(Wording title, params ReadOnlySpan<IPart> parts)
    {
        const float Width = 550;
        var column = Column(Gap.Large, [Title(title), .. parts]).Padded(Gap.Large, Gap.Large, Gap.Large, -TextSize.Title / 2);
        var panel = Panel("Panel", column).Sized(Width, Auto);
        return OpeningAndClosing(Box("Dialog", new FocusScope(), Veil(), panel), panel);
    }
}

using static Blueline.Content.Palette;

namespace Blueline.Content;

// Words. A label asks for the room that its text needs; given less, it shrinks, or wraps if it may.
public static partial class Style
{
    sealed class Fonts
    {
        // The third brings Greek and Vietnamese.
        public readonly Font Main = Assets.RequireFile<Font>("Fonts/LilitaOne")
            .WithFallback(Assets.RequireFile<Font>("Fonts/Rubik")
                .WithFallback(Assets.RequireFile<Font>("Fonts/RobotoCondensed")));
    }

    public static Font Typeface => World.Shared<Fonts>().Main;

    /// <summary>A term for a label, which will follow the language.</summary>
    public static Wording Term(string term) => new(Localisation.Get(term), term);

    /// <summary>Plain lettering, for use on a panel.</summary>
    public static SceneObject Label(Wording words, float size = TextSize.Body, Color? color = null, Vector2? align = null)
    {
        var label = Box("Label", new Text
        {
            Font = Typeface, Value = words.Text, Size = size, Color = color ?? White, Align = align ?? Anchor.Center,
            Spacing = 0.02f,
        });
        return words.Term is null ? label : label.With(new LocalisedText(words.Term));
    }

    /// <summary>Lettering with an outline and a shadow, which reads on any background.</summary>
    public static SceneObject Headline(Wording words, float size = TextSize.Large, Color? color = null,
        Vector2? align = null, Color? lower = null)
    {
        var label = Label(words, size, color, align).Take(out Text letters);
        letters.Outline = 0.065f;
        letters.Shadow = 0.06f;
        letters.OutlineColor = Night;
        letters.LowerColor = lower;
        return label;
    }

    /// <summary>The big golden lettering of what matters most.</summary>
    public static SceneObject Title(Wording words, float size = TextSize.Title) =>
        Headline(words, size, Color.Lerp(Gold, White, 0.35f), lower: Color.Lerp(Gold, Orange, 0.7f)).Slanted(Lean);

    /// <summary>A few words on a small plate.</summary>
    public static SceneObject Tag(Wording words, Color color, float size = 18) => Plate(Night, null,
        Plate(color, Color.Lerp(color, Night, 0.2f)).Inset(2),
        Headline(words, size).Inset(Gap.Small, Gap.Tiny));

    /// <summary>A key of the keyboard with its name on it, as wide as that needs.</summary>
    public static SceneObject KeyCap(Wording key, float height = 28)
    {
        float side = height / 4;
        var label = Label(key, height * 0.58f, Navy).Inset(side, height * 0.12f, side, 0);
        var square = Box("Least size", new LayoutElement { PreferredSize = new(height) });
        return Box(key.Text, new Image { Sprite = new("Sprites/key_cap", 22) }, square, label).Sized(Auto, height);
    }

    extension(SceneObject label)
    {
        /// <summary>Breaks into lines where it is too long for its box.</summary>
        public SceneObject Wrapping()
        {
            label.Take(out Text text);
            text.Wrap = true;
            return label;
        }

        /// <summary>Reads tags for colours and pictures in its text.</summary>
        public SceneObject Rich()
        {
            label.Take(out Text text);
            text.Rich = true;
            return label;
        }
    }
}

using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The card on which a character is shown, at any size. Until it is set it is that of a locked one.</summary>
public static class CharacterCard
{
    public const float Tallness = 1.3f;

    /// <summary>The levels beyond these lay brighter stars over the first ones.</summary>
    const int StarPlaces = 6;

    // Shares of the width.
    const float Edge = 0.045f, NameStrip = 0.33f, StarSize = 0.165f, StarStep = 0.142f, BadgeSize = 0.29f,
        ShirtNumberSize = 0.3f;

    public static SceneObject Build(float width)
    {
        float edge = width * Edge, strip = width * NameStrip, inner = width - 2 * edge;
        List<SceneObject> stars = [];
        var starRow = Box("Star row",
            StarLine(width, "Cards/star_socket", []),
            StarLine(width, "Cards/star", stars),
            StarLine(width, "Cards/star_bright", stars),
            LevelBadge(width * BadgeSize).Take(out Text level)).Inactive();
        var padlock = Picture("Cards/padlock").Place(Anchor.Bottom, 0, strip * 0.78f, width * 0.24f, width * 0.24f);

        var card = Box("Card",
            Face(width, out var background),
            Portrait().Place(Anchor.Bottom, 0, strip, inner, inner).Take(out Image portrait),
            Slot("Shirt").Place(Anchor.Bottom, 0, strip + edge, inner, inner - edge).Inactive().Take(out Image shirt)
                .With(Headline("", width * ShirtNumberSize).Take(out Text number)),
            Stretched("Cards/name_plate").Place(Anchor.Bottom, 0, edge, inner, strip),
            Headline("", width * 0.175f).Place(Anchor.Bottom, 0, edge * 1.2f, inner - 2 * edge, strip * 0.72f)
                .Take(out Text name),
            starRow, padlock);
        portrait.Color = ArcadeCharacterCard.Greyed;
        return card.Sized(width, width * Tallness).With(new ArcadeCharacterCard
        {
            Portrait = portrait, BackgroundImage = background, Text = name,
            LevelStars = stars, LevelText = level, Padlock = padlock, Shirt = shirt, ShirtNumber = number,
        });
    }

    /// <summary>A blank card that fills its parent: a frame with its shadow round rays that take a colour.</summary>
    public static SceneObject Face(float width, out Image rays) =>
        Box("Face", Stretched("Cards/rays").Take(out rays), Frame("Cards/frame", width));

    /// <summary>A picture of a whole card, whose shadow reaches beyond the box.</summary>
    public static SceneObject Frame(string sprite, float width) =>
        Stretched(sprite).Inset(-0.06f * width, -0.08f * width, -0.06f * width, -0.04f * width);

    internal static SceneObject Stretched(string sprite) => Box(sprite, new Image { Sprite = new($"Sprites/{sprite}") });

    static SceneObject StarLine(float width, string sprite, List<SceneObject> stars)
    {
        var line = Box("Stars");
        for (int place = 0; place < StarPlaces; place++)
        {
            float x = (place - (StarPlaces - 1) / 2f) * StarStep * width;
            stars.Add(line.Add(Picture(sprite).Place(Anchor.Bottom, x, 0.28f * width, StarSize * width, StarSize * width)));
        }
        return line;
    }

    static SceneObject LevelBadge(float size) =>
        Picture("Cards/level_badge").Place(Anchor.TopLeft, -size / 6, size / 6, size, size)
            .With(Label("", size * 0.56f, Night).Inset(size * 0.12f));
}

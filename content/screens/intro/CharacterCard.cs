using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The card on which a character is shown, at any size.</summary>
public static class CharacterCard
{
    const float Tallness = 1.3f;

    static readonly (Color, Color)[] Rarities =
    [
        (White, Sky),
        (Color.Lerp(Green, White, 0.6f), Green),
        (Color.Lerp(Violet, White, 0.5f), Violet),
        (Color.Lerp(Gold, White, 0.5f), Orange),
    ];

    public static SceneObject Build(float width)
    {
        float rim = width * 0.035f, strip = width * 0.27f, badge = width * 0.27f;
        return Panel("Card",
            Plate(White).Inset(rim).Take(out Image background),
            Portrait().Inset(rim, strip, rim, rim).Take(out Image portrait),
            Plate(Navy, Night, Headline("", width * 0.17f).Inset(rim, 0).Take(out Text name))
                .Inset(rim, rim, rim, width * Tallness - strip - 2 * rim),
            Picture("disc", Night).Place(Anchor.TopLeft, -badge / 5, badge / 5, badge, badge).With(
                Picture("disc", Gold).Inset(rim * 0.7f),
                Label("", badge * 0.62f, Night).Take(out Text level)),
            new ArcadeCharacterCard
            {
                NameText = name, LevelText = level, Portrait = portrait, Background = background, RarityColours = Rarities,
            }).Sized(width, width * Tallness);
    }
}

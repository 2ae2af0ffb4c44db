using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the store and the popups share when they speak of a pack.</summary>
static class PackPieces
{
    /// <summary>A small card in the colour of a player's rarity, or the icon of a currency.</summary>
    public static SceneObject Icon(Pack.PackCard kind, float size) => (kind.IsPlayerCard()
        ? Picture("Packs/player", new PlayerCard(Card.Rarity.Common + (int)kind).GetRarityUIColour())
        : CurrencyIcon(PackOpeningScreen.IdOf((CurrencyCard.CurrencyType)(kind - Pack.PackCard.Cash)))).Sized(size, size);

    /// <summary>A wrapper before wheeling rays, which is given its sprite later.</summary>
    public static SceneObject Displayed(float height, out Image wrapper) => Box("Pack",
        RewardSelectScreen.Halo(Sky.Faded(0.55f), height * 1.25f),
        Slot("Wrapper").Rotated(4).Take(out wrapper).Popping(0.4f, delay: 0.05f)).Sized(height * 0.8f, height);

    /// <summary>A button with a word and a price, which is paid at once.</summary>
    public static SceneObject PriceButton(Wording words, Color color, out Text price, out Image currency, out Button button)
    {
        const float Height = 60, IconSize = 34;
        var mark = Rim(White).Inset(-5).Inactive();
        var box = Box(words.Text, ButtonFace(color), mark, Row(Gap.Small,
            Headline(words),
            Wash(Night.Faded(0.4f)).Sized(2, IconSize),
            Headline("", 32, Color.Lerp(Gold, White, 0.6f)).Take(out price),
            Slot("Currency").Sized(IconSize, IconSize).Take(out currency)).Padded(Gap.Large, Gap.Small, Gap.Large, 0));
        button = box.Add(new Button { SelectedMark = mark, Springy = box.Rect, Costs = true });
        return box.Sized(Auto, Height);
    }

    /// <summary>A span of time after the words that say what it is.</summary>
    public static SceneObject Duration(string term, out Text time) => Row(Gap.Small,
        Label(Term(term), color: Palette.Ice), Headline("", color: Sky).Take(out time));
}

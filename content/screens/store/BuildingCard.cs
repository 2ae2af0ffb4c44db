using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A building in the arena store: its picture over its price, the work on it, or the word that it stands.</summary>
sealed class BuildingCard
{
    const float PictureHeight = 220, LowerHeight = 146, ButtonHeight = 60, IconSize = 32;

    sealed record Boosts(SceneObject Line, Text Income, Text? Advantage);

    /// <param name="turn">Its place among those that come in one after the other.</param>
    public BuildingCard(string itemId, Color color, bool isLoud, int turn)
    {
        var offered = NewBoosts(isLoud);
        var forSale = Lower(offered.Line, Timed(out var buildTime),
            PriceButton(Navy, "", "Blueprints", out var cost).Take(out Button buy));
        var building = Lower(Timed(out var countdown), Progress(out var fill),
            PriceButton(Green, Term("Arenas/FinishNow"), CurrencyNames.Pucks, out var rushCost).Take(out RushButton));
        var gained = NewBoosts(isLoud);
        var owned = Lower(gained.Line, Spacer(),
            Row(Gap.Small, Picture("Menu/tick", Green).Sized(40, 40), Title(Term("Arenas/Built"), 34)).High(ButtonHeight));
        building.Add(Picture("Arenas/crane").Place(Anchor.TopRight, 12, 130, 120, 120));
        var locked = Plate(Night.Faded(0.62f), null,
            Picture("Cards/padlock").Place(Anchor.Top, 0, -116, 76, 76),
            Plate(Night, null, Headline("", 20).Wrapping().Inset(Gap.Small, Gap.Tiny).Take(out Text lockedMessage))
                .Place(Anchor.Top, 0, -200, OfferCard.Large.X - 2 * Gap.Medium, ButtonHeight));

        var goods = Box("Goods", Picture("Menu/rays", Color.Lerp(color, White, 0.7f).Faded(0.55f)),
            Picture($"Arenas/{itemId}").Take(out Image picture));
        var group = new CanvasGroup();
        var slider = new Slider { Fill = fill, Selectable = false, Interactable = false };
        var face = Panel("Card", group, Plate(color, Color.Lerp(color, Night, 0.72f)).Inset(PanelRim),
            Headline(Term($"Arenas/{itemId}"), 26).Place(Anchor.Top, 0, -12, OfferCard.Large.X - 2 * Gap.Medium, 34),
            goods.Across(Anchor.Top.Y, -48, PictureHeight), forSale, building, owned, locked);
        fill.Owner.Add(slider);
        Root = Box(itemId, face).Sized(OfferCard.Large).Entering(0, -80, delay: 0.05f * turn);
        Item = new()
        {
            EconomyItemName = itemId, ProvidesHomeAdvantageBoost = isLoud, ItemImage = picture, CanvasGroup = group,
            Rect = Root.Rect, ItemInfoContainer = forSale, DisplayCost = cost, DisplayBuildTime = buildTime, BuyButton = buy,
            HomeIncomeBoostPercentage = offered.Income, HomeAdvantageBoostPercentage = offered.Advantage,
            BuildingInfoContainer = building, DisplayBuildCountdownTime = countdown, DisplayRushBuyCost = rushCost,
            BuildCompleteSlider = slider, OwnedInfoContainer = owned,
            HomeIncomeBoostPercentageOwned = gained.Income, HomeAdvantageBoostPercentageOwned = gained.Advantage,
            Locked = locked, LockedMessage = lockedMessage,
        };
    }

    public readonly SceneObject Root;
    public readonly StoreArenaTabBase.PurchasableItem Item;
    public readonly Button RushButton;

    static SceneObject Lower(params ReadOnlySpan<IPart> parts) => Box("Lower", Column(Gap.Small, parts))
        .Place(Anchor.Bottom, 0, 12, OfferCard.Large.X - 2 * Gap.Medium, LowerHeight);

    static SceneObject Timed(out Text time) =>
        Row(Gap.Small, Picture("Seasons/clock").Sized(26, 26), Headline("", TextSize.Body).Take(out time));

    static SceneObject PriceButton(Color color, Wording words, string currency, out Text amount) => PushButton("", color).With(
        Row(Gap.Small, Headline(words, 20), Headline("", 30).Take(out amount), CurrencyIcon(currency).Sized(IconSize, IconSize))
            .Padded(Gap.Small, Gap.Small, Gap.Small, 0)).High(ButtonHeight);

    /// <summary>It grows to the right: what remains to be built covers it.</summary>
    static SceneObject Progress(out Image remaining)
    {
        var bar = Bar(Gold, out _).With(Plate(Night).Inset(2).Take(out remaining)).High(22);
        remaining.FillMethod = FillMethod.FromRight;
        return bar;
    }

    static Boosts NewBoosts(bool isLoud)
    {
        var line = Row(Gap.Medium).Padded(Gap.Tiny);
        var income = AddBoost(line, "Arenas/Fans");
        var advantage = isLoud ? AddBoost(line, "Arenas/Noise") : null;
        return new(Plate(Night.Faded(0.5f), null, line), income, advantage);
    }

    static Text AddBoost(SceneObject line, string term)
    {
        line.Add(Row(Gap.Tiny, Label(Term(term), 20, Palette.Ice), Headline("", 20, Green).Take(out Text percentage)));
        return percentage;
    }
}

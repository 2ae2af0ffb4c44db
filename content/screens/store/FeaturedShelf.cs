using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static ZazovaZido.GameMode.Reward;

namespace Blueline.Content;

/// <summary>The store's featured tab: last season's character, the changing offers, and the two passes.</summary>
static class FeaturedShelf
{
    const float CharacterWidth = 270, OffersWidth = 540, PassWidth = 370;
    const float OfferHeight = 280, RewardSize = 140, PriceHeight = 56, ClockSize = 26;

    sealed record Offer(SceneObject Card, SceneObject Container, Text Name, Text Price, SceneObject Sold);

    static float Height => OfferCard.Large.Y;

    public static SceneObject Build(FrontEnd front)
    {
        var character = Card(Orange,
            Title(Term("ArcadeStore/LastSeason"), 24).High(40),
            CharacterCard.Build(186).Take(out ArcadeCharacterCard characterCard),
            Headline("", 20).Wrapping().Growing().Take(out Text info),
            PriceTag(out var characterPrice));
        Offer[] offers = [NewOffer(), NewOffer()];
        var changing = Panel("Offers", Column(Gap.Medium,
            Row(Gap.Small, Clock(), Headline("", TextSize.Body).Take(out Text remaining)),
            Row(Gap.Large, [.. offers.Select(offer => offer.Card.Growing().High(OfferHeight))]),
            PushButton("", Blue, size: TextSize.Body).Rich().Take(out Button refresh).Take(out Text refreshPrice))
            .Padded(Gap.Large, Gap.Medium));
        var pass = Pass("Products/SeasonPass", Blue, Perk("ArcadeSeason/PerkTrack"), out var passTime, out var passPrice);
        var stars = Perk("ArcadeStore/PlusPerk");
        stars.Get<LocalisedText>()!.Edit = ArcadeSeasonPopup.SeasonPassPlusInfoLocalize;
        var plus = Pass("Products/SeasonPassPlus", Violet, stars, out var plusTime, out var plusPrice);

        var tab = new StoreFeatured
        {
            MenuNavigation = front.Navigation, MenuController = front.Get<MenuController>(),
            CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
            CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(), PurchaseConfirmPopup = front.Get<PurchaseConfirmPopup>(),
            CharacterRewardPrefab = new(() => RewardWidget.Build(RewardTypes.Character, RewardSize)),
            ShardsRewardPrefab = new(() => RewardWidget.Build(RewardTypes.Shards, RewardSize)),
            RemainingTimeText = remaining, RefreshPriceText = refreshPrice,
            RefreshItemContainers = [.. offers.Select(offer => offer.Container)],
            NameText = [.. offers.Select(offer => offer.Name)], PriceText = [.. offers.Select(offer => offer.Price)],
            Buttons = [.. offers.Select(offer => offer.Card.Get<Button>()!)], Disabled = [.. offers.Select(offer => offer.Sold)],
            LastSeasonPlayerButton = character, LastSeasonCharacterCard = characterCard, LastSeasonInfo = info,
            LastSeasonPlayerPrice = characterPrice,
            SeasonPassButton = pass, SeasonPassCostText = passPrice, SeasonPassPlusButton = plus,
            SeasonPassPlusCostText = plusPrice, SeasonRemainingTimes = [passTime, plusTime],
        };
        foreach (var (index, button) in tab.Buttons.Index()) button.OnClick.Add(tab, () => tab.AskForRefreshItem(index));
        refresh.OnClick.Add(tab, tab.AskForNewOffers);
        character.Get<Button>()!.OnClick.Add(tab, tab.AskForLastSeasonPlayer);
        pass.Get<Button>()!.OnClick.Add(tab, tab.AskForElitePass);
        plus.Get<Button>()!.OnClick.Add(tab, tab.AskForElitePlusPass);
        front.Later(() =>
        {
            tab.ArcadePlayerUpgrade = front.Get<ArcadePlayerUpgrade>();
            tab.SeasonPassReceivedPopup = front.Get<ArcadeSeasonPassReceivedPopup>();
        });
        return Row(Gap.Large, tab,
            character.Sized(CharacterWidth, Height).Entering(0, -80),
            changing.Sized(OffersWidth, Height).Entering(0, -80, delay: 0.05f),
            Column(Gap.Medium, pass, plus).Wide(Auto).Entering(0, -80, delay: 0.1f));
    }

    /// <summary>A column of parts on a card that is the button.</summary>
    static SceneObject Card(Color color, params ReadOnlySpan<IPart> parts) =>
        OfferCard.Pressable(color, Column(Gap.Tiny, parts).Padded(Gap.Medium, 12));

    static SceneObject Clock() => Picture("Seasons/clock").Sized(ClockSize, ClockSize);

    static SceneObject Perk(string term) => Headline(Term(term), 20).Wrapping();

    static SceneObject PriceTag(out Text price) => Box("Price", ButtonFace(Navy),
        Headline("").Rich().Inset(Gap.Small, Gap.Small, Gap.Small, 0).Take(out price)).High(PriceHeight);

    static Offer NewOffer()
    {
        var container = Box("Goods", Picture("Menu/rays", Sky.Faded(0.7f)).Inset(-Gap.Medium)).Growing();
        var card = Card(Color.Lerp(Blue, Sky, 0.2f), Headline("", 24).Take(out Text name), container, PriceTag(out var price));
        return new(card, container, name, price, card.Add(OfferCard.Stamped(Term("ArcadeStore/Sold"))));
    }

    static SceneObject Pass(string name, Color color, SceneObject perk, out Text remaining, out Text price) => Card(color,
        Row(Gap.Small,
            Picture("Seasons/elite_pass").Sized(110, 110),
            Column(Gap.Tiny,
                Title(Term(name), 26), perk.High(48),
                Row(Gap.Tiny, Clock(), Headline("", 20, Palette.Ice).Take(out remaining))).Growing()).Growing(),
        PriceTag(out price)).Sized(PassWidth, (Height - Gap.Medium) / 2);
}

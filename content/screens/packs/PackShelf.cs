using Nimbar.Economy;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static ZazovaZido.Pack;
using static ZazovaZido.StorePlayers;

namespace Blueline.Content;

/// <summary>The store's tab of card packs.</summary>
static class PackShelf
{
    /// <summary>Among the icons of the currencies.</summary>
    public const string TabIcon = "Packs";

    const float CardGap = 12, IconSize = 32;

    public static SceneObject Build(FrontEnd front)
    {
        var shelf = Row(CardGap);
        var tab = new StorePlayers
        {
            MenuNavigation = front.Navigation, ConfirmPackPopup = front.Get<CardPackPopup>(),
            PackSpecialOffer = Offer(front, shelf, out var offerButton),
            PackDaily = Daily(front, shelf),
            PackClub = Club(front, shelf),
            PlayerPackBronze = Players(front, shelf, PackType.Bronze, PackCard.BronzePlayer, Color.Hex("#C8682A")),
            PlayerPackSilver = Players(front, shelf, PackType.Silver, PackCard.SilverPlayer, Color.Hex("#6C88B8")),
            PlayerPackGold = Players(front, shelf, PackType.Gold, PackCard.GoldPlayer, Color.Hex("#F0A010")),
        };
        offerButton.OnClick.Add(tab, tab.OnButtonClickSpecialOfferPack);
        tab.PackDaily.Button!.OnClick.Add(tab, tab.OnButtonClickDailyPack);
        tab.PackClub.Button!.OnClick.Add(tab, tab.OnButtonClickClubPack);
        tab.PlayerPackBronze.Button!.OnClick.Add(tab, tab.OnButtonClickBronzePack);
        tab.PlayerPackSilver.Button!.OnClick.Add(tab, tab.OnButtonClickSilverPack);
        tab.PlayerPackGold.Button!.OnClick.Add(tab, tab.OnButtonClickGoldPack);
        return shelf.With(tab);
    }

    /// <summary>Tells a new club what packs are for.</summary>
    public static SceneObject Introduction(FrontEnd front)
    {
        var close = front.Navigation.ClosePopup;
        return front.AddPopup("PackIntro", Popup(Term("Store/PackIntroTitle"), PopupWidth, close,
            PurchaseScreens.Spotlit(CurrencyIcon(TabIcon)), Paragraph(Term("Store/PackIntroMessage")),
            PushButton(Term("Error/PurchaseButton_OK"), Gold, close).Wide(PopupButtonWidth)));
    }

    static string ItemOf(PackType type) => $"{type}Pack";

    static PackOfferCard Card(SceneObject shelf, string term, PackType type, Color color)
    {
        var card = new PackOfferCard(Term(term), type, color, turn: shelf.Children.Count);
        shelf.Add(card.Root);
        return card;
    }

    static PackOfferCard ForSale(SceneObject shelf, PackType type, Color color, out Text cost)
    {
        var card = Card(shelf, $"CardPackInfo/{type}CardPack", type, color);
        var currency = VirtualItemInfoCollection.GetVirtualItemInfo(ItemOf(type)).PurchaseCurrency.Currency!;
        card.PriceTag(Navy, Headline("", 30).Take(out cost), CurrencyIcon(currency.ID).Sized(IconSize, IconSize));
        return card;
    }

    static PlayerPackBronzeSilverGold Players(FrontEnd front, SceneObject shelf, PackType type, PackCard promised, Color color)
    {
        var card = ForSale(shelf, type, color, out var cost);
        var players = card.Promise(promised);
        var lowest = PlayerPackBronzeSilverGold.LowestShownIn(type);
        var chances = card.Chances(lowest, lowest + 1, lowest + 2);
        return new()
        {
            PackType = type, VirtualItemName = ItemOf(type), Cost = cost, GuaranteedPlayers = players,
            ChancePercentPlayerRarity1 = chances[0], ChancePercentPlayerRarity2 = chances[1],
            ChancePercentPlayerRarity3 = chances[2], Locked = card.Locked, LockedReason = card.LockedReason, Button = card.Button,
            PackOpening = front.Get<PackOpening>(), CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
        };
    }

    static PlayerPackSpecialOffer Offer(FrontEnd front, SceneObject shelf, out Button button)
    {
        var card = Card(shelf, "Store/PackOffer", PackType.Gold, Violet);
        var cash = card.Promise(PackCard.Cash);
        var pucks = card.Promise(PackCard.Pucks);
        card.Note(Label("", TextSize.Small, Gold).Take(out Text worth));
        card.PriceTag(Green, Headline("", 30).Take(out Text price));
        card.Face.Add(Tag("", Red).Place(Anchor.Top, 0, Gap.Medium, Auto, Auto).Take(out Text timer));
        button = card.Button;
        return new()
        {
            PackType = PackType.Gold, Container = card.Root.Inactive(), MenuController = front.Get<MenuController>(),
            Timer = timer, Price = price, CashAmount = cash, PucksAmount = pucks, WorthValue = worth, PackImage = card.Wrapper,
            PackOpening = front.Get<PackOpening>(), CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
        };
    }

    static PlayerPackDaily Daily(FrontEnd front, SceneObject shelf)
    {
        var card = Card(shelf, "CardPackInfo/DailyCardPack", PackType.Club, Color.Hex("#12A56A"));
        var cash = card.Promise(PackCard.Cash);
        card.Note(Label(Term("Store/DailyPackExplained"), TextSize.Small).Wrapping());
        card.PriceTag(Green, Picture("Objectives/advert").Sized(IconSize, IconSize), Headline(Term("Store/DailyPackFree"), 30));
        return new()
        {
            PackType = PackType.Club, MinimumCash = cash,
            Locked = card.Locked, LockedReason = card.LockedReason, Button = card.Button,
            PackOpening = front.Get<PackOpening>(), CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
        };
    }

    static PlayerPackClub Club(FrontEnd front, SceneObject shelf)
    {
        var card = ForSale(shelf, PackType.Club, Blue, out var cost);
        var cash = card.Promise(PackCard.Cash);
        var chances = card.Chances(PackCard.Arena, PackCard.Strategy, PackCard.Contracts);
        return new()
        {
            PackType = PackType.ClubPaid, VirtualItemName = ItemOf(PackType.Club), Cost = cost, MinimumCash = cash,
            ChancePercentArena = chances[0], ChancePercentStrategy = chances[1], ChancePercentContracts = chances[2],
            Chances = card.ChancesPlate, Button = card.Button,
            PackOpening = front.Get<PackOpening>(), CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
        };
    }
}

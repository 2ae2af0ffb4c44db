using Nimbar.Economy;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The store: a row of tabs over a shelf of cards, one for each offer of the catalogue.</summary>
static class StoreScreen
{
    const float TabWidth = 148, TabHeight = 52, TabIconSize = 30, TabLetters = 19;
    const string FeaturedIcon = CurrencyNames.Shards;

    static readonly Color PuckColor = Color.Lerp(Violet, Blue, 0.25f), CashColor = Color.Hex("#12A5A0");
    static readonly Color MedicalColor = Color.Hex("#D8446A");

    /// <summary>It has no tabs yet: they need the popups, and those need the store.</summary>
    public static Store Add(FrontEnd front) => front.Menu(MenuNames.Store).Add(new Store { Pages = [] });

    public static void AddTabs(FrontEnd front, Store store)
    {
        var tabs = Row(Gap.Tiny).Padded(Gap.Small);
        var shelf = Box("Shelf");
        var economy = EconomyController.Instance!;
        AddTab(Store.Tab.Pucks, CurrencyNames.Pucks, Pucks(front));
        AddTab(Store.Tab.Cash, CurrencyNames.Cash, Exchanges(front, CurrencyNames.Cash, CashColor));
        AddTab(Store.Tab.Energy, CurrencyNames.Energy, Energy(front));
        AddTab(Store.Tab.Featured, FeaturedIcon, FeaturedShelf.Build(front));
        AddTab(Store.Tab.Players, PackShelf.TabIcon, PackShelf.Build(front));
        AddTab(Store.Tab.Contracts, economy.ContractsCurrencyName, Supplies(front, economy.ContractsCurrencyName, Blue));
        AddTab(Store.Tab.Training, economy.TrainingCurrencyName, Supplies(front, economy.TrainingCurrencyName, CashColor));
        AddTab(Store.Tab.Medical, economy.MedicalCurrencyName, Supplies(front, economy.MedicalCurrencyName, MedicalColor));

        var body = Column(Gap.Large,
            MenuLine("Tabs", new ToggleGroup(), tabs).Wide(Auto).Entering(0, 60),
            shelf.High(OfferCard.Large.Y),
            Headline(Term("Store/NoMoney"), TextSize.Small, Palette.Ice));
        store.FTFIntroMessage = PackShelf.Introduction(front);
        front.AddMenu(MenuNames.Store, MenuPage(Term("Store/Title"), front.Navigation.NavigateBack, body));

        void AddTab(Store.Tab tab, string currency, SceneObject view)
        {
            bool isFirst = store.Pages.Count == 0;
            tabs.Add(TabButton(Term($"Store/Tab{tab}"), $"Currency/{currency}", TabWidth, out var toggle));
            toggle.Set(isFirst, notify: false);
            shelf.Add(view).SetActive(isFirst);
            store.Pages[tab] = new(toggle, view);
        }
    }

    public static SceneObject TabButton(Wording name, string icon, float width, out Toggle toggle)
    {
        var lit = Box("Lit", ButtonFace(Gold)).Inactive();
        toggle = new() { OnMark = lit, Selectable = false };
        var label = Row(Gap.Tiny, Picture(icon).Sized(TabIconSize, TabIconSize), Headline(name, TabLetters));
        return Plate(Navy, Night, toggle, lit, label.Padded(0, Gap.Tiny, 0, 0)).CatchingPointer().Sized(width, TabHeight);
    }

    static SceneObject Pucks(FrontEnd front)
    {
        var cards = RealMoneyCards(CurrencyCollection.GetCurrency(CurrencyNames.Pucks), PuckColor, firstTurn: 0);
        var tab = new StorePucks
        {
            MenuController = front.Get<MenuController>(), PuckPacks = [.. cards.Select(card => card.AsRealMoneyPack())],
        };
        foreach (var (index, card) in cards.Index()) card.WhenPressed(() => tab.Buy(index));
        return Shelf(cards).With(tab);
    }

    static SceneObject Exchanges(FrontEnd front, string currencyName, Color color)
    {
        var currency = CurrencyCollection.GetCurrency(currencyName);
        OfferCard[] exchanges =
        [
            .. currency.CurrencyExchanges.Select((offer, turn) =>
                new OfferCard(offer!.ID, Term($"Exchanges/{offer.ID}"), color, OfferCard.Large, turn, forRealMoney: false)),
        ];
        var purchases = RealMoneyCards(currency, PuckColor, firstTurn: exchanges.Length);
        var tab = new StoreCurrencyExchange
        {
            MenuController = front.Get<MenuController>(), CurrencyName = currencyName,
            CurrencyPacks = [.. exchanges.Select(card => new StoreCurrencyExchange.CurrencyPack(card.Amount, card.Price))],
            CurrencyIAPPacks = [.. purchases.Select(card => card.AsRealMoneyPack())],
            PurchaseConfirmPopup = front.Get<PurchaseConfirmPopup>(),
            CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
        };
        foreach (var (index, card) in exchanges.Index()) card.WhenPressed(() => tab.Buy(index));
        foreach (var (index, card) in purchases.Index()) card.WhenPressed(() => tab.BuyIAP(index));
        return Shelf([.. exchanges, .. purchases]).With(tab);
    }

    /// <summary>The bar doesn't show the club's currencies, so their tabs say how much there is, and what it is for.</summary>
    static SceneObject Supplies(FrontEnd front, string currencyName, Color color)
    {
        var shelf = Exchanges(front, currencyName, color);
        var stock = Panel("Stock", Column(Gap.Large,
            Headline(Term("Store/YouHave"), 32),
            PurchaseScreens.Spotlit(CurrencyIcon(currencyName)),
            Title("", 56).Take(out shelf.Get<StoreCurrencyExchange>()!.Balance),
            Label(Term($"Store/{currencyName}Explained"), color: Palette.Ice).Wrapping()).Padded(Gap.Large));
        shelf.Add(stock.Sized(OfferCard.Large).Entering(0, -80)).SiblingIndex = 0;
        return shelf;
    }

    static SceneObject Energy(FrontEnd front)
    {
        var refill = EnergyShopScreen.RefillCard(OfferCard.Large, turn: 1);
        var unlimited = EnergyShopScreen.UnlimitedCard(EnergyController.MediumItem, OfferCard.Large, turn: 2);
        var advert = EnergyShopScreen.AdvertButton().Take(out Button watch);
        var noAdvert = Label(Term("FreeRewards/NoAdvert"), color: Steel).Inactive();
        var explanation = Label("", color: Palette.Ice).Wrapping().Take(out Text costExplained);
        var tab = new StoreEnergy
        {
            WatchAdButton = watch, WatchAdObject = advert, FetchingAdObject = noAdvert,
            MenuController = front.Get<MenuController>(), CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
            CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(), PurchaseConfirmPopup = front.Get<PurchaseConfirmPopup>(),
            RefillButton = refill.Button, RefillPrice = refill.Price, CostExplained = costExplained,
            EnergyFullObjects = [refill.Stamp(Term("Store/EnergyFull"))],
            BuyInfiniteEnergyButton = unlimited.Button, DisabledInfiniteEnergyObject = unlimited.Stamp(Term("Store/Active")),
            MediumInfiniteEnergyDuration = unlimited.Amount, MediumInfiniteEnergyPrice = unlimited.Price,
        };
        watch.OnClick.Add(tab, tab.OnWatchVideoPressed);
        refill.WhenPressed(tab.AskForRefill);
        unlimited.WhenPressed(tab.OnBuyMediumPressed);
        var meter = Panel("Meter", Column(Gap.Medium,
            Headline(Term("Store/YourEnergy"), 32),
            EnergyBottles.Build(front, bottleHeight: 120),
            explanation, advert, noAdvert).Padded(Gap.Large));
        return Row(Gap.Large, tab, meter.Sized(480, OfferCard.Large.Y).Entering(0, -80), refill.Root, unlimited.Root);
    }

    static OfferCard[] RealMoneyCards(Currency currency, Color color, int firstTurn) =>
    [
        .. currency.InAppPurchases.Select((offer, turn) =>
            new OfferCard(offer!.ID, Term($"Products/{offer.ID}"), color, OfferCard.Large, firstTurn + turn, forRealMoney: true)),
    ];

    static SceneObject Shelf(OfferCard[] cards) => Row(Gap.Large, [.. cards.Select(card => card.Root)]);
}

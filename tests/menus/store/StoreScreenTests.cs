/*
 * Goes through the store's tabs and popups as a player would: packs for play money, cash for
 * pucks, the club's supplies, energy and the rush of a building. Open starts a game, begins to
 * collect the logged store actions and shows the store on a tab; tests that need other beginnings
 * call Front.Start themselves. Purchases with play money end in a message, and what was received
 * is shown after CloseMessage has dealt with it. Many tests press twice or answer late to see that
 * nothing is paid twice.
 */
using Blueline.Tools;
using Nimbar.Economy;
using static Nimbar.Economy.Currency;
using Tab = ZazovaZido.Store.Tab;

namespace Blueline.Tests;

public class StoreScreenTests
{
    /// <summary>
    /// Filled by the listener that Open adds. xUnit makes a new instance for each test, so it
    /// starts out empty.
    /// </summary>
    readonly List<string> actions = [];

    static EconomyController Economy => EconomyController.Instance!;
    static long Pucks => Economy.GetPucksCurrency()!.Balance;
    static long Cash => Economy.GetCashCurrency()!.Balance;
    /// <summary>
    /// The texts on the cards of the popup; an empty list means that no card is shown.
    /// </summary>
    static string[] Received => [.. Front.Find<CurrencyReceivedPopup>().Holder.AllBelow<Text>().Select(text => text.Value)];

    [Fact]
    public void ABoughtPackIsPaidAndShownOnceAndOnlyTheMessageIsLeftOpen()
    {
        Open(Tab.Pucks);
        // A pack for $4.99 is beyond the $2.00 that the purse starts with.
        StoreScripts.FillPurse();
        long before = Pucks;
        Hands.Click("$4.99");
        Hands.Click("BUY");
        Front.Settle(1);
        Assert.Equal("Message", Assert.Single(World.FindTagged("Popup")).Name);
        Assert.Equal(before + 450, Pucks);
        Assert.Contains(Pucks.GetLocalisedString(), Hands.Shown);

        CloseMessage();
        Assert.Equal(["450"], Received);
        // A single card goes by itself within two seconds.
        Front.Settle(2);
        Assert.Empty(Received);
        Assert.Equal(["VisitStore ArcadeHUB_TopBar->Pucks", "TapOnItem Pucks->PucksMedium", "PurchaseCompleted PucksMedium->"],
            actions);

        // Reports a success again with no purchase behind it. There is a message to close, but the
        // cards must not come a second time.
        Front.Find<MenuController>().PurchaseSuccess(Economy.GetPucksCurrency()!.GetInAppPurchase(0));
        CloseMessage();
        Assert.Empty(Received);
    }

    [Fact]
    public void TheBackKeyCancelsAtTheStoresQuestionAndNothingIsReceived()
    {
        Open(Tab.Pucks);
        long before = Pucks;
        Hands.Click("$0.99");
        Front.Settle();
        // Escape closes the store's question alone; the menu behind it stays open.
        Hands.Tap(Key.Escape);
        Front.Settle(1);
        Assert.Equal((before, MenuNames.Store, null), (Pucks, Front.MenuName, Front.PopupName));
        Assert.Empty(Received);
    }

    [Fact]
    public void TheTestStoreDeclinesWhatIsBeyondTheWeeklyAllowanceWhichCanBeSavedUpToALimit()
    {
        Open(Tab.Pucks);
        long before = Pucks;
        // The purse goes from $2.00 to $1.01 to $0.02, by $0.99 each time, and the third purchase
        // is declined. Two packs of 80 make the 160 pucks below.
        foreach (string purse in (string[])["$2.00", "$1.01", "$0.02"])
        {
            Hands.Click("$0.99");
            Front.Settle();
            Assert.Contains(Hands.Shown, text => text.Contains($"{purse} of play money"));
            Hands.Click("BUY");
            Front.Settle(1);
            Assert.Equal(purse == "$0.02", Hands.Shown.Contains("NO PURCHASE MADE"));
            CloseMessage();
            Front.Settle(2);
        }
        Assert.Equal(before + 160, Pucks);

        // A week adds 200 cents to the 2 left over, which gives 202. Another 700 days would add
        // 100 times as much, but saving stops at 2000.
        foreach (var (days, cents) in new[] { (7, 202), (700, 2000) })
        {
            Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromDays(days));
            Front.Settle(0.1f);
            Assert.Equal(cents, TestStoreQuestion.PlayMoney!.Balance);
        }
    }

    [Fact]
    public void CashIsExchangedAfterAQuestionAndTooFewPucksLeadToTheirTab()
    {
        Open(Tab.Cash);
        var exchange = Economy.GetCashCurrency()!.GetCurrencyExchange(0)!;
        var expected = (Pucks - exchange.TakenCurrency.Amount, Cash + exchange.GivenCurrency.Amount);
        Hands.Click("Bundle of Cash");
        Front.Settle();
        // Right and Enter give the answer that buys. The second Enter comes at once and must not
        // exchange again, as expected allows for one exchange.
        Hands.Tap(Key.Right, Key.Enter, Key.Enter);
        Assert.Equal(expected, (Pucks, Cash));

        Front.Settle(2);
        // Costs more pucks than are left, so the question leads to their tab, and the last two
        // actions record the failure and the change.
        Hands.Click("Kit Bag of Cash");
        Hands.Click("TO THE STORE");
        Front.Settle();
        Assert.Contains("Handful of Pucks", Hands.Shown);
        Assert.Equal(["PurchaseFailed CashLarge->", "ChangeTab Cash->Pucks"], actions[^2..]);
    }

    [Fact]
    public void APurchaseThatLeadsToAnotherQuestionLeavesTheAnswerToThePlayer()
    {
        Open(Tab.Cash);
        var popup = Front.Find<PurchaseConfirmPopup>();
        var exchange = Economy.GetCashCurrency()!.GetCurrencyExchange(0)!;
        var (pucks, cash) = (Pucks, Cash);
        // Its Buy spends nothing but asks a second question through the same popup. The first
        // confirmation must not close that question, nor answer it.
        popup.Ask(new PurchaseConfirmPopup.Purchase(
            "Test", "Test", null, exchange.TakenCurrency, IsOffered: () => true, Buy: () => popup.Ask(exchange)));
        popup.ConfirmButton();
        Front.Settle();
        Assert.Equal((pucks, cash, popup.Owner), (Pucks, Cash, Front.Navigation.ShownPopup));

        popup.ConfirmButton();
        Assert.Equal((pucks - exchange.TakenCurrency.Amount, cash + exchange.GivenCurrency.Amount), (Pucks, Cash));
    }

    [Theory]
    [InlineData(Tab.Contracts, "Fresh Ink", 5)]
    [InlineData(Tab.Training, "Morning Skate", 100)]
    [InlineData(Tab.Medical, "First Aid Kit", 5)]
    public void TheClubsSuppliesAreSoldOnTheirTabs(Tab tab, string goods, int amount)
    {
        Open(tab);
        Economy.GetCashCurrency()!.AwardCurrency(1000, applyMultiplier: false);
        // The currencies of the supplies bear the names of their tabs, so the tab itself gives the
        // id.
        var supplies = Economy.GetCurrency($"{tab}")!;
        long expected = supplies.Balance + amount;
        Hands.Click(goods);
        Hands.Click("BUY");
        Assert.Equal(expected, supplies.Balance);
    }

    [Fact]
    public void PlayingWithoutEnergyLeadsToARefillThatIsBoughtOnce()
    {
        Front.Start(() =>
        {
            // Leaves 2 energy. The first games may be free, so matches are completed until the
            // next one costs some.
            EnergyController.Instance!.Currency.DeductCurrency(EnergyController.Instance.CurrentBalance - 2);
            while (EnergyController.Instance.NextGameIsEnergyFree()) UserStatsAccessor.MatchCompleted(won: true);
        });
        World.Find<GameModeController>()!.OnPlayClicked(bossMatch: false);
        Front.Settle();
        var tab = Front.Find<StoreEnergy>();
        // The 2 left are in the first bottle, and the other two are empty.
        Assert.Equal(["Bottle2", "Bottle0", "Bottle0"],
            tab.Owner.Below<EnergyDisplay>()!.BottleImages.Select(bottle => Path.GetFileName(bottle.Sprite!.Name)));

        long expected = Pucks - EnergyController.Instance!.RefillPrice!.Amount;
        tab.RefillButton.Click();
        Hands.Click("BUY");
        // The refill has been paid for by now, so this click must not take the price again.
        tab.RefillButton.Click();
        Assert.Equal(expected, Pucks);
        Assert.True(EnergyController.Instance.CanPlayGame);
    }

    /// <summary>
    /// With nothing missing no question comes up, and with one missing the first press buys the
    /// refill. In both cases the second press finds the button shut.
    /// </summary>
    [Theory, InlineData(0, false), InlineData(1, true)]
    public void NobodyPaysForEnergyWhileHeHasAll(int missing, bool sold)
    {
        Front.Start(() => EnergyController.Instance!.Currency.DeductCurrency(missing));
        long expected = sold ? Pucks - EnergyController.Instance!.RefillPrice!.Amount : Pucks;
        var shop = Front.Open<EnergyShopPopup>();
        for (int press = 0; press < 2; press++)
        {
            shop.OnBuyRefillPressed();
            Front.Settle();
            if (Front.PopupName == "PurchaseConfirm") Hands.Click("BUY");
            Front.Settle();
        }
        Assert.Equal((expected, false), (Pucks, shop.RefillButton.Interactable));
    }

    [Fact]
    public void TheQuestionForARefillGoesAwayWhenTheEnergyHasComeBackMeanwhile()
    {
        Front.Start(() => EnergyController.Instance!.Currency.DeductCurrency(1));
        Front.Open<EnergyShopPopup>().OnBuyRefillPressed();
        Front.Settle();
        Assert.Equal("PurchaseConfirm", Front.PopupName);
        // Gives back the missing energy while the question is open. A refill would now buy
        // nothing, so the question has to withdraw.
        EnergyController.Instance!.Currency.AwardCurrency(1, applyMultiplier: false);
        Front.Settle();
        Assert.NotEqual("PurchaseConfirm", Front.PopupName);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void HoursOfEnergyAreSoldOnceMatchesCostSome(bool free)
    {
        Front.Start(() =>
        {
            while (!free && EnergyController.Instance!.IsFreeForNewcomer) UserStatsAccessor.MatchCompleted(won: true);
        });
        Button[] buttons = [.. Front.Open<EnergyShopPopup>().InfiniteEnergyButtons, Front.Find<StoreEnergy>().BuyInfiniteEnergyButton];
        // The popup was opened but the tab was not, so the tab is told to refresh before its
        // button is read.
        Front.Find<StoreEnergy>().Refresh();
        Assert.All(buttons, button => Assert.Equal(!free, button.Interactable));
    }

    [Fact]
    public void TheHoursThatWereBoughtAreShownAndNoMoreAreSoldThatWouldPassWithThem()
    {
        Open(Tab.Energy);
        while (EnergyController.Instance!.IsFreeForNewcomer) UserStatsAccessor.MatchCompleted(won: true);
        StoreScripts.FillPurse();
        var shop = Front.Open<EnergyShopPopup>();
        shop.OnBuyLongPressed();
        Hands.Click("BUY");
        Front.Settle(1);
        CloseMessage();
        Assert.Equal(["24 hours"], Received);

        // The 24 hours are running now, and hours bought on top would pass along with them, so the
        // buttons must shut.
        shop.Refresh();
        Assert.DoesNotContain(shop.InfiniteEnergyButtons, button => button.Interactable);
    }

    [Fact]
    public void EachCurrencyOfTheClubHasACardAndAnUnknownOneBringsNoEmptyPopup()
    {
        Front.Start();
        var popup = Front.Find<CurrencyReceivedPopup>();
        // There is no card for this currency, and a popup without cards stays closed.
        popup.Show(CurrencyCollection.GetCurrency("SeasonLevelBonus"), 1);
        Assert.False(popup.Owner.ActiveSelf);
        popup.Show([.. MenuAssets.ClubCurrencies.Select(id => new CurrencyPair(CurrencyCollection.GetCurrency(id), 7))]);
        Assert.Equal(["7", "7", "7", "7", "7"], Received);

        // So many are to be read.
        Hands.Tap(Key.Enter);
        // Five seconds on, the cards are still there: the early Enter did not close them, and they
        // do not leave by themselves as a single card does. The next Enter does close them.
        Front.Settle(5);
        Assert.NotEmpty(Received);
        Hands.Tap(Key.Enter);
        Assert.Empty(Received);
    }

    [Fact]
    public void ABuildingIsRushedOnlyWithEnoughPucks()
    {
        const string Building = "stadium_02";
        Front.Start(() => Economy.GetArenaCurrency()!.AwardCurrency(100, applyMultiplier: false));
        // The popup builds what is named here, so the name is set before it opens.
        Front.Find<ArenaPurchaseConfirmPopup>().VirtualItemName = Building;
        Front.Open<ArenaPurchaseConfirmPopup>().ConfirmButton();
        var stadium = FranchiseTeamManager.Instance!.GetFranchise().StadiumInfo;
        Assert.Equal(Building, stadium.GetBuildItem());

        Economy.GetPucksCurrency()!.DeductCurrency(Pucks);
        Front.Open<BuildingAlreadyInProgressPopup>();
        Hands.Click("FINISH NOW");
        Assert.Equal("CannotAfford", Front.PopupName);
        // Closes the refusal and leads back to the question about the building, where FINISH NOW
        // can be pressed again.
        Hands.Tap(Key.Escape);
        Economy.GetPucksCurrency()!.AwardCurrency(100, applyMultiplier: false);
        Hands.Click("FINISH NOW");
        Assert.Equal("BuildingComplete", Front.PopupName);
        Assert.False(stadium.WasBuildingItem());
    }

    [Fact]
    public void ANewClubIsToldOnceWhatPacksAreFor()
    {
        Front.Start();
        FranchiseTeamManager.Instance!.DisableTutorials = false;
        var store = Front.Find<Store>();
        store.TargetTab = Tab.Players;
        Front.Open(MenuNames.Store);
        Front.Settle();
        Assert.Equal("PackIntro", Front.PopupName);
        Hands.Tap(Key.Enter);
        Front.Settle();
        // Leaves the tab and comes back, which would bring the introduction up again if it were
        // not remembered.
        store.TargetTab = Tab.Cash;
        store.TargetTab = Tab.Players;
        Assert.Null(Front.PopupName);
    }

    /// <summary>
    /// At 100 for 0.99, a price of 4.99 would bring about 504, shown as 500; at 100 for 1, 12.5
    /// would bring 1250, shown as 1200. A cheapest price of 0 gives nothing to compare with, so the
    /// result is null.
    /// </summary>
    [Theory]
    [InlineData(0.99, 4.99, 500)]
    [InlineData(1, 12.5, 1200)]
    [InlineData(0, 4.99, null)]
    public void APackIsComparedWithTheCheapestOnceThatHasAPrice(double cheapestPrice, double price, int? amount) =>
        Assert.Equal(amount, CurrencyIAPStore.AmountFor(price, 100, cheapestPrice));

    /// <summary>
    /// Needs an open message with an OK button, and settles so that what waits behind it can
    /// appear.
    /// </summary>
    static void CloseMessage()
    {
        Hands.Click("OK");
        Front.Settle();
    }

    void Open(Tab tab)
    {
        const string Prefix = "Store Action: ";
        Front.Start();
        // Added after the start, to the world that is then current, and before the store is shown,
        // so that the visit itself is the first action collected.
        World.Current.OnLogged.Add(this, line =>
        {
            if (line.Text.StartsWith(Prefix)) actions.Add(line.Text[Prefix.Length..]);
        });
        Front.Find<Store>().TargetTab = tab;
        Front.Find<CurrencyOverlay>().ShowStoreIfNotActive(external: false);
        Front.Settle();
    }
}

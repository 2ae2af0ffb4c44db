/*
 * Buys packs in the players' tab of the store with clicks and keys, then compares the cash, the
 * club's cards, the opening screen and the logged store actions with what they were before. The
 * constructor opens the store for each test, and xUnit makes a new instance for each, so the
 * collected actions start out empty. Tests about stored progress call Open again with a folder of
 * their own, which replaces the run that the constructor began.
 */
using Blueline.Tools;
using Nimbar.Economy;
using static ZazovaZido.Pack;

namespace Blueline.Tests;

public class PackStoreTests
{
    const string ActionPrefix = "Store Action: ";

    readonly List<string> actions = [];

    /// <summary>
    /// Open comes first because the listener is attached to the World that is current afterwards.
    /// Actions logged in a run that a test opens later are not what this list is for.
    /// </summary>
    public PackStoreTests()
    {
        Open();
        World.Current.OnLogged.Add(this, line =>
        {
            if (line.Text.StartsWith(ActionPrefix)) actions.Add(line.Text);
        });
    }

    static FranchiseTeamManager Manager => FranchiseTeamManager.Instance!;
    static Currency Cash => EconomyController.Instance!.GetCashCurrency()!;
    static StorePlayers Tab => Front.Find<StorePlayers>();

    static void Open(string? dataFolder = null)
    {
        Front.Start(dataFolder: dataFolder);
        // The tab is chosen before the menu opens, so that the store comes up on the players'
        // packs.
        Front.Find<Store>().TargetTab = Store.Tab.Players;
        Front.Open(MenuNames.Store);
    }

    [Theory]
    [InlineData("bought", "PurchaseCompleted")]
    [InlineData("too dear", "PurchaseFailed")]
    [InlineData("not defined", "PurchaseFailed")]
    [InlineData("cancelled", "PurchaseCancelled")]
    public void ThePlayerHasEitherHisCashOrHisPackAndTheReportSaysWhich(string fate, string report)
    {
        // 1000 is enough for the price of 750. The "too dear" case keeps the starting cash, which
        // is not.
        if (fate != "too dear") Cash.AwardCurrency(1000, applyMultiplier: false);
        // With no row for bronze the pack cannot be generated, so the purchase must fail with the
        // cash untouched, though there is enough of it.
        if (fate == "not defined") Manager.PackDefinitions!.Specifications.RemoveAll(row => row.Type == PackType.Bronze);
        long before = Cash.Balance;
        Hands.Click("Bronze Pack");
        Front.Settle();
        if (fate == "cancelled") Hands.Tap(Key.Escape);
        else Hands.Tap(Key.Down, Key.Enter);
        Front.Settle();

        bool bought = fate == "bought";
        Assert.Equal(bought ? before - 750 : before, Cash.Balance);
        Assert.Equal(bought, Manager.GetFranchise().Cards.Count > 0);
        Assert.Equal(bought, Packs.Screen.Owner.ActiveSelf);
        // Single also fails on a second purchase line, so each attempt has to end in exactly one
        // report.
        Assert.Contains(report, Assert.Single(actions, action => action.Contains("Purchase")));
    }

    /// <summary>In one long frame come a click, the bounce of a worn mouse button, and a key.</summary>
    [Fact]
    public void PressesInOneFramePayForOnePack()
    {
        // Enough for six packs, so a second charge would go through and show in the balance
        // instead of being refused for want of cash.
        Cash.AwardCurrency(5000, applyMultiplier: false);
        long before = Cash.Balance;
        Hands.Click("Bronze Pack");
        Front.Settle();
        // The position is taken while the popup is open, because the button may be gone by the
        // time the second click is sent.
        var buy = World.Running<Text>().Single(text => text.Value == "BUY").Rect.ScreenCenter;
        Input.Feed.Touch(PointerPhase.Down, buy);
        Input.Feed.Touch(PointerPhase.Up, buy);
        Input.Feed.Press(Key.Enter);
        Hands.Click(buy);
        Front.Settle();
        Assert.Equal(before - 750, Cash.Balance);
    }

    [Fact]
    public void ABoughtClubPackHoldsMoreThanTheFreeOne()
    {
        long before = Cash.Balance;
        Hands.Click("Club Pack");
        Front.Settle();
        Hands.Tap(Key.Down, Key.Enter);
        Front.Settle();
        var row = Manager.PackDefinitions!.FindRow(PackType.ClubPaid, tier: 0)!;
        // The whole change in cash lies within what the pack pays out, so its price is not taken
        // from the cash.
        Assert.InRange(Cash.Balance - before, row.CashLower, row.CashUpper);
        Assert.True(row.CashLower > Manager.PackDefinitions.FindRow(PackType.Club, tier: 0)!.CashLower);
    }

    [Fact]
    public void TheClubPackSpeaksOfNoChanceOfWhatTheClubHasNoUseFor()
    {
        // With this many contracts the club needs no more, so their chance must vanish from the
        // shelf and not be shown as 0%. Whole texts are compared, so a chance of 10% would not
        // count.
        EconomyController.Instance!.GetContractsCurrency()!.AwardCurrency(10_000, applyMultiplier: false);
        Tab.Refresh();
        Assert.DoesNotContain("0%", Hands.Shown);
    }

    /// <summary>
    /// Three bronze players open the silver pack only. Three of silver or better open silver and
    /// gold at once, even if no bronze player was ever collected.
    /// </summary>
    [Theory]
    [InlineData(Card.Rarity.Bronze, true, false)]
    [InlineData(Card.Rarity.Silver, true, true)]
    [InlineData(Card.Rarity.Legendary, true, true)]
    public void ThreePlayersOfARarityOrABetterOneOpenTheNextPackForGood(Card.Rarity rarity, bool silver, bool gold)
    {
        using var folder = new TemporaryFolder();
        Open(folder.Path);
        Collect(1);
        Assert.Contains("Bronze players to collect first: 2", Hands.Shown);
        Hands.Click("Silver Pack");
        Assert.Null(Front.PopupName);
        Collect(2);

        Open(folder.Path);
        // The cards are removed after the restart, so the buttons can only stay open through what
        // was stored and not through a new count.
        Manager.GetFranchise().Cards.Clear();
        Tab.Refresh();
        Assert.Equal((silver, gold), (Tab.PlayerPackSilver.Button!.Interactable, Tab.PlayerPackGold.Button!.Interactable));
        Hands.Click("Silver Pack");
        Assert.Equal("CardPack", Front.PopupName);

        // Adds the cards straight to the club. The tab does not count them until it is refreshed.
        void Collect(int count)
        {
            Manager.GetFranchise().Cards.AddRange(Enumerable.Range(0, count).Select(_ => new PlayerCard(rarity)));
            Tab.Refresh();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheDailyPackHasOneAdvertADayAndOpensOnlyIfThatIsSeenToItsEnd(bool watched)
    {
        Front.Settle(1.5f);
        Hands.Click("Daily Club Pack");
        Front.Settle(1);
        if (!watched) Hands.Tap(Key.Escape);
        // Runs past the full length of the advert in both cases, so a cancelled one would have had
        // time to open the pack wrongly.
        Front.Settle(AdvertSpot.Seconds + 2);

        Assert.Equal(watched, Packs.Screen.Owner.ActiveSelf);
        // The day's advert is used up even if it was broken off.
        Assert.False(Tab.PackDaily.Button!.Interactable);
        Assert.Contains(Hands.Shown, text => text.StartsWith("Your next one in"));
    }

    [Fact]
    public void TheSpecialOfferIsOnTheShelfFromItsStartUntilItIsBought()
    {
        Assert.DoesNotContain("Special Offer", Hands.Shown);
        // The offer has to be earned before it can be triggered.
        StoreScripts.EarnOffer();
        SpecialOfferController.Instance!.TriggerOffer();
        Front.Settle(1);
        long before = Cash.Balance;
        Hands.Click("Special Offer");
        Hands.Click("BUY");
        Front.Settle(1);
        Hands.Tap(Key.Escape);
        Front.Settle();
        Packs.TearAndClose();

        Assert.True(Cash.Balance > before);
        Assert.DoesNotContain("Special Offer", Hands.Shown);
    }

    [Fact]
    public void TheChanceThatIsShownIsTheOneWithWhichCardsAreDrawn()
    {
        const int Tries = 2000;
        int withSilver = Enumerable.Range(0, Tries)
            .Select(_ => Manager.GenerateCardPack(PackType.Bronze, 0)!)
            .Count(pack => pack.Cards.Exists(card => card.RarityType == Card.Rarity.Silver));
        int shown = int.Parse(Tab.PlayerPackBronze.ChancePercentPlayerRarity2!.Value.TrimEnd('%'));
        // Room for chance in the draws. If the label said 30%, between 560 and 660 of the 2000
        // packs would pass.
        Assert.InRange(100f * withSilver / Tries, shown - 2, shown + 3);
    }
}

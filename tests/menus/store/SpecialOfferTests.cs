/*
 * Follows a special offer from the moment it is earned: how it comes up, is bought, runs out and
 * gives way to the next. AwaitOffer starts a game that has earned one and makes sure its popup is
 * open, and most tests go on from there. They move the clock, complete matches, change the purse
 * or go offline, then ask the controller what is active, seen, bought or ready. What the player
 * owns is compared as one tuple before and after.
 */
using Blueline.Platform;
using Blueline.Tools;
using Nimbar.Economy;

namespace Blueline.Tests;

public class SpecialOfferTests
{
    const string First = "specialPack01";

    static SpecialOfferController Offers => SpecialOfferController.Instance!;
    static Steering Steering => Composition.Platform.Machine.Steering;
    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    /// <summary>
    /// A tuple, so that one comparison shows whether cash, pucks or the number of cards has
    /// changed.
    /// </summary>
    static (long Cash, long Pucks, int Cards) Belongings => (EconomyController.Instance!.GetCashCurrency()!.Balance,
        EconomyController.Instance.GetPucksCurrency()!.Balance, Club.Cards.Count);

    [Fact]
    public void ABoughtOfferIsThePlayersWithItsPackEvenIfTheGameEndsBeforeHeSeesIt()
    {
        using var folder = new TemporaryFolder();
        AwaitOffer(folder.Path);
        Assert.Contains("Worth $3.00!", Hands.Shown);
        var before = Belongings;
        Hands.Click("$1.99");
        Hands.Click("BUY");
        Front.Settle(1);
        var paid = Belongings;
        // Lower bounds do here, as what matters is that everything has arrived with the payment.
        // After the restart the amounts must match exactly, so the pack is neither lost nor given
        // twice.
        Assert.True(paid.Cash >= before.Cash + 1500 && paid.Pucks >= before.Pucks + 130 && paid.Cards > before.Cards);

        Front.Start(dataFolder: folder.Path);
        Assert.Equal(paid, Belongings);
        Assert.Equal((true, false), (Offers.HasPurchasedOffer(First), Offers.OfferActive));
    }

    [Fact]
    public void AnOfferThatCannotBeBoughtOfflineRunsOnAndIsFoundThroughTheHubsStoreButton()
    {
        AwaitOffer();
        var before = Belongings;
        // Goes offline only once the offer is up, so it is the purchase that fails and not the
        // popup.
        Steering.Offline = true;
        Hands.Click("$1.99");
        Front.Settle();
        Assert.Equal(("Message", before), (Front.PopupName, Belongings));
        Hands.Click("OK");
        // The offer runs on after the failure, and the hub's store button then carries its name.
        Front.Settle(1.5f);
        Hands.Click("SPECIAL OFFER");
        Front.Settle();
        Assert.True(Front.Find<StorePlayers>().ActiveAndEnabled);
    }

    [Theory]
    [InlineData(false, "specialPack03")]
    [InlineData(true, "specialPack02")]
    public void TheNextOfferWaitsItsTimeAndSuitsWhetherThePlayerHasPaid(bool pays, string next)
    {
        AwaitOffer();
        if (pays)
        {
            Hands.Click("$1.99");
            Hands.Click("BUY");
            Front.Settle(1);
        }
        for (int match = 0; match < 30; match++) UserStatsAccessor.MatchCompleted(won: true);
        Steering.MoveClock(TimeSpan.FromDays(1.1));
        // After 1.1 days the first offer is over and seen, but the next must wait. A further 7
        // days make it ready.
        Assert.Equal((false, true, false), (Offers.OfferActive, Offers.HasSeenOffer(First), Offers.ShouldShowPopup));
        Steering.MoveClock(TimeSpan.FromDays(7));
        Assert.Equal(next, Offers.FindOfferReadyToTrigger()?.UniqueId);
        // An offer that is ready still does not come up while the store cannot be reached.
        Steering.Offline = true;
        Assert.False(Offers.ShouldShowPopup);
    }

    [Fact]
    public void AnOfferWaitsForThePurseAndThenComesOnce()
    {
        Front.Start(() =>
        {
            StoreScripts.EarnOffer();
            // The purse starts with 200 cents. Less 2 it holds 198, one short of the $1.99 asked,
            // so the offer is ready but stays hidden until the single cent below arrives.
            TestStoreQuestion.PlayMoney!.DeductCurrency(2);
        });
        var money = TestStoreQuestion.PlayMoney!;
        Front.Settle(2);
        Assert.Equal((null, First), (Front.PopupName, Offers.FindOfferReadyToTrigger()?.UniqueId));

        money.AwardCurrency(1, applyMultiplier: false);
        Front.Settle(2);
        Assert.Equal("SpecialOffer", Front.PopupName);
        Hands.Tap(Key.Escape);
        Front.Settle(2);
        Assert.Null(Front.PopupName);

        // One that costs more than can ever be saved would wait for good, and hold up the others.
        Assert.All(Offers.OfferInfo, offer =>
            Assert.InRange(offer.VirtualItemInAppPurchase!.PriceValue, 0.01, money.RegenerationMaximum / 100.0));
    }

    [Fact]
    public void AnOfferThatIsOverWhileItIsShownGoesAway()
    {
        AwaitOffer();
        // Ends the offer under the open popup, which has to close without a key being pressed.
        Steering.MoveClock(Offers.TimeRemaining + TimeSpan.FromSeconds(1));
        Front.Settle(2);
        Assert.Null(Front.PopupName);
    }

    [Fact]
    public void AnOfferBegunByAClockYearsAheadLastsNoLongerThanItsDuration()
    {
        AwaitOffer();
        // The start of the offer now lies 1000 days ahead. The time remaining is still held to the
        // day that the offer lasts, with no step of the game in between.
        Offers.SaveData.OfferTriggeredTime += TimeSpan.FromDays(1000).TotalSeconds;
        Assert.InRange(Offers.TimeRemaining.TotalHours, 23, 24);
    }

    [Fact]
    public void AnOfferThatAnUpdateDropsWhileItRunsMakesRoomForTheNext()
    {
        AwaitOffer();
        // An offer waits for a purse that can pay for it, so the purse is filled to leave the
        // dropped offer as the one possible hindrance.
        StoreScripts.FillPurse();
        for (int match = 0; match < 30; match++) UserStatsAccessor.MatchCompleted(won: true);
        Steering.MoveClock(TimeSpan.FromDays(8));
        // The record still names this offer, but after Load there is no entry to go with it.
        Offers.OfferInfo.RemoveAll(offer => offer.UniqueId == First);
        Offers.Load();
        Assert.True(Offers.ShouldShowPopup);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARecordOfTheSingleOfferBecomesOneOfTheFirstListed(bool purchased)
    {
        Front.Start();
        var old = Offers.SaveData;
        // Makes the record look like one that knew a single offer: no lists of ids, just its three
        // fields. Begun 60 seconds ago, the offer is still running unless it was purchased.
        old.CompletedOfferIds = null;
        old.PurchasedOfferIds = null;
        old.OfferTriggered = true;
        old.OfferTriggeredTime = TimeHelpers.SecondsSinceEpoch - 60;
        old.OfferPurchased = purchased;
        Offers.Save();
        Offers.Load();
        Assert.Equal((!purchased, purchased), (Offers.OfferActive, Offers.HasPurchasedOffer(First)));
    }

    static void AwaitOffer(string? dataFolder = null)
    {
        Front.Start(StoreScripts.EarnOffer, dataFolder: dataFolder);
        Front.Settle(1.5f);
        Assert.Equal("SpecialOffer", Front.PopupName);
    }
}

/*
 * Tests the featured tab of the store: the offers that are drawn anew when their time is up or for
 * pucks, the featured character, the season passes and the record that keeps it all. OpenTab
 * starts a game, chooses how the character is paid for, fills up pucks and cash and returns the
 * tab, whose handlers the tests mostly call directly. Results are read from the controllers and
 * from what is on screen. Where a change comes from the clock or from altered data, the front must
 * settle before the controller has caught up with it.
 */
using Blueline.Tools;
using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;
using static ZazovaZido.GameMode.Reward;
using static ZazovaZido.HockeyConstants;
using Steering = Blueline.Platform.Steering;

namespace Blueline.Tests;

public class FeaturedStoreTests
{
    /// <summary>
    /// Values that OpenTab writes to ShowFeaturedPlayerIAP to choose how the featured character is
    /// paid for.
    /// </summary>
    const int PaysInPucks = 2, PaysInMoney = 3;

    static FeaturedStoreController Featured => FeaturedStoreController.Instance!;
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static Steering Steering => Composition.Platform.Machine.Steering;
    /// <summary>
    /// The lower end of the amount range serves below as the price of one level.
    /// </summary>
    static Currency.CurrencyPairVariable PriceOfPlayer =>
        EconomyController.Instance!.GetVirtualItemInfo(StoreFeatured.kPlayerPurchaseName).PurchaseCurrency;
    static Currency Pucks => EconomyController.Instance!.GetPucksCurrency()!;

    [Fact]
    public void AnOfferIsSoldOnceAndIsStillSoldAfterARestart()
    {
        using var folder = new TemporaryFolder();
        var tab = OpenTab(dataFolder: folder.Path);
        var offer = Featured.Data.RefreshItems[0];
        var tokens = CurrencyCollection.GetCurrency(offer.CurrencyID);
        // Reckoned before the two presses with the reward added once, so a second sale would show
        // as too many tokens.
        long expected = tokens.Balance + offer.Reward.Amount;
        tab.OnBuyRefreshItemPressed(0);
        tab.OnBuyRefreshItemPressed(0);
        Assert.Equal(expected, tokens.Balance);
        Assert.Contains("SOLD", Hands.Shown);

        Front.Start(dataFolder: folder.Path);
        // The same ExchangeID shows that the restart kept the offer and did not draw another that
        // merely looks sold.
        Assert.Equal((offer.ExchangeID, true), (Featured.Data.RefreshItems[0].ExchangeID, Featured.Data.RefreshItems[0].Bought));
    }

    [Fact]
    public void EachRefreshCostsTwiceTheLastUpToItsLimitUntilTheOffersChangeByThemselves()
    {
        var tab = OpenTab();
        long expiry = Featured.Data.ExpiryTime;
        // Each call buys a refresh. The five together take 5 + 10 + 20 + 40 + 40 = 115 pucks, well
        // within the 1000 that OpenTab gives.
        long[] prices = [.. Enumerable.Range(0, 5).Select(_ => PriceOfRefresh())];
        Assert.Equal([5, 10, 20, 40, 40], prices);
        // A paid refresh changes the offers but does not put off the time at which they change by
        // themselves.
        Assert.Equal(expiry, Featured.Data.ExpiryTime);

        // Two seconds past the expiry the offers change on their own, which also brings the price
        // back from 40 to 5.
        Steering.MoveClock(Featured.GetDailyTimeRemaining() + TimeSpan.FromSeconds(2));
        Front.Settle(0.1f);
        Assert.Equal(5, PriceOfRefresh());

        // Measures the price as the drop in the balance, so it is what was really taken and not
        // what a label says.
        long PriceOfRefresh()
        {
            long before = Pucks.Balance;
            tab.OnBuyRefreshRefreshItems();
            return before - Pucks.Balance;
        }
    }

    [Fact]
    public void OffersDrawnByAClockYearsAheadDoNotStayForYears()
    {
        Front.Start();
        // Expiry is kept in seconds. A date 1000 days off is what a clock set wrongly ahead would
        // have left behind, and settling must bring it back to within six hours.
        Featured.Data.ExpiryTime += (long)TimeSpan.FromDays(1000).TotalSeconds;
        Front.Settle(0.1f);
        Assert.InRange(Featured.GetDailyTimeRemaining().TotalHours, 0, 6);
    }

    [Fact]
    public void TokensOfACharacterWhoHasLeftTheGameMakeRoomForNewOffers()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        // Puts an offer in the record whose currency does not exist, then saves it, so that the
        // next start has to load it.
        Featured.Data.RefreshItems[1] = new()
        {
            CurrencyID = "TokensOfNobody", Reward = new() { RewardType = RewardTypes.Character, PlayerId = int.MaxValue },
        };
        Featured.Save();
        OpenTab(dataFolder: folder.Path);
        // Counts offers whose currency is known: two of them means that the broken one was
        // replaced and not just dropped.
        Assert.Equal(2, Featured.Data.RefreshItems.Count(offer => CurrencyCollection.GetCurrency(offer.CurrencyID) is not null));
    }

    [Fact]
    public void WithOnlyEpicsAndLegendsLeftToWinOwnedCharactersAreOfferedAndShardsAtMostOnce()
    {
        Front.Start();
        foreach (var character in Collection.GetGoalieLessPlayerCollection())
        {
            // Once these are raised, the characters still at level 0 are epics and legends, which
            // must not turn up among the offers.
            if (character.ArcadeAttributes.Rarity <= RarityType.Rare) Collection.RaiseForFree(character, 3);
        }
        int shardOffers = 0;
        for (int draw = 0; draw < 30; draw++)
        {
            Featured.ForceGenerateRefreshItems();
            var rewards = Featured.Data.RefreshItems.ToLookup(offer => offer.Reward.RewardType, offer => offer.Reward);
            // With a character in each draw, shards cannot take up all the offers.
            Assert.NotEmpty(rewards[RewardTypes.Character]);
            Assert.All(rewards[RewardTypes.Character], reward => Assert.True(LevelOf(reward.PlayerId) > 0));
            shardOffers += rewards[RewardTypes.Shards].Count();
        }
        // Shards may be missing from a single draw, so they are counted over all thirty.
        Assert.NotEqual(0, shardOffers);
    }

    [Fact]
    public void NobodyIsSoldMoreTokensThanHeCanUseEvenIfHeWinsThemAfterTheyWereDrawn()
    {
        // Everyone is brought to 4 tokens short of what he can use, so an offer of 3 still fits
        // and a larger one might not.
        const int Missing = 4, InSmallOffer = 3;
        OpenTab();
        foreach (var character in Collection.GetGoalieLessPlayerCollection())
            Collection.AwardPlayerTokens(character.PlayerId, Collection.GetMissingTokens(character) - Missing);
        for (int draw = 0; draw < 30; draw++)
        {
            Featured.ForceGenerateRefreshItems();
            Assert.All(Featured.Data.RefreshItems, offer => Assert.Equal(InSmallOffer, offer.Reward.Amount));
        }

        int[] offered = [.. Featured.Data.RefreshItems.Select(offer => offer.Reward.PlayerId)];
        // The 4 missing tokens now arrive from elsewhere. Whoever was on offer can use no more, so
        // settling has to put others in his place.
        foreach (int playerId in offered) Collection.AwardPlayerTokens(playerId, Missing);
        Front.Settle(0.1f);
        Assert.All(Featured.Data.RefreshItems, offer => Assert.DoesNotContain(offer.Reward.PlayerId, offered));
    }

    /// <summary>
    /// From level 0 the purchase covers five levels, from level 4 just one. The second row pays in
    /// pucks as well, although its mode is PaysInMoney: no tuning.json is written here to allow
    /// money.
    /// </summary>
    [Theory]
    [InlineData(PaysInPucks, 0, "Locked", "SIGNED!")]
    [InlineData(PaysInMoney, 4, "Level 4", "LEVEL UP!")]
    public void TheFeaturedCharacterIsBoughtForPucksByTheLevelAndCelebrated(
        int priceMode, int levelBefore, string shownAtFirst, string outcome)
    {
        var tab = OpenTab(priceMode);
        int playerId = Featured.FeaturedPlayerUnlockID;
        var character = Collection.GetCollectionPlayerFromID(playerId)!;
        Collection.RaiseForFree(character, levelBefore);
        // Tokens enough for level 6 are handed over, so it is not a lack of tokens that stops the
        // purchase at level 5.
        int forMore = PlayerCollectionController.GetTokensToPlayerLevel(character, 6);
        PlayerCollectionController.GetPlayerCurrency(character.UniqueName)!.AwardCurrency(forMore, applyMultiplier: false);
        long priceOfLevel = PriceOfPlayer.VariableAmountRange.Minimum;
        // With levelBefore 4 this takes one price of a level, with 0 it takes five. The second
        // press below must add nothing to it.
        long expected = Pucks.Balance - (5 - levelBefore) * priceOfLevel;
        tab.BuyLastSeasonPlayer();
        tab.BuyLastSeasonPlayer();
        Assert.Equal((5, expected), (LevelOf(playerId), Pucks.Balance));

        var screen = Front.Find<ArcadePlayerUpgrade>();
        Play.Until(() => screen.ActiveAndEnabled, within: 2);
        // The character is already at level 5 by now, but the screen begins with the old level and
        // changes it when the fanfare comes.
        Assert.Equal(shownAtFirst, screen.Sheet.LevelText.Value);
        Play.Until(() => screen.Ceremony.Fanfare.ActiveSelf, within: 4);
        Assert.Equal((outcome, "Level 5"), (screen.Ceremony.OutcomeText.Value, screen.Sheet.LevelText.Value));
        Front.Settle(2);
        // Settling on for two seconds shows that the celebration neither leads away from the page
        // nor raises him again.
        Assert.Equal((MenuNames.PlayerUpgrade, 5), (Front.MenuName, LevelOf(playerId)));

        // What this page offers needs no announcement.
        Assert.Equal(PlayerCollectionController.NoPlayer, Collection.GetLatestUpgradePlayerID());
    }

    [Theory]
    [InlineData(true, MenuNames.PlayerUpgrade)]
    [InlineData(false, MenuNames.Store)]
    public void TheFeaturedCharacterIsDeliveredForMoneyWhetherOrNotHisTabIsOpen(bool staysOnTab, string endsIn)
    {
        using var folder = new TemporaryFolder();
        // Has to be on disk before OpenTab, which starts the game on this folder.
        File.WriteAllText(Path.Combine(folder.Path, "tuning.json"), """{ "featureTabPlayerAllowIAP": 1 }""");
        var tab = OpenTab(PaysInMoney, folder.Path);
        int playerId = Featured.FeaturedPlayerUnlockID;
        StoreScripts.FillPurse();
        tab.BuyLastSeasonPlayer();
        // Leaves the tab while the store's question is still open. The character must be delivered
        // all the same, but then the player stays in the store and is not taken to the upgrade
        // page.
        if (!staysOnTab) Front.Find<Store>().TargetTab = Store.Tab.Cash;
        Hands.Click("BUY");
        Front.Settle(1);
        Assert.Equal(5, LevelOf(playerId));
        Hands.Click("OK");
        Front.Settle(1);
        Assert.Equal(endsIn, Front.MenuName);
    }

    [Fact]
    public void WhoIsBoughtForMoneyStaysTheSameThoughTheSeasonEndsBeforeTheStoreAnswers()
    {
        using var folder = new TemporaryFolder();
        File.WriteAllText(Path.Combine(folder.Path, "tuning.json"), """{ "featureTabPlayerAllowIAP": 1 }""");
        var tab = OpenTab(PaysInMoney, folder.Path);
        int playerId = Featured.FeaturedPlayerUnlockID;
        StoreScripts.FillPurse();
        tab.BuyLastSeasonPlayer();
        // The season ends between the order and the answer, so someone else is featured when BUY
        // is pressed. The delivery has to go by who was ordered, which is why playerId is read
        // beforehand.
        Steering.MoveClock(SeasonPassController.Instance!.CurrentSeasonPassEntry!.TimeUntilEnd + TimeSpan.FromMinutes(1));
        Front.Settle(1);
        Assert.NotEqual(playerId, Featured.FeaturedPlayerUnlockID);
        Hands.Click("BUY");
        Front.Settle(1);
        Assert.Equal(5, LevelOf(playerId));
    }

    [Fact]
    public void ABoughtPassIsWelcomedAndBothPassesLeaveTheShelf()
    {
        var tab = OpenTab();
        tab.BuyElitePlusPass();
        Front.Settle();
        Assert.Equal("SeasonPassReceived", Front.PopupName);
        // The larger pass takes the smaller one off the shelf too.
        Assert.False(tab.SeasonPassButton.ActiveSelf || tab.SeasonPassPlusButton.ActiveSelf);
    }

    [Fact]
    public void APriceTurnsRedAsSoonAsItIsOutOfReach()
    {
        var tab = OpenTab();
        // The text is compared as a string, so the colour has to be part of its value for this to
        // notice the change.
        string affordable = tab.RefreshPriceText.Value;
        Pucks.DeductCurrency(Pucks.Balance);
        Front.Settle(0.1f);
        Assert.NotEqual(affordable, tab.RefreshPriceText.Value);
    }

    [Fact]
    public void StarsAreSoldOnlyWhileAllOfThemLeadToARewardAndSoIsThePassWithStars()
    {
        var tab = OpenTab();
        var seasons = SeasonPassController.Instance!;
        // The stars needed for the last reward of the basic track; beyond them stars lead to
        // nothing.
        int last = SeasonTracks.Of(seasons.CurrentSeasonPassEntry!).Basic[^1]!.RewardStars;
        // A limit is the first count of stars at which a bundle would overshoot. If the last
        // reward took 100 stars and a bundle gave 10, the limit would be 91, since at 90 the
        // bundle still ends exactly on 100.
        Assert.Equal((last, last), (
            ArcadeSeasonLevelsPurchasePopup.SmallBonusLevelLimit - 1 + seasons.SmallBonusExchange!.GivenCurrency.Amount,
            ArcadeSeasonLevelsPurchasePopup.LargeBonusLevelLimit - 1 + seasons.LargeBonusExchange!.GivenCurrency.Amount));

        // Brings the club to where the bonus of the larger pass ends exactly on the last reward.
        // That still counts as useful; one star more does not, and the larger pass goes.
        seasons.AddRewardStars(last - seasons.SeasonPassLevelBonus);
        Assert.Equal((true, true), (tab.SeasonPassButton.ActiveSelf, tab.SeasonPassPlusButton.ActiveSelf));
        seasons.AddRewardStars(1);
        Assert.Equal((true, false), (tab.SeasonPassButton.ActiveSelf, tab.SeasonPassPlusButton.ActiveSelf));
        Assert.False(Front.Open<ArcadeSeasonPassPurchasePopup>().SeasonPassPlusBox.ActiveSelf);
    }

    [Fact]
    public void ARefusedSaveLoadsTheNewerRecord()
    {
        Front.Start();
        // A second holder of the same record plays the part of another device, with 7 as the mark
        // by which its data are known.
        var elsewhere = new HeldRecord<FeaturedStoreController.SaveData>();
        elsewhere.Load(FeaturedStoreController.kDefaultSaveDataName);
        elsewhere.Data.RefreshBoughtCount = 7;
        elsewhere.Save(reload: () => { });
        // Without these two subscriptions the controller does not hear that the records were
        // replaced, so it still holds the old data when it comes to save.
        DataObjectManager.OnDataObjectsReloaded.Remove(Featured);
        SeasonPassController.Instance!.OnSeasonChange.Remove(Featured);
        Composition.Platform.Cloud.Steering.OfferSave(deviceName: null, records: []);
        CloudServices.AcceptDownloadedCloudSaveData();
        Front.Settle(0.1f);

        // False says that nothing was written. The same call must have fetched the newer data, as
        // the 7 shows.
        Assert.False(Featured.Save());
        Assert.Equal(7, Featured.Data.RefreshBoughtCount);
    }

    static int LevelOf(int playerId) => Collection.GetCollectionPlayerFromID(playerId)!.ArcadeAttributes.Level;

    static StoreFeatured OpenTab(int priceMode = PaysInPucks, string? dataFolder = null)
    {
        Front.Start(dataFolder: dataFolder);
        // Set between the start, which creates the controller, and the opening of the store, so
        // the tab comes up with this way of paying.
        Featured.Data.ShowFeaturedPlayerIAP = priceMode;
        Pucks.AwardCurrency(1000, applyMultiplier: false);
        EconomyController.Instance!.GetCashCurrency()!.AwardCurrency(5000, applyMultiplier: false);
        Front.Find<ArcadeHUB>().StoreButtonPressed();
        Front.Settle();
        return Front.Find<StoreFeatured>();
    }
}

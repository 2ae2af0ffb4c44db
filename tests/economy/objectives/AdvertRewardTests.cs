using Blueline.Platform;
using Blueline.Tools;
using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Device;

namespace Blueline.Tests;

public sealed class AdvertRewardTests
{
    static FreeRewardsController Free => FreeRewardsController.Instance!;
    static Steering Steering => Composition.Platform.Machine.Steering;
    static PackOpening Opening => Front.Find<PackOpening>();

    /// <summary>Of the club's currencies, cash and pucks together.</summary>
    static long Wealth => Enum.GetValues<CurrencyCard.CurrencyType>()
        .Sum(type => CurrencyCard.CurrencyOf(type, EconomyController.Instance!)!.Balance);

    static void Watch(Action press, bool toTheEnd = true)
    {
        Front.Settle(1.5f);
        press();
        Front.Settle(1);
        if (!toTheEnd) Hands.Tap(Key.Escape);
        Front.Settle(AdvertSpot.Seconds);
    }

    static void Enter() => Hands.Tap(Key.Enter);

    /// <summary>Saves of a player to whom the day's rewards are offered before his first match.</summary>
    static TemporaryFolder EarlyRewards()
    {
        var saves = new TemporaryFolder();
        File.WriteAllText(Path.Combine(saves.Path, "tuning.json"), """{ "minMatchesForSpecialDaily": 0 }""");
        return saves;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheRewardsOfTheDayAreOfferedOnceFromTheSecondDayAndPaidForAWholeAdvert(bool toTheEnd)
    {
        using var saves = EarlyRewards();
        Front.Start(dataFolder: saves.Path);
        var daily = FrontEndScripts.Manager<DailyRewardsController>();
        daily.Data.DaysLastSeen = 0;
        daily.Data.Rewards = [new() { Amount = 100 }, new() { Amount = 20 }];
        Front.Settle(2);
        Assert.Null(Front.PopupName);

        Steering.MoveClock(TimeSpan.FromDays(1));
        long before = Wealth;
        Watch(Enter, toTheEnd);
        Front.Settle(4);
        Assert.Equal(toTheEnd ? MenuNames.RewardSelect : "DailyRewards", Front.PopupName ?? Front.MenuName);

        Front.Start(dataFolder: saves.Path);
        Front.Settle(2);
        Assert.Null(Front.PopupName);
        Assert.Equal(before + (toTheEnd ? 120 : 0), Wealth);
    }

    [Fact]
    public void WhoeverClosesTheGameAsTheAdvertEndsHasTheRewardsOfTheDay()
    {
        using var saves = EarlyRewards();
        Front.Start(dataFolder: saves.Path);
        var daily = FrontEndScripts.Manager<DailyRewardsController>();
        daily.Data.DaysLastSeen = 0;
        daily.Data.Rewards = [new() { Amount = 100 }, new() { Amount = 20 }];
        Steering.MoveClock(TimeSpan.FromDays(1));
        long before = Wealth;
        Front.Settle(1.5f);
        Enter();
        Play.Until(() => Front.MenuName == MenuNames.RewardSelect, within: AdvertSpot.Seconds + 5);

        Front.Start(dataFolder: saves.Path);
        Assert.Equal(before + 120, Wealth);
    }

    [Theory]
    [InlineData(MenuNames.Hub, "DailyRewards")]
    [InlineData(MenuNames.FranchiseHub, "DailySpecialPack")]
    public void AnOfferThatIsTakenAfterMidnightLeavesTheNewDayItsOwn(string hub, string popup)
    {
        using var saves = EarlyRewards();
        Front.Start(RewardScripts.ExpectOffers, dataFolder: saves.Path);
        Steering.StopClock();
        Steering.MoveClock(TimeSpan.FromSeconds(Clock.SecondsPerDay - 1 - Timing.SecondsSince2001Epoch % Clock.SecondsPerDay));
        if (hub != MenuNames.Hub) Front.Open(hub);
        Play.Until(() => Front.PopupName == popup, within: 10);
        Assert.False(IsDue());

        Steering.MoveClock(TimeSpan.FromSeconds(2));
        Watch(Enter);
        Assert.NotEqual(popup, Front.PopupName);
        Assert.True(IsDue());

        bool IsDue() => hub == MenuNames.Hub
            ? FrontEndScripts.Manager<DailyRewardsController>().CheckForShow() is not null
            : Front.Find<DailySpecialPackPopup>().DailySpecialPackReadyToUnlockViaAd;
    }

    [Fact]
    public void TheStoresDailyPackIsBackWhenItSaidSoEvenIfItWasTakenSoonAfterMidnight()
    {
        Front.Start();
        Steering.StopClock();
        Steering.MoveClock(TimeSpan.FromSeconds(Clock.SecondsPerDay + 1 - Timing.SecondsSince2001Epoch % Clock.SecondsPerDay));
        Front.Open("DailyBonusReady");
        Watch(Enter);
        Assert.False(StorePlayers.DailyBonusReadyToUnlockViaAd);

        float wait = AdvertisementController.Instance!.SecondsUntilAdCanBeShown(DailyBonusReadyPopup.PlacementName);
        Steering.MoveClock(TimeSpan.FromSeconds(wait + 1));
        Assert.True(StorePlayers.DailyBonusReadyToUnlockViaAd);
    }

    [Fact]
    public void ANewcomersRewardsOfTheDayAreNeverTokensForTheGoalie()
    {
        var tokens = Enumerable.Range(1, 4).SelectMany(seed =>
        {
            Front.Start(seed: seed);
            return FrontEndScripts.Manager<DailyRewardsController>().Data.Rewards
                .Where(reward => reward.AdjustedRewardType == GameMode.Reward.RewardTypes.Character).ToList();
        }).ToList();
        Assert.NotEmpty(tokens);
        Assert.DoesNotContain(tokens, reward => reward.PlayerId == PlayerCollectionController.GoalieID);
    }

    [Fact]
    public void ARefusedSaveLoadsTheNewerRecordOnce()
    {
        Front.Start();
        var daily = FrontEndScripts.Manager<DailyRewardsController>();
        var elsewhere = new HeldRecord<DailyRewardsController.SaveData>();
        elsewhere.Load(DailyRewardsController.kDefaultSaveDataName);
        elsewhere.Data.DaysLastSeen = 77;
        elsewhere.Save(reload: () => { });
        DataObjectManager.OnDataObjectsReloaded.Remove(daily);
        Composition.Platform.Cloud.Steering.OfferSave(deviceName: null, records: []);
        CloudServices.AcceptDownloadedCloudSaveData();
        Front.Settle(0.1f);
        Assert.Equal((false, 77), (daily.Save(), daily.Data.DaysLastSeen));
    }

    [Fact]
    public void WithoutAnAdvertTheDayIsNotUsedUp()
    {
        using var saves = EarlyRewards();
        Play.NewWorld(dataFolder: saves.Path);
        var network = World.Find<LocalAdNetwork>()!;
        network.LoadError = AdProviderAdMob.kErrorReasonNoFill;
        FrontEndScripts.Start(condition => Play.Until(condition, within: 10), RewardScripts.ExpectOffers);
        Front.Settle(3);
        Assert.Null(Front.PopupName);
        network.LoadError = null;
        Play.Until(() => Front.PopupName == "DailyRewards", within: 10);
    }

    [Fact]
    public void FreeRewardsAreTakenInTurnKeptOverARestartAndComeBackWithTheirCurrency()
    {
        using var saves = new TemporaryFolder();
        Front.Start(dataFolder: saves.Path);
        var rows = Front.Open<FreeRewardsPopup>().Owner.AllBelow<FreeRewardRow>();
        long before = Wealth;
        Watch(rows[0].OnWatchVideoPressed, toTheEnd: false);
        Assert.Equal((before, true), (Wealth, Free.HasAllRewardsAvailable));

        foreach (var row in rows)
        {
            Front.Settle(3);
            Assert.Equal([row], rows.Where(each => each.WatchVideo.ActiveSelf));
            Assert.Equal(before, Wealth);
            before += row.Configuration.Payment?.Amount ?? 0;
            Watch(row.OnWatchVideoPressed);
        }
        Assert.True(Opening.Owner.ActiveSelf);

        Front.Start(dataFolder: saves.Path);
        Assert.False(Free.HasRewardsAvailable);
        Steering.MoveClock(FreeRewardsController.RowsCurrency.NextRegenerateTime + TimeSpan.FromSeconds(1));
        Front.Settle();
        Assert.True(Free.HasAllRewardsAvailable);
    }

    [Fact]
    public void TheQuickRewardPaysWhatItShowedAndWaitsAndIsNotOfferedOffline()
    {
        Front.Start();
        var widget = Front.Open<FreeRewardsPopup>().FreeRewardShortTerm;
        var shown = widget.Configuration.Payment!;
        long before = shown.Currency!.Balance;
        Watch(widget.OnWatchVideoPressed);
        Assert.Equal((before + shown.Amount, true), (shown.Currency.Balance, Free.HasAllRewardsAvailable));
        Assert.True(widget.AvailableIn.ActiveSelf);

        Steering.Offline = true;
        Steering.MoveClock(TimeSpan.FromHours(3));
        Front.Settle(2);
        Assert.True(widget.NoAdsAvailable.ActiveSelf);
    }

    [Fact]
    public void WhoeverLeavesAnOfferAfterHisConsentIsSparedItsAdvert()
    {
        Front.Start(newcomer: true);
        Front.Open<FreeRewardsPopup>().FreeRewardShortTerm.OnWatchVideoPressed();
        Front.Settle();
        Hands.Click("Yes");
        Hands.Tap(Key.Escape);
        Front.Settle(3);
        Assert.Equal((false, null), (AdvertisementController.Instance!.IsAdShowing, Front.PopupName));
    }

    [Theory]
    [InlineData("DailySpecialPack", true)]
    [InlineData("DailySpecialPack", false)]
    [InlineData("DailyBonusReady", true)]
    [InlineData("DailyBonusReady", false)]
    public void APackOfTheDayOpensOnlyAfterAWholeAdvert(string popup, bool toTheEnd)
    {
        Front.Start();
        Front.Open(popup);
        Watch(Enter, toTheEnd);
        Assert.Equal((toTheEnd, null), (Opening.Owner.ActiveSelf, Front.PopupName));
        Assert.False(popup == "DailyBonusReady"
            ? DailyBonusReadyPopup.IsDue
            : Front.Find<DailySpecialPackPopup>().DailySpecialPackReadyToUnlockViaAd);
    }
}

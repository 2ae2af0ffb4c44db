using Blueline.Platform;
using Blueline.Tools;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;
using static ZazovaZido.SeasonProgressSaveData;

namespace Blueline.Tests;

public sealed class SeasonTests
{
    static SeasonPassController Seasons => SeasonPassController.Instance!;
    static SeasonPassEntry Season => Seasons.CurrentSeasonPassEntry!;
    static SeasonProgressSaveData Progress => Seasons.CurrentSeasonProgressData!;
    static Steering Steering => Composition.Platform.Machine.Steering;
    static Currency Pucks => EconomyController.Instance!.GetPucksCurrency()!;
    static Currency Cash => EconomyController.Instance!.GetCashCurrency()!;

    static void Start() => Front.Start(() => SeasonScripts.MoveTo("NorthernLights"));

    /// <summary>On the screen, where the hub doesn't collect for the player.</summary>
    static ArcadeSeasonProgress OpenWith(int stars)
    {
        Start();
        Front.Find<ArcadeSeasonProgress>().ForceShowRewards = true;
        var screen = Front.Open<ArcadeSeasonProgress>();
        Seasons.AddRewardStars(stars);
        return screen;
    }

    static long BasicCashUpTo(int stars) => CashUpTo(stars, SeasonTracks.Of(Season).Basic);

    static long CashUpTo(int stars, SeasonReward?[] track) => track
        .Where(reward => reward!.RewardStars <= stars && reward.Exchange.Type == SeasonRewardExchange.RewardTypes.Cash)
        .Sum(reward => reward!.RewardAmount);

    /// <summary>The tokens that an ended season pays, and the new day, have popups of their own.</summary>
    static int CountEndedSeasonsUntilTheNextIsGreeted()
    {
        int count = 0;
        for (int press = 0; press < 20 && Front.PopupName != "SeasonStart"; press++)
        {
            if (Front.PopupName == "SeasonComplete") count++;
            if (Front.PopupName is not null || Front.Find<CurrencyReceivedPopup>().ActiveAndEnabled) Hands.Tap(Key.Escape);
            Front.Settle(3.2f);
        }
        Assert.Equal("SeasonStart", Front.PopupName);
        return count;
    }

    /// <summary>The controller misses the call to reload, so its next save is refused and has it load this one.</summary>
    static void StoreANewerRecord()
    {
        var other = new HeldRecord<SeasonPassSaveData>();
        other.Load(SeasonPassController.kDefaultSaveDataName);
        other.Data.Collection["Elsewhere"] = new();
        Assert.True(other.Save(reload: () => { }));

        DataObjectManager.OnDataObjectsReloaded.Remove(Seasons);
        var users = Composition.Platform.Machine.Users;
        foreach (var user in (User[])[users.Add("Guest"), users.Current])
        {
            Composition.Platform.Cloud.Steering.SwitchTo(user);
            Front.Settle(0.1f);
        }
    }

    static void Tap(Key key)
    {
        Hands.Tap(key);
        Front.Settle(1.2f);
    }

    [Theory]
    [InlineData("SeasonPass", 0, false)]
    [InlineData("SeasonPassPlus", 25, false)]
    [InlineData("SeasonPassPlus", 25, true)]
    public void ABoughtPassOpensTheEliteTrackInTheNextFrameWithOneRefill(string pass, int stars, bool recordIsReplaced)
    {
        OpenWith(stars: 0);
        var energy = EnergyController.Instance!;
        int before = energy.CurrentBalance;
        if (recordIsReplaced) StoreANewerRecord();
        Pucks.AwardCurrency(1000, applyMultiplier: false);
        Assert.True(EconomyController.Instance!.BuyItem(pass));
        World.Current.Step();
        Assert.True(Progress.EliteTrackUnlocked && energy.IsExpanded);

        Front.Settle();
        Seasons.Load();
        Assert.Equal((true, stars, before + 9),
            (Progress.EliteTrackUnlocked, (int)Progress.RewardStarsEarned, energy.CurrentBalance));
        Assert.Equal(recordIsReplaced, Seasons.Data["Elsewhere"] is not null);
    }

    [Fact]
    public void ThePassIsRefusedToAPoorPlayerAndThenBoughtAndPaysWhatItOpens()
    {
        var screen = OpenWith(stars: 1);
        screen.Columns[0].EliteRewardCard!.Owner.Get<Button>()!.Click();
        Front.Settle();
        screen.SeasonPassPopup.BuyElitePass();
        Front.Settle();
        Assert.Same(Front.Find<CannotAffordPurchasePopup>().Owner, Front.Navigation.ShownPopup);
        Tap(Key.Escape);

        Pucks.AwardCurrency(Seasons.SeasonPassVItemInfo.PurchaseCurrency.Amount - Pucks.Balance, applyMultiplier: false);
        screen.OnSeasonPassButtonClick();
        Front.Settle();
        screen.SeasonPassPopup.SeasonPassText.Owner.Above<Button>()!.Click();
        Front.Settle();
        Hands.Tap(Key.Right, Key.Enter);
        Front.Settle();
        Assert.Equal(("SeasonPassReceived", 0), (Front.PopupName, Pucks.Balance));
        Tap(Key.Enter);
        var collection = PlayerCollectionController.Instance!;
        Assert.Equal("Yeti", collection.GetCollectionPlayerFromID(collection.GetLatestUnlockedPlayerID())!.UniqueName);
        Assert.False(screen.BuyElitePassButtonBox.ActiveSelf);
    }

    [Fact]
    public void BoughtStarsSurviveAReplacedRecordAndPayTheirLevels()
    {
        var screen = OpenWith(stars: 0);
        Pucks.AwardCurrency(100, applyMultiplier: false);
        screen.OnBonusLevelsButtonClick();
        Front.Settle();
        Tap(Key.Enter);
        StoreANewerRecord();
        Hands.Tap(Key.Right, Key.Enter);
        Assert.Equal((5, 0L), ((int)Progress.RewardStarsEarned, Seasons.SeasonLevelBonusCurrency.Balance));
        Assert.Equal([1, 3, 5], Progress.ClaimedBasicRewardLevels);
    }

    [Fact]
    public void ACardPaysItsLevelByMouseOrKeysAndCollectAllTheRestAndNothingIsPaidTwice()
    {
        var screen = OpenWith(stars: 32);
        long cash = Cash.Balance;
        Assert.Equal(9.4f / 35, screen.LevelBarFill.AnchorMax.X, precision: 4);
        Front.Settle(1.2f);
        Hands.Click(screen.Columns[3].BasicRewardCard!.Owner.Rect.ScreenCenter);
        Front.Settle(2.5f);
        Hands.Tap(Key.Right, Key.Enter);
        screen.Columns[10].BasicRewardCard!.Owner.Get<Button>()!.Click();
        Assert.Equal([8, 11], Progress.ClaimedBasicRewardLevels);

        screen.OnRewardAllUnclaimedButtonClick();
        screen.OnRewardAllUnclaimedButtonClick();
        Seasons.Load();
        Assert.Null(Seasons.ClaimCurrentSeasonUnclaimedRewards());
        Assert.Equal(cash + BasicCashUpTo(32), Cash.Balance);
        Assert.False(screen.CollectRewardsButton.Interactable);
        Assert.Equal(RewardState.Locked, screen.Columns[0].EliteRewardCard!.RewardState);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AClaimThatIsNotStoredPaysNothingAndCanBeMadeAgain(bool recordIsReplaced)
    {
        OpenWith(stars: 60);
        long cash = Cash.Balance;
        if (recordIsReplaced) StoreANewerRecord();
        else Steering.FailNext(Steered.Write);
        Assert.Null(Seasons.ClaimCurrentSeasonUnclaimedRewards());
        Assert.Equal(cash, Cash.Balance);
        Assert.NotNull(Seasons.ClaimCurrentSeasonUnclaimedRewards());
        Assert.Equal(cash + BasicCashUpTo(60), Cash.Balance);
    }

    [Fact]
    public void AnEmptyLevelHasItsColumnAndOneThatCannotBePaidStaysUnclaimedWithoutRewritingTheRecord()
    {
        const int Nobody = 999;
        Front.Start(() =>
        {
            var season = ArcadeContent.Seasons.SeasonPasses.First(entry => entry.SeasonPass.Name == "HighTide").SeasonPass;
            season.BasicTrack = new()
            {
                NormalValue = 0, MilestoneSkins = [new(1, Nobody, PlayerCollectionController.SkinType.Gold)],
            };
            SeasonScripts.MoveTo("HighTide");
            Seasons.AddRewardStars(3);
        });
        int saves = 0;
        Seasons.OnDataChange.Add(this, () => saves++);
        Front.Settle(2.5f);
        var screen = Front.Open<ArcadeSeasonProgress>();
        screen.OnRewardAllUnclaimedButtonClick();

        Assert.Equal(("1", null), (screen.Columns[0].LevelNumber.Value, screen.Columns[0].BasicReward));
        Assert.Equal((1, 0), (Seasons.GetNumberOfCurrentSeasonUnclaimedRewards(), saves));
        Assert.False(screen.CurrencyReceivedPopup.Owner.ActiveSelf);
    }

    [Fact]
    public void ASeasonThatEndsChangesOncePaysWhatWasLeftAndThenGreetsTheNext()
    {
        OpenWith(stars: 40);
        var ended = Season;
        long due = Cash.Balance + BasicCashUpTo(40);
        List<(SeasonPassEntry?, SeasonPassEntry?)> changes = [];
        Seasons.OnSeasonChange.Add(this, (previous, current) => changes.Add((previous, current)));
        Steering.MoveClock(ended.TimeUntilEnd);
        Front.Settle(2);
        Assert.Equal([(ended, Season)], changes);

        Assert.Equal(1, CountEndedSeasonsUntilTheNextIsGreeted());
        Assert.Equal((due, null, null), (Cash.Balance, Seasons.Data[ended], Seasons.Data.PreviousSeasonID));
        Tap(Key.Enter);
        Assert.True(Front.Find<ArcadeSeasonProgress>().ProgressMenuContainer.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SeasonsThatEndBeforeThePlayerIsPaidAllPayHimInTheEndEvenIfHeQuitsAmongThem(bool hasPass)
    {
        using var saves = new TemporaryFolder();
        Front.Start(dataFolder: saves.Path);
        Front.Open(MenuNames.SeasonProgress);
        long due = Cash.Balance;
        for (int season = 0; season < 4; season++)
        {
            Progress.EliteTrackUnlocked = hasPass;
            Seasons.AddRewardStars(40);
            due += CashUpTo(40, SeasonTracks.Of(Season).Basic);
            if (hasPass) due += CashUpTo(40, SeasonTracks.Of(Season).Elite);
            Steering.MoveClock(Season.TimeUntilEnd);
            World.Current.Step();
        }

        // Earlier versions forgot all but the last, and that too once it was told.
        Seasons.Data.PreviousSeasonID = null;
        Assert.True(Seasons.Save());

        Front.Start(dataFolder: saves.Path);
        Play.Until(() => Front.PopupName == "SeasonComplete", within: 10);
        Front.Find<ArcadeSeasonCompletePopup>().OnCollectRewardsButtonClick();
        Front.Start(dataFolder: saves.Path);
        Assert.Equal(3, CountEndedSeasonsUntilTheNextIsGreeted());
        Assert.Equal((due, Season.SafeID), (Cash.Balance, Seasons.Data.Collection.Keys.Single()));
    }

    [Theory]
    [InlineData("nothing", 8, 14), InlineData("stars", 1, 2)]
    [InlineData("theme", 8, 14), InlineData("theme after the end", 8, 14)]
    public void AnUpdateOfTheCalendarLeavesThePlayerHisStarsHisPassAndAsManyPaidLevels(string change, params int[] paid)
    {
        OpenWith(stars: 18);
        var season = Season;
        Progress.EliteTrackUnlocked = true;
        Assert.NotNull(Seasons.Claim(season, [new(true, 3), new(false, 3), new(true, 5), new(false, 5)]));
        bool hasEnded = change == "theme after the end";
        if (hasEnded) Steering.MoveClock(season.TimeUntilEnd);
        World.Current.Step();
        if (change == "stars") season.SeasonPass.RewardLevelProgression = Curve.Linear((1, 1), (2, 2), (36, 172));
        else if (change != "nothing")
        {
            season.SeasonPass = Seasons.SeasonCollection!.SeasonPasses[1].SeasonPass;
            season.ID = season.ID!.Replace("NorthernLights", season.SeasonPass.Name);
        }
        Seasons.Load();

        var progress = Seasons.Data[season]!;
        Assert.Equal((18, true), (progress.RewardStarsEarned, progress.EliteTrackUnlocked));
        Assert.Equal([.. paid, .. paid],
            progress.ClaimedBasicRewardLevels.Concat(progress.ClaimedEliteRewardLevels).Select(stars => (int)stars));
        Assert.Equal(season.SafeID, hasEnded ? Seasons.Data.PreviousSeasonID : Seasons.Data.CurrentSeasonID);
        int tokens = SeasonPassSaveData.GetSeasonRewardTrackMilestoneCharacterTokenCount(season.SeasonPass.EliteTrack, 0);
        Assert.Equal(tokens, progress.EliteMilestoneCharacterTokenCount![0]);
    }

    [Fact]
    public void AMatchEarnsItsStarsForTheSeasonInWhichItBegan()
    {
        Front.Start(ObjectiveScripts.Renew);
        var ended = Season;
        var objective = ObjectiveManager.Instance!.Data.Daily[0];
        (objective.TargetType, objective.Target) = (Objective.ObjectiveType.PlayMatches, 1);
        var match = Front.PlayLadder().UntilState(StatePaths.InPlay);
        Steering.MoveClock(ended.TimeUntilEnd);
        match.For(1);
        match.HumanTeam!.score = 9;
        Front.ShowResult(match);
        Assert.NotEqual(ended, Season);
        Assert.Equal((true, 0), (Seasons.Data[ended]!.RewardStarsEarned > 0, (int)Progress.RewardStarsEarned));

        match.For(1);
        Assert.Equal(ended.SafeID, Seasons.Data.PreviousSeasonID);
    }

    [Fact]
    public void AnEndedSeasonKeepsItsRewardsWhenTheirClaimCannotBeWritten()
    {
        OpenWith(stars: 40);
        var ended = Season;
        long due = Cash.Balance + BasicCashUpTo(40);
        var popup = Front.Find<ArcadeSeasonCompletePopup>();
        Steering.MoveClock(ended.TimeUntilEnd);
        Play.Until(() => Front.PopupName == "SeasonComplete", within: 10);
        Front.Settle();

        Steering.FailNext(Steered.Write);
        popup.OnCollectRewardsButtonClick();
        Assert.NotNull(Seasons.Data[ended]);
        Front.Settle(3);
        Assert.Equal("SeasonComplete", Front.PopupName);
        popup.OnCollectRewardsButtonClick();
        Assert.Equal((due, null), (Cash.Balance, Seasons.Data[ended]));
    }

    [Fact]
    public void AFullDayPlaysThroughTheHubInOrderWithNothingLostOrRepeated()
    {
        using var saves = new TemporaryFolder();
        Front.Start(dataFolder: saves.Path, prepare: () =>
        {
            while (UserStatsAccessor.MatchesCompleted < 5) UserStatsAccessor.MatchCompleted(won: true);
            CollectionScripts.WinFirstMatch();
            CollectionScripts.FillTokens("Yeti");
            ObjectiveScripts.Renew();
            ObjectiveScripts.Meet(ObjectiveManager.Instance!.Data.Daily[0]);
            ObjectiveScripts.Meet(ObjectiveManager.Instance.Data.LongTerm[0]);
            RewardScripts.ExpectOffers();
            PlayerCollectionController.Instance!.ActiveGameMode!.Data.TierChange = true;
            UserStatsAccessor.CurrentSeasonID = "An earlier one";
        });
        string[] expected =
        [
            MenuNames.RewardSelect, "CharacterReady", "ObjectiveComplete", "ArcadeTierChangePopup", "SeasonStart", "DailyRewards",
        ];
        Assert.Equal(expected, PlayThrough());

        // What could wait comes after the next start, or the next match. The daily reward's tokens may be enough for a character.
        Front.Start(newcomer: true, dataFolder: saves.Path);
        Assert.Equal(["LongTermObjectiveComplete"], PlayThrough().Where(popup => popup != "CharacterReady"));

        static List<string> PlayThrough()
        {
            List<string> seen = [];
            for (int second = 0; second < 40; second++)
            {
                string? shown = Front.PopupName ?? (Front.MenuName == MenuNames.Hub ? null : Front.MenuName);
                if (shown is not null && shown != seen.LastOrDefault()) seen.Add(shown);
                if (shown is not null) Hands.Tap(Front.PopupName is null ? Key.Enter : Key.Escape);
                Front.Settle(1);
            }
            return seen;
        }
    }

    [Theory]
    [InlineData(false, "SeasonPassPurchase")]
    [InlineData(true, null)]
    public void TheHubOffersThePassOnceAndNotToItsOwner(bool owned, string? popup)
    {
        Front.Start(() =>
        {
            Progress.EliteTrackUnlocked = owned;
            UserStatsAccessor.SeasonPurchasePlayCounter = 0;
        });
        Front.Settle(1.5f);
        Assert.Equal(popup, Front.PopupName);
        if (popup is not null) Tap(Key.Enter);
        Front.Settle(1.5f);
        Assert.Null(Front.PopupName);
    }

    [Fact]
    public void AClockBeyondTheCalendarClosesTheScreenAndItsButton()
    {
        OpenWith(stars: 0).OnSeasonPassButtonClick();
        for (int decade = 0; decade < 10; decade++) Steering.MoveClock(TimeSpan.FromDays(3650));
        Front.Settle(2);
        Assert.Equal((MenuNames.Hub, "SeasonComplete"), (Front.MenuName, Front.PopupName));
        Assert.False(Front.Find<ArcadeSeasonButton>().SeasonButton.Interactable);
    }

    [Fact]
    public void ARecordFromADeviceThatIsAheadNeverHasTheRunningSeasonWoundUp()
    {
        OpenWith(stars: 2);
        Seasons.Data.PreviousSeasonID = Season.SafeID;
        Seasons.Data.CurrentSeasonID = null;
        Front.Settle(2);
        Assert.Equal((2, null), ((int)Progress.RewardStarsEarned, Seasons.Data.PreviousSeasonID));
    }

    [Fact]
    public void WithObjectivesToDoTheScreenOpensOnThemAndRenewsThemWithTheDay()
    {
        Front.Start(ObjectiveScripts.HalfADay);
        Front.Settle(1.2f);
        var screen = Front.Open<ArcadeSeasonProgress>();
        Assert.True(screen.ObjectivesMenuContainer.ActiveInHierarchy);
        Assert.Equal(["InProgress", "InProgress", "InProgress", "Unstarted", "Collected"], Statuses());
        Assert.Contains("1 more", Rows()[3].LockedText.Value);

        Steering.MoveClock(TimeSpan.FromDays(1));
        Front.Settle(2);
        Assert.Equal(["InProgress", "InProgress", "InProgress", "Unstarted", "Unstarted"], Statuses());
        Assert.Contains("2 more", Rows()[4].LockedText.Value);

        List<SeasonPassObjectiveEntry> Rows() => screen.ObjectivesContainer.AllBelow<SeasonPassObjectiveEntry>();
        IEnumerable<string> Statuses() => Rows().Select(row => $"{row.GetObjective()!.Status}");
    }

    [Fact]
    public void TheFeaturedCharactersTakeTurnsAtEveryVisit()
    {
        Start();
        var theme = Front.Find<ArcadeSeasonProgress>().Owner.Get<ArcadeSeasonTheme>()!;
        theme.DurationBetweenCycle = 1;
        for (int visit = 0; visit < 2; visit++)
        {
            Front.Open(MenuNames.SeasonProgress);
            Assert.Equal("Yeti", Standing());
            Front.Settle(2.2f);
            Assert.Equal("Knight", Standing());
            Tap(Key.Escape);
        }

        string Standing() => theme.PlayerContainer!.AllBelow<MenuPlayer>().Single().playerData!.UniqueName;
    }

    [Fact]
    public void TheConfigurationIsFetchedOnceTheServerCanBeReachedAndNotAgainBeforeItsTime()
    {
        int replies = 0;
        Play.NewWorld();
        Log.OnWritten.Add(this, line => replies += line.Text == "Got Season pass config!" ? 1 : 0);
        Steering.Offline = true;
        var manager = new SeasonPassManager();
        World.Spawn(Building.New("Manager", manager));
        Pass(seconds: 2);
        Assert.Equal(0, replies);
        Steering.Offline = false;
        Pass(seconds: 30);
        Assert.Equal(1, replies);

        manager.MinimumMinutesBetweenConfigFetches = 1;
        Pass(seconds: 40);
        Assert.Equal(2, replies);

        // A call that fails is made again after two minutes.
        Steering.FailNext(Steered.Call);
        Pass(seconds: 120);
        Assert.Equal(2, replies);
        Pass(seconds: 60);
        Assert.Equal(3, replies);

        static void Pass(int seconds)
        {
            for (int frame = 0; frame < seconds * 60; frame++) World.Current.Step();
        }
    }
}

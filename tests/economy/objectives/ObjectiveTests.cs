using Blueline.Tools;
using static ZazovaZido.Objective;
using static ZazovaZido.Objective.ObjectiveStatus;

namespace Blueline.Tests;

public sealed class ObjectiveTests
{
    static ObjectiveManager Objectives => ObjectiveManager.Instance!;
    static ObjectiveList Daily => Objectives.Data.Daily;
    static SeasonPassController Seasons => SeasonPassController.Instance!;
    static int Stars => Seasons.CurrentSeasonProgressData!.RewardStarsEarned;

    static Objective Of(ObjectiveType type, int target = 99, ObjectiveSubType subType = ObjectiveSubType.None)
    {
        var objective = new Objective(type, subType, Seasons) { Target = target };
        objective.SetManager(Objectives);
        return objective;
    }

    static Objective With(ObjectiveType type, int playerId)
    {
        var objective = Of(type, subType: ObjectiveSubType.WithCharacter);
        objective.PlayerId = playerId;
        return objective;
    }

    static Objective In(string mode)
    {
        var objective = Of(ObjectiveType.WinMatches, subType: ObjectiveSubType.InGameMode);
        objective.GameModeDefinition = mode;
        return objective;
    }

    static void Today(params Objective[] objectives)
    {
        Daily.Clear();
        Daily.AddRange(objectives);
    }

    static void Pass(TimeSpan time)
    {
        Composition.Platform.Machine.Steering.MoveClock(time);
        Front.Settle(2);
    }

    static void Score(Match match, Player scorer, PuckShot.ShotTypes type)
    {
        var period = match.MatchStats.AllPeriodsOf(scorer.team).First();
        period.GoalStats.Add(new(OwnGoal: false, InOffPost: false, Vector3.Zero, period.ShotStats.Count, default));
        period.ShotStats.Add(new() { ScoringPlayer = scorer, ShotType = type });
        scorer.team.score++;
    }

    static string[] RowsOf(SceneObject screen) => [.. screen.AllBelow<SeasonPassObjectiveEntry>()
        .Select(row => $"{row.GetObjective()!.TargetType} {row.ProgressText!.Value}")];

    [Fact]
    public void AnObjectiveForALadderNamesTheOneThatIsClimbedAndNeverOneThatIsWonWhileAnotherIsOpen()
    {
        Front.Start();
        var first = LadderScripts.Enter("PondCup");
        var second = LadderScripts.Controller.GetGameMode("ClashOfAges");
        Assert.Equal("PondCup", AskedForLadder());
        second.Data.Locked = false;
        Assert.Equal("PondCup", AskedForLadder());
        first.Data.Tier = first.GetHighestTier();
        Assert.Equal("ClashOfAges", AskedForLadder());

        static string? AskedForLadder()
        {
            var controller = World.Find<ObjectiveController>()!;
            controller.AssignAllDailyGoals = true;
            Daily.Clear();
            controller.GenerateDailyObjectives();
            return Assert.Single(Daily.Where(objective => objective.SubType == ObjectiveSubType.InGameMode)
                .Select(objective => objective.GameModeDefinition).Distinct());
        }
    }

    /// <summary>Whoever adds a type hears here what he has forgotten.</summary>
    [Fact]
    public void EveryTypeHasWordsIsFollowedInPlayAndIsCountedAfterwards()
    {
        var types = Enum.GetValues<ObjectiveType>().Except([ObjectiveType.DailyListComplete]);
        Front.Start(() => Today([.. types.Select(type => Of(type))]));
        var match = Front.PlayLadder().UntilState(StatePaths.InPlay);
        Objectives.OnMatchEnded(match);
        Assert.DoesNotContain("", Daily.Select(Objectives.Describe));
    }

    [Fact]
    public void AMatchCountsTowardsEveryKindAndOnlyWhatMeetsTheCondition()
    {
        Front.Start();
        var match = Front.PlayLadder().UntilState(StatePaths.InPlay);
        Player[] skaters = [.. match.HumanTeam!.players.Where(player => !player.IsGoalieOrExtra)];
        var (hero, mate) = (skaters[0], skaters[1]);
        Score(match, hero, PuckShot.ShotTypes.Wrist);
        Score(match, hero, PuckShot.ShotTypes.Special);
        Score(match, mate, PuckShot.ShotTypes.Slap);
        Score(match, mate, PuckShot.ShotTypes.Charged);
        match.MatchStats.AllPeriodsOf(match.HumanTeam).Last().PlayerStats.AddRange(
            new(hero) { SpecialAbilityUsedCount = 5, BodyCheckCount = 6, KnockDownCount = 7, GlassSmashedCount = 9 },
            new(mate) { BodyCheckCount = 10, PokeCheckSuccessfulCount = 8 });

        List<(Objective Objective, int Count)> cases =
        [
            (Of(ObjectiveType.PlayMatches), 1), (Of(ObjectiveType.WinMatches), 1), (Of(ObjectiveType.ScoreGoals), 4),
            (Of(ObjectiveType.PowerShotGoals), 1), (Of(ObjectiveType.RegularShotGoals), 2), (Of(ObjectiveType.UseAbility), 5),
            (Of(ObjectiveType.BodyCheck), 16), (Of(ObjectiveType.KnockDown), 7), (Of(ObjectiveType.PokeCheckSuccess), 8),
            (Of(ObjectiveType.SmashTheRink), 9), (Of(ObjectiveType.DailyListComplete), 0),
            (With(ObjectiveType.ScoreGoals, hero.playerData.PlayerId), 2),
            (With(ObjectiveType.BodyCheck, mate.playerData.PlayerId), 10),
            (With(ObjectiveType.PlayMatches, CollectionContent.Character("Yeti").PlayerId), 0),
            (In("PondCup"), 1),
            (In("WorldTour"), 0),
        ];
        var waiting = Of(ObjectiveType.PlayMatches);
        waiting.Status = Unstarted;
        cases.Add((waiting, 0));
        Today([.. cases.Select(each => each.Objective)]);

        Objectives.Data.TrackingActive = false;
        Objectives.OnMatchEnded(match);
        Objectives.Data.TrackingActive = true;
        Objectives.OnMatchEnded(match);
        Assert.Equal(cases.Select(each => each.Count), Daily.Select(objective => objective.Progress));
    }

    [Fact]
    public void AnAwayMatchOfTheLeagueCountsForTheUsersOwnSkatersAndForNoModeOfTheArcade()
    {
        Front.Start();
        LeagueScripts.Runner.OnTournamentPlayClicked();
        var match = Front.AwaitMatch();
        (match.HomeTeam.humanControl, match.AwayTeam.humanControl) = (false, true);
        var (own, others) = (match.AwayTeam.players[0], match.HomeTeam.players[0]);
        Assert.True(With(ObjectiveType.PlayMatches, own.playerData.PlayerId).IsValidSubType(match));
        Assert.False(With(ObjectiveType.PlayMatches, others.playerData.PlayerId).IsValidSubType(match));
        Assert.False(In("PondCup").IsValidSubType(match));
    }

    [Fact]
    public void AGoalThatMeetsAnObjectiveDropsThePanelAndGivesItsStarOnceAfterTheMatch()
    {
        using var saves = new TemporaryFolder();
        Front.Start(() => Today(Of(ObjectiveType.BodyCheck), Of(ObjectiveType.ScoreGoals, target: 1)), dataFolder: saves.Path);
        var match = Front.PlayLadder().UntilState(StatePaths.PrepareFaceoff, within: 60).For(0.5f);
        var hud = match.Observers.OfType<MatchHUDGame>().Single();
        Assert.Equal(["BodyCheck 0/99", "ScoreGoals 0/1"], RowsOf(hud.Objectives.Owner));
        Assert.False(hud.InPlay.FaceOffTip!.ActiveSelf);

        match.UntilState(StatePaths.InPlay).For(0.5f);
        Assert.Empty(RowsOf(hud.Objectives.Owner));
        match.Score(match.HumanTeam!.ActiveRinkPlayers.First(player => !player.IsGoalieOrExtra)).For(0.5f);
        Assert.Equal(["ScoreGoals 1/1"], RowsOf(hud.Objectives.Owner));
        Assert.Equal((0, 0), (Daily[1].Progress, Stars));

        match.UntilState(StatePaths.Replay, within: 20).StateManager.StateMachine.Skip();
        Front.ShowResult(match);
        Front.Start(dataFolder: saves.Path);
        Assert.Equal((Completed, 1), (Daily[1].Status, Stars));
    }

    [Fact]
    public void BeforeALeagueMatchNothingIsAskedForThatNoneCanMeet()
    {
        Front.Start(() =>
        {
            var fantastic = Of(ObjectiveType.KnockDown, subType: ObjectiveSubType.WithCharacterKeywords);
            (fantastic.KeywordType, fantastic.KeywordOrigin) = (ObjectiveKeywordType.Origin, HockeyConstants.OriginType.Fantasy);
            Today(Of(ObjectiveType.UseAbility), Of(ObjectiveType.BodyCheck), In("PondCup"), fantastic,
                With(ObjectiveType.ScoreGoals, CollectionContent.Character("Yeti").PlayerId));
        });
        LeagueScripts.Runner.OnTournamentPlayClicked();
        var match = Front.AwaitMatch().UntilState(StatePaths.PrepareFaceoff, within: 60).For(0.5f);
        Assert.Equal(["BodyCheck 0/99"], RowsOf(match.Observers.OfType<MatchHUDGame>().Single().Objectives.Owner));
    }

    [Fact]
    public void EveryDayOfEveryThemeHasThreeObjectivesThatCountAndWordsForAll()
    {
        Front.Start();
        HashSet<(ObjectiveType, ObjectiveSubType)> drawn = [];
        foreach (string theme in ArcadeContent.Seasons.SeasonPasses.Select(season => season.SeasonPass.Name).Distinct())
        {
            SeasonScripts.MoveTo(theme);
            for (int day = 0; day < 40; day++)
            {
                ObjectiveScripts.Renew();
                Assert.Equal([InProgress, InProgress, InProgress, Unstarted, Unstarted], Daily.Select(each => each.Status));
                Assert.NotEqual(Daily[0].TargetType, Daily[1].TargetType);
                foreach (var objective in Daily.Concat(Objectives.Data.LongTerm))
                {
                    drawn.Add((objective.TargetType, objective.SubType));
                    Assert.DoesNotMatch(@"[{}]|\b1 \w+s\b|ArcadeObjectives", Objectives.Describe(objective));
                }
            }
        }
        const int Conditions = 4;
        Assert.Equal(ArcadeContent.Objectives.Length * Conditions, drawn.Count);
    }

    [Fact]
    public void ADayThatIsOverKeepsItsListUntilWhatWasCompletedIsCollected()
    {
        Front.Start(ObjectiveScripts.Renew);
        Front.Open(MenuNames.Roster);
        var first = Daily[0];
        ObjectiveScripts.Meet(first);
        Pass(Objectives.GetDailyTimeRemaining() + TimeSpan.FromMinutes(1));
        Assert.Equal([Completed, Expired, Expired, Unstarted, Unstarted], Daily.Select(each => each.Status));
        Assert.Equal(TimeSpan.Zero, Objectives.GetDailyTimeRemaining());

        Objectives.CollectObjectives();
        Front.Settle(1);
        Assert.DoesNotContain(first, Daily);
        Assert.InRange(Objectives.GetDailyTimeRemaining().TotalHours, 23.9, 24);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASeasonThatBeganAwayFromTheMenusHasObjectivesOfItsOwn(bool inAMatch)
    {
        using var saves = new TemporaryFolder();
        Front.Start(ObjectiveScripts.SkipAll, dataFolder: saves.Path);
        var match = inAMatch ? Front.PlayLadder().UntilState(StatePaths.InPlay) : null;
        Composition.Platform.Machine.Steering.MoveClock(Seasons.CurrentSeasonPassEntry!.TimeUntilEnd + TimeSpan.FromHours(1));
        if (match is not null)
        {
            match.HumanTeam!.score = 9;
            Front.ShowResult(match);
            match.For(1);
        }
        Front.Start(newcomer: true, dataFolder: saves.Path);
        Front.Settle(1);
        Assert.NotEmpty(Objectives.Data.LongTerm);
        Assert.All(Objectives.Data.LongTerm, objective => Assert.Equal(InProgress, objective.Status));
    }

    [Fact]
    public void AnObjectiveThatNamesWhatAnUpdateHasTakenOutOfTheGameAsksForTheDeedAlone()
    {
        using var saves = new TemporaryFolder();
        Front.Start(dataFolder: saves.Path);
        Today(With(ObjectiveType.ScoreGoals, playerId: 999), In("LostLeague"), In("PondCup"));
        Objectives.Save();
        Front.Start(dataFolder: saves.Path);
        Assert.Equal([ObjectiveSubType.None, ObjectiveSubType.None, ObjectiveSubType.InGameMode], Daily.Select(each => each.SubType));
    }

    [Fact]
    public void MissedTermsAreMadeUpAndANewSeasonStartsAfresh()
    {
        Front.Start(ObjectiveScripts.Renew);
        Front.Open(MenuNames.Roster);
        Pass(TimeSpan.FromDays(15));
        Assert.Equal([0, 1, 2], Terms());
        Pass(Seasons.CurrentSeasonPassEntry!.TimeUntilEnd + TimeSpan.FromHours(1));
        Assert.Equal([0], Terms());
        Assert.InRange(Objectives.GetDailyTimeRemaining().TotalHours, 22.9, 23);

        static IEnumerable<int> Terms() => Objectives.Data.LongTerm.Select(each => each.LongTermGroupIndex).Distinct();
    }

    [Fact]
    public void ACompletedObjectiveOfTheDayGivesItsPlaceToTheNextAndTheLastOneBringsACountdown()
    {
        Front.Start(() =>
        {
            Today([.. Enum.GetValues<ObjectiveType>().Take(4).Select(type => Of(type, target: 2))]);
            Objectives.ForceUnCompleteAllDailyObjectives();
            Daily.Take(2).ToList().ForEach(ObjectiveScripts.Meet);
        });
        var popup = FrontEndScripts.Named("ObjectiveComplete").Get<ArcadeObjectiveCompletePopup>()!;
        Play.Until(() => popup.ActiveAndEnabled, within: 2);
        Assert.Equal(["PlayMatches 2/2", "WinMatches 2/2", "ScoreGoals 0/2"], RowsOf(popup.Owner));
        Front.Settle(6);
        Assert.Equal(["PowerShotGoals 0/2", "ScoreGoals 0/2"], RowsOf(popup.Owner));
        Assert.False(popup.AllObjectivesComplete.ActiveSelf);

        Hands.Tap(Key.Enter);
        Front.Settle();
        Assert.Equal(0, Seasons.GetNumberOfCurrentSeasonUnclaimedRewards());
        Objectives.ForceCompleteDailyObjectives(all: true);
        Play.Until(() => popup.AllObjectivesComplete.ActiveInHierarchy, within: 12);
        Assert.Equal((4, true), (Stars, popup.RefrestTimerText.Owner.ActiveInHierarchy));
    }

    [Fact]
    public void TheGoalThatEndsSuddenDeathCountsForItsScorer()
    {
        Front.Start();
        var match = Front.PlayLadder().UntilState(StatePaths.InPlay);
        var scorer = match.HumanTeam!.players[1];
        Today(With(ObjectiveType.ScoreGoals, scorer.playerData.PlayerId));
        match.Clock.currentPeriodType = Rulebook.PeriodType.Overtime;
        match.Score(scorer);
        Assert.Equal(1, Daily.Single().Progress);
    }

    [Fact]
    public void AMatchThatOutlastsTheDayCountsForTheDayInWhichItBegan()
    {
        Front.Start(() => Today(Of(ObjectiveType.PlayMatches, target: 1), Of(ObjectiveType.PlayMatches, target: 2)));
        var match = Front.PlayLadder().UntilState(StatePaths.InPlay);
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromDays(1));
        match.For(2);
        match.HumanTeam!.score++;
        Front.ShowResult(match);
        match.For(2);
        Assert.Equal([(Completed, 1), (Expired, 1)], Daily.Select(each => (each.Status, each.Progress)));
    }

    [Fact]
    public void WhatWasCompletedYesterdayIsCheeredAndMakesRoomForTheObjectivesOfToday()
    {
        Front.Start(ObjectiveScripts.Renew);
        Front.Open(MenuNames.Roster);
        var yesterdays = Daily[0];
        ObjectiveScripts.Meet(yesterdays);
        Pass(Objectives.GetDailyTimeRemaining() + TimeSpan.FromMinutes(1));
        Front.Open(MenuNames.Hub);
        var popup = FrontEndScripts.Named("ObjectiveComplete").Get<ArcadeObjectiveCompletePopup>()!;
        Play.Until(() => popup.ActiveAndEnabled, within: 3);
        var row = popup.Owner.AllBelow<SeasonPassObjectiveEntry>().Single();
        Assert.Same(yesterdays, row.GetObjective());
        Assert.Equal(SeasonPassObjectiveEntry.UnearnedStarColour, row.Stars[0].Below<Image>()!.Color);
        Assert.Equal([InProgress, InProgress, InProgress, Unstarted, Unstarted], Daily.Select(each => each.Status));
    }

    [Fact]
    public void EveryObjectiveOfTheTermsThatIsCollectedHasBeenShown()
    {
        Front.Start(() =>
        {
            ObjectiveScripts.Renew();
            Objectives.Data.LongTerm.Take(4).ToList().ForEach(ObjectiveScripts.Meet);
        });
        var popup = Front.Find<ArcadeLongTermObjectiveCompletePopup>();
        List<Objective?> shown = [];
        Play.Until(() => ShowsNext(rows: 3), within: 3);
        Front.Settle();
        Hands.Tap(Key.Escape);
        Assert.True(Front.Find<CurrencyReceivedPopup>().ActiveAndEnabled);
        Front.Settle(1);
        Hands.Tap(Key.Escape);
        Play.Until(() => ShowsNext(rows: 1), within: 3);
        Assert.Equal(Objectives.Data.LongTerm.Where(each => each.Status == Collected), shown);

        bool ShowsNext(int rows)
        {
            if (!popup.ActiveAndEnabled) return false;
            shown.AddRange(popup.Owner.AllBelow<SeasonPassObjectiveEntry>().Select(row => row.GetObjective()));
            Assert.Equal(rows, popup.Owner.AllBelow<SeasonPassObjectiveEntry>().Count);
            return true;
        }
    }

    [Fact]
    public void TheListPutsWhatCanBeClaimedFirstPaysItOnceAndLeavesHiddenOnesOut()
    {
        Front.Start();
        Front.Open(MenuNames.Roster);
        var (paying, hidden, plain) = (Of(ObjectiveType.BodyCheck), Of(ObjectiveType.KnockDown), Of(ObjectiveType.PlayMatches));
        paying.Reward = new() { Currency = CurrencyCard.CurrencyType.Training, CurrencyAmount = 7 };
        hidden.HideUntilLogEvent = ObjectiveManager.kPromotionEvent;
        Today(plain, hidden, paying);
        ObjectiveScripts.Meet(paying);
        var rows = Front.Open<ObjectivesPopup>().Owner.AllBelow<ObjectiveEntry>();
        Assert.Equal([paying, plain], rows.Select(row => row.GetObjective()));

        rows[0].ClaimPressed();
        rows[0].ClaimPressed();
        Assert.Equal((7, false), (EconomyController.Instance!.GetTrainingCurrency()!.Balance, Objectives.HasNewItems()));

        ObjectiveScripts.Meet(plain);
        rows[1].ClaimPressed();
        Front.Settle();
        Assert.Equal(("ObjectiveComplete", Collected), (Front.PopupName, plain.Status));
    }
}

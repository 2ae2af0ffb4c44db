/*
 * Checks the league's bookkeeping: complete seasons at each row of the progression, matches that
 * are quit, won or decided by a shootout, promotion, and the two scenes that display a league.
 * Most tests change the league through Enter or a match, then drop it from memory or start again
 * on the same folder and compare what is loaded with what stood there before. The saves folder
 * belongs to one test case, since xUnit creates an instance for each and calls Dispose after it.
 * Table turns the rows into text, so one comparison covers their order and their figures.
 */
using Blueline.Tools;
using Championship;
using Championship.Example;
using static Blueline.Tools.LeagueScripts;

namespace Blueline.Tests;

public sealed class LeagueTests : IDisposable
{
    readonly TemporaryFolder saves = new();

    static ClubLeagueTeam[] Rows => League.GetLeague(0)!.LeagueRows;
    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    public void Dispose() => saves.Dispose();

    static string Table() => string.Join('\n', Rows.Select(row =>
        (row.TeamId, row.Position, row.Played, row.Wins, row.OTWins, row.OTLoss, row.For, row.Against, row.TablePoints)));

    static Match PlayNextFixture()
    {
        Runner.OnTournamentPlayClicked();
        return Front.AwaitMatch();
    }

    /// <summary>
    /// Plays the current season to its end with random wins and defeats and returns its fixtures as
    /// home and away pairs. It stops before the next season is begun, so the caller can still read
    /// the final table.
    /// </summary>
    static List<(int Home, int Away)> PlaySeasonWithReloads()
    {
        while (!League.IsNonMatchStage())
        {
            Enter(Rng.Value < 0.5f ? "W" : "L");
            string before = Table();
            // Without an active championship, OnStartLeagueClicked has to load the league from its
            // record, so a figure that was not stored after this round shows up as a difference in
            // the text.
            ChampionshipManager.Instance!.ActiveChampionship = null;
            Runner.OnStartLeagueClicked();
            Assert.Equal(before, Table());
        }
        return
        [
            .. Enumerable.Range(0, League.GetNumberOfRounds()).SelectMany(round =>
                Enumerable.Range(0, League.GetNumberOfFixturesForRound(round)).Select(row => League.GetFixture(round, row)!))
                .Select(fixture => (fixture.HomeTeamId, fixture.AwayTeamId)),
        ];
    }

    [Fact]
    public void TenSeasonsAtEveryRowAddUpAndSurviveAReloadAfterEachRound()
    {
        Front.Start();
        foreach (var row in League.Definition.Progression)
        foreach (int _ in Enumerable.Range(0, 10))
        {
            BeginSeasonAt(row.Level);
            int teams = row.NumberOfTeams;
            var meetings = PlaySeasonWithReloads();
            // The chained tuples say that the number of fixtures is teams * (teams - 1) and that
            // no pair repeats. Each team thus meets each other once at home and once away: 8 teams
            // give 56 fixtures and 14 matches for each.
            Assert.Equal((teams * (teams - 1), meetings.Count), (meetings.Count, meetings.Distinct().Count()));
            Assert.Equal(teams, Rows.Select(team => League.GetTeamData(team.TeamId)!.TeamName).Distinct().Count());
            Assert.All(Rows, team => Assert.Equal(2 * (teams - 1), team.Played));
            Assert.Equal(Rows.Sum(team => team.For), Rows.Sum(team => team.Against));
            // A match gives its winner 2 points, and a loser in overtime gets 1 more. With 56
            // matches and 5 overtime defeats the table must hold 117 points.
            Assert.Equal(2 * meetings.Count + Rows.Sum(team => team.OTLoss), Rows.Sum(team => team.TablePoints));
            Assert.Equal(Rows.Select(team => team.TablePoints).OrderDescending(), Rows.Select(team => team.TablePoints));
            Assert.Null(League.GetUserFixture());
        }
    }

    [Fact]
    public void EachTierOfTheLeagueLeavesLessTimeForASaveInTheShootout()
    {
        Front.Start();
        float[] times = [.. LeagueTable.Difficulties.Select(rivals => rivals.shootoutMinigameSavingTapDuration)];
        // Equal to its own distinct values in falling order, so the times drop strictly from tier
        // to tier.
        Assert.Equal(times.Distinct().OrderDescending(), times);
        // One level above the last row must still get the hardest tier's settings.
        BeginSeasonAt(League.Definition.Progression[^1].Level + 1);
        var own = PlayNextFixture().HumanTeam!.teamDifficultySettings;
        Assert.Equal(times[^1], own.shootoutMinigameSavingTapDuration);
        Assert.True(own.shootoutMinigameSavingSpread > 0);
    }

    [Fact]
    public void ARealMatchStandsInTheTableOnceAndAQuitOneNotAtAll()
    {
        Front.Start(dataFolder: saves.Path);
        int opponent = Opponent();
        var quit = PlayNextFixture().UntilState(StatePaths.InPlay, within: 60);
        Assert.Equal(Club.TeamInfo.TeamName, quit.HumanTeam!.teamData.TeamName);
        // The match is ended as quit and the front is then started again. The same opponent and no
        // match played show that nothing was recorded.
        MatchLoader.Instance!.Generator!.EndMatch(Match.MatchEndReason.Quit, unloadScene: false);
        Front.Start(dataFolder: saves.Path);
        Assert.Equal((opponent, 0), (Opponent(), League.GetUserLeagueTeam()!.Played));

        var match = PlayNextFixture();
        match.HumanTeam!.score = 9;
        Front.ShowResult(match);
        Front.Leave(match);
        Front.Settle();
        Assert.Equal(MenuNames.FranchiseHub, Front.MenuName);
        Assert.Same(Front.Find<CardPackAwardedPopup>().Owner, Front.Navigation.ShownPopup);

        Front.Start(dataFolder: saves.Path);
        var row = League.GetUserLeagueTeam()!;
        // Nine goals, one win worth 2 points, and 1 as the first empty free slot, since the pack
        // from this win occupies the one before it.
        Assert.Equal((1, 9, 2, 1), (row.Played, row.For, row.TablePoints, RewardPackSlotsManager.FindEmptySlot(isFree: true)));
        // The rival's row must carry the same goals on its other side.
        Assert.Equal(9, League.GetLeague(0)!.FindTeamById(opponent)!.Against);
        Assert.NotEqual(opponent, Opponent());

        // Single throws unless exactly one team of the fixture is not the club's, so it also
        // checks that the club takes part.
        static int Opponent() => League.GetUserFixture()!.Teams.Single(team => team.TeamId != League.GetUserTeamId()).TeamId;
    }

    [Fact]
    public void AShootoutStandsInTheTableBeforeItsCheersAreOver()
    {
        Front.Start(dataFolder: saves.Path);
        var match = PlayNextFixture();
        MatchScripts.SkipToShootout(match);
        match.UntilState(StatePaths.ShootoutInPlay, within: 90);
        // With one regular shot each and both recorded as scored, the shootout stands level at 1-1
        // and the next pair of shots decides it.
        match.Rulebook = match.Rulebook with { penaltyShootoutShotCount = 1 };
        foreach (var team in match.Teams)
            match.MatchStats.GetShootoutStats(team).ShootoutStat.Add(new() { ShotScored = true });
        // The puck goes into the away team's net, so the home team scores. The away team's reply
        // then runs loose, which gives 2-1.
        MatchScripts.DropPuckIntoNet(match.AwayTeam);
        match.UntilState(StatePaths.ShootoutSkateOn).UntilState(StatePaths.ShootoutInPlay).PuckGoesLoose();
        match.UntilState(StatePaths.ShootoutCelebrate, within: 5).For(0.1f);
        Assert.Equal((2, 1), (match.RunningScoreOf(match.HomeTeam), match.RunningScoreOf(match.AwayTeam)));
        // The home side wins in this script, so the club has won exactly when it plays at home.
        bool won = match.HomeTeam.humanControl;

        // Restarted a moment into the celebration, so the result must have been stored when the
        // shootout was decided. The winner's row gains one goal, not the two of the running score.
        Front.Start(dataFolder: saves.Path);
        var row = League.GetUserLeagueTeam()!;
        Assert.Equal((1, won ? 1 : 0, won ? 0 : 1, won ? 1 : 0), (row.Played, row.OTWins, row.OTLoss, row.For));
    }

    [Fact]
    public void ChampionsGetTheirTrophyThenTheNextLevelWithTheRunnerUpAndAPack()
    {
        Front.Start();
        WinTheSeason();
        // Noted in final order before promotion changes the rows.
        int[] finishers = [.. Rows.Select(row => row.TeamId)];
        var hub = Front.Open<FranchiseHub>();
        Front.Settle();
        Assert.Same(hub.TrophyPopup.Owner, Front.Navigation.ShownPopup);
        Front.Navigation.PopupHideAll();
        Front.Settle(1.5f);
        Assert.Null(Front.PopupName);

        hub.OnNextMatchButtonPressed();
        Front.Settle();
        Assert.Equal((1, 1), (League.SaveData.Level, Club.Data.Tier));
        // Intersect keeps the order of finishers. The result equals the first two only if the club
        // and the runner-up went up and nobody else came along.
        Assert.Equal(finishers[..2], finishers.Intersect(Rows.Select(row => row.TeamId)));
        Assert.Same(hub.CardPackAwardedPopup.Owner, Front.Navigation.ShownPopup);
        Assert.False(RewardPackSlotsManager.HasEmptySeasonPromotionSlot());
    }

    [Fact]
    public void TheLeagueIsWrittenOutForDevelopersUnlessAnotherIsPlayed()
    {
        Front.Start(dataFolder: saves.Path);
        Enter("W");
        Play.NewWorld(dataFolder: saves.Path);
        World.Current.Scenes.Load(SceneNames.LeagueTest);
        Play.Until(() => World.Find<TestDisplay>() is not null, within: 1);
        var display = World.Find<TestDisplay>()!;
        Assert.Equal("SEASON 1 - Level 0", display.MainHeader.Value);
        Assert.Contains($"{Club.TeamInfo.TeamName,-20}\t1\t1\t0\t0\t0\t2\n", display.Table.Value);
        // The club may be at home or away, so either order of the score will do.
        Assert.Matches(" 4 - 1 | 1 - 4 ", display.Fixtures.Value);
        Assert.Contains(" vs ", display.Fixtures.Value);

        // With a league of another kind active, Refresh must leave the display alone. The header
        // is emptied first so that any writing would show.
        ChampionshipManager.Instance!.ActiveChampionship = new ExampleLeagueDefinition().CreateChampionship();
        display.MainHeader.Value = "";
        display.Refresh();
        Assert.Equal("", display.MainHeader.Value);
    }

    [Fact]
    public void TheSampleLeagueIsPlayedToItsEndInItsScene()
    {
        // The fixed seed makes the random results repeat, which the expected winner relies on.
        Play.NewWorld(seed: 1, saves.Path);
        World.Current.Scenes.Load(SceneNames.SampleLeague);
        Play.Until(() => World.Find<ExampleLeagueView>() is not null, within: 1, "the scene");
        var view = World.Find<ExampleLeagueView>()!;
        var nextStep = (Button)World.Find<FocusScope>()!.Default!;
        for (int press = 0; press < 1 + 12; press++) nextStep.Click();
        Assert.Equal("Alder (you) won the league", view.Status.Value);
    }

    /// <summary>
    /// Eight rows are numbered from 0. A maximum of 0 means no limit; with 3 rows, first place
    /// shows the top and place 4 stands in the middle of 345. In last place with a maximum of 4,
    /// the window starts two rows above the club and ends with the table, leaving 567.
    /// </summary>
    [Theory]
    [InlineData(0, 3, "01234567")]
    [InlineData(3, 0, "012")]
    [InlineData(3, 4, "345")]
    [InlineData(4, 7, "567")]
    public void AShortTableKeepsTheClubInView(int maximumRows, int place, string shown) =>
        Assert.Equal(shown, string.Concat(StandingsTable.Window(rows: 8, maximumRows, place)));
}

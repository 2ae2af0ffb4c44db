/*
 * Plays the career league through whole seasons, single matches and restarts, and checks what each
 * leaves behind in the table, the club's form, the squad cards, the cash balance and the save.
 * xUnit builds a new instance for each case, so the constructor's Front.Start runs before each
 * test body. Results arrive in two ways: Enter records them by letter, one round a letter, while
 * OnTournamentPlayClicked and AwaitMatch bring up a match that Front.ShowResult finishes. A
 * further Front.Start on the same data folder acts as a restart, so what is read afterwards must
 * have come from the store.
 */
using Blueline.Platform;
using Blueline.Tools;
using Nimbar.Cloud.CloudSaveData;
using static Blueline.Tools.LeagueScripts;

namespace Blueline.Tests;

public sealed class LeagueSeasonTests
{
    public LeagueSeasonTests() => Front.Start();

    static long Cash => EconomyController.Instance!.GetCashCurrency()!.Balance;
    /// <summary>
    /// Ids in the order of the league's rows, read anew at each use. Tests slice it by place, so
    /// [..2] is the top two and [2..] is the rest.
    /// </summary>
    static int[] Table => [.. League.GetLeague(0)!.LeagueRows.Select(row => row.TeamId)];

    [Fact]
    public void WhetherTheClubRisesOrStaysItsNextLeagueIsFullAndWithoutThoseOfTheOtherFate()
    {
        // Two seasons are spent on each level, and the climb ends two levels above the last row of
        // Progression, so levels that have no row of their own are covered too.
        int top = League.Definition.Progression[^1].Level + 2;
        for (int season = 0; season < 2 * top; season++)
        {
            // Even seasons are lost throughout and odd ones won, so each level is first repeated
            // and then left.
            bool rises = season % 2 == 1;
            while (!League.IsNonMatchStage()) Enter(rises ? "W" : "L");
            // Must be read before the advance replaces the table. A club that rises leaves behind
            // all but the top two; a club that stays loses the top two, who go up without it.
            int[] parted = rises ? Table[2..] : Table[..2];
            Runner.AdvanceTournament();

            // Integer division gives the level after this season: season 0 (lost) gives 0, season
            // 1 (won) gives 1, season 2 (lost) gives 1 and season 3 (won) gives 2.
            int level = (season + 1) / 2;
            Assert.Equal(level, League.SaveData.Level);
            // One count proves two things. If a parted team were still present, or an id stood
            // twice, Except would return fewer ids than the level demands.
            Assert.Equal(League.Definition.GetNumberOfTeamsForLevel(level), Table.Except(parted).Count());
        }
        var history = DataObjectManager.GetOrCreateFullyManagedDataObject<FranchiseLeagueHistory.SaveData>(
            FranchiseLeagueHistory.kDefaultSaveDataName)!;
        // The log must hold one entry for each season, numbered from 0 without gaps and in the
        // order played.
        Assert.Equal(Enumerable.Range(0, 2 * top), history.SeasonLog.Select(entry => entry.Season));
    }

    [Fact]
    public void WithTooFewTeamsTheLeagueIsSmallerAndHasNoPhantoms()
    {
        // The progression asks for 8 teams, but only two are eligible. With the club itself that
        // makes 3, and both the league and its definition must report that number instead of 8.
        var few = new FranchiseLeagueDefinition
        {
            Progression = [new(Tier: 0, Level: 0, NumberOfTeams: 8)],
            EligibleTeams = { Teams = [.. League.Definition.EligibleTeams.Teams.Where(team => team.Tier == 0).Take(2)] },
        };
        var league = few.CreateChampionship();
        league.SetupChampionship();
        Assert.Equal((3, 3), (league.GetNumberOfTeams(), few.GetNumberOfTeamsForLevel(0)));
        Assert.Null(league.GetChampionshipTeamById(0));
    }

    [Fact]
    public void ASaveThatTheStoreRefusesSaysSoAndTheNextSucceeds()
    {
        World.Current.Strict = false;
        // Only the next write is refused. The tuple below is evaluated from left to right, so its
        // first Save meets the failure and its second finds the store working again.
        Composition.Platform.Machine.Steering.FailNext(Steered.Write);
        Assert.Equal((false, true), (League.Save(), League.Save()));
    }

    [Fact]
    public void ADamagedRecordFoundsANewLeagueAtTheLevelThatItStillHolds()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        BeginSeasonAt(3);
        // The record is saved with its league missing but its level intact. After the restart the
        // level must still be 3, and a fixture for the club must exist in the newly founded
        // league.
        League.SaveData.League = null;
        League.Save();

        Front.Start(dataFolder: folder.Path);
        Assert.Equal(3, League.SaveData.Level);
        Assert.True(League.GetUserFixture()!.IsYourTeamPlaying());
    }

    [Fact]
    public void TeamsThatHaveLeftTheGameAreReplacedByOthersWithTheirResultsAndTheSeasonGoesOn()
    {
        Enter("WL");
        int[] gone = Table;
        var results = Results();
        // Removes the teams of the current table from the eligible list, so at the reload each
        // rival needs a substitute. The results were noted beforehand, in row order, to show that
        // the substitutes inherit them.
        League.Definition.EligibleTeams.Teams.RemoveAll(team => gone.Contains(team.TeamId));
        DataObjectManager.OnDataObjectsReloaded.Raise();
        Front.Settle();

        Assert.Equal(results, Results());
        // The club's own id is the only one that may survive from the old table.
        Assert.Equal([League.GetUserTeamId()], Table.Intersect(gone));
        Assert.All(Table, team => Assert.Equal(0, League.GetTeamData(team)!.Tier));
        WinTheSeason();
        Runner.AdvanceTournament();
        Assert.Equal(1, League.SaveData.Level);

        static List<(int, int, int)> Results() =>
            [.. League.GetLeague(0)!.LeagueRows.Select(row => (row.Played, row.TablePoints, row.For))];
    }

    [Theory]
    [InlineData("WWWW", true), InlineData("LLL", false)]
    public void WinsBringStrongerRivalsAndDefeatsMilderOnesPastADrawASeasonsEndAndARestart(string results, bool stronger)
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        while (League.GetNumberOfRounds() - League.GetRound() > results.Length + 1) Enter("L");
        // Exactly results.Length + 1 rounds remain here, for "WWWW" five: four wins and the draw.
        // Form is reset so that the defeats entered to pass the time don't count.
        League.SaveData.Form = 0;
        Enter(results);
        League.GetUserFixture()!.SetYourMatchResult(new HockeyMatchUserResult(2, 2, overtime: false));
        // The first advance closes the drawn round, which was the season's last, and the second
        // opens the next season.
        Runner.AdvanceTournament();
        Runner.AdvanceTournament();

        Front.Start(dataFolder: folder.Path);
        Assert.Equal(1, League.SaveData.SeasonsPlayed);
        Runner.OnTournamentPlayClicked();
        float usual = Runner.Difficulties[FranchiseTeamManager.Instance!.GetFranchise().Data.Tier].statScale;
        // Both bounds are checked in both cases: after wins the scale must exceed 1.2 times the
        // usual for the club's tier, and after defeats it must be below 0.85 times.
        Assert.Equal(stronger, Front.AwaitMatch().AITeam.teamDifficultySettings.statScale > usual * 1.2f);
        Assert.Equal(!stronger, Front.AwaitMatch().AITeam.teamDifficultySettings.statScale < usual * 0.85f);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void AWinOverFarHigherRatedRivalsBringsMuchStrongerOnesAtHomeAndAway(bool atHome)
    {
        BeginSeasonAt(7);
        while (League.GetUserFixture()!.IsMatchFirstTeamYours() != atHome) Enter("L");
        // The defeats used to reach a home or away fixture are wiped out, so the form measured
        // below comes from a single win. That win must move it by at least 4, yet not beyond
        // WinsToStrongest.
        League.SaveData.Form = 0;
        Enter("W");
        Assert.InRange(League.SaveData.Form, 4, League.Definition.Form!.WinsToStrongest);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void AGoalCountsForTheClubAndForTheScorersCardAtHomeAndAway(bool atHome)
    {
        while (League.GetUserFixture()!.IsMatchFirstTeamYours() != atHome) Enter("L");
        // Kept from before the match, because GetUserFixture moves on once the result is in.
        var fixture = League.GetUserFixture()!;
        Runner.OnTournamentPlayClicked();
        var match = Front.AwaitMatch().UntilState(StatePaths.InPlay, within: 60);
        // The goal is credited to whoever shot last, so the centre is given the puck and a shot is
        // raised before the puck goes into the rival's net.
        match.PossessionPlayer = match.HumanTeam!.GetActivePlayer(PlayerPosition.Center);
        match.Puck.OnShot.Raise(null);
        match.PutInNet(match.AITeam).UntilState(StatePaths.Replay, within: 30);
        match.For(1).StateManager.StateMachine.Skip();
        Front.ShowResult(match);

        Assert.Equal(atHome ? (1, 0) : (0, 1), (fixture.HomeTeam.Score, fixture.AwayTeam.Score));
        var scorer = FranchiseTeamManager.Instance!.GetFranchise().Squad.Single(card => card.Goals > 0);
        Assert.Equal((PlayerPosition.Center, 1, 1), (scorer.Position, scorer.Goals, scorer.Wins));
    }

    [Theory]
    [InlineData(true, 322), InlineData(false, 0)]
    public void TheBuildingsThatStandBringGateMoneyAndAStrongerLineInMatchesAtHome(bool atHome, int gateMoney)
    {
        using var folder = new TemporaryFolder();
        string[] buildings = ["stadium_02", "stadium_03", "seats_01", "seats_02", "shop_01"];
        Front.Start(() => StoreScripts.Build(buildings), dataFolder: folder.Path);
        while (League.GetUserFixture()!.IsMatchFirstTeamYours() != atHome) Enter("L");
        int played = League.GetUserLeagueTeam()!.Played;
        Runner.OnTournamentPlayClicked();
        var match = Front.AwaitMatch().UntilState(StatePaths.InPlay, within: 60);
        float skill = Skill(match);
        // The same player is measured with and without the noise. Only at home may its removal
        // lower his skill; away the two values must not show a drop.
        match.HumanTeam!.teamData.HomeNoise = 0;
        Assert.Equal(atHome, skill > Skill(match));

        long expected = Cash + gateMoney;
        // The club loses, so its balance may grow by the gate money and by nothing else.
        match.AITeam.score = 1;
        Front.ShowResult(match);
        Assert.Equal((expected, atHome), (Cash, Hands.Shown.Contains("322")));

        Front.Start(dataFolder: folder.Path);
        Assert.Equal((expected, played + 1), (Cash, League.GetUserLeagueTeam()!.Played));

        static float Skill(Match match)
        {
            // Refreshed before reading, so that a change to HomeNoise shows in the value.
            var attributes = match.HumanTeam!.players[1].attributes!;
            attributes.Refresh();
            return attributes.GetNormalisedAttributeModified(50);
        }
    }

    [Fact]
    public void ACentreAndAWingerWhoTradePlacesAreBothWeaker()
    {
        var manager = FranchiseTeamManager.Instance!;
        var squad = manager.GetFranchise().Squad;
        manager.SwapPlayers(squad[FranchiseSquad.kCenterStart], squad[FranchiseSquad.kLeftWingStart]);
        Runner.OnTournamentPlayClicked();
        var match = Front.AwaitMatch().UntilState(StatePaths.InPlay, within: 60);

        float[] skills = [.. match.HumanTeam!.players.Select(player => player.attributes!.GetNormalisedAttributeModified(50))];
        // Comparing the array with a pattern of its own entries demands four players, with 0 equal
        // to 3 and 1 equal to 2. The pair that traded places is 1 and 2, weaker than the pair that
        // stayed.
        Assert.Equal([skills[3], skills[1], skills[1], skills[3]], skills);
        Assert.True(skills[1] < skills[3]);
    }

    [Fact]
    public void TheLinePlaysTheChosenStrategiesAndAnotherWithAManMore()
    {
        var strategy = FranchiseTeamManager.Instance!.GetFranchise().Strategy;
        strategy.Line1.DefenseSelected = FormationConstants.Formation.Zone;
        strategy.PowerPlay.DefenseSelected = FormationConstants.Formation.Umbrella;
        Runner.OnTournamentPlayClicked();
        var match = Front.AwaitMatch().UntilState(StatePaths.InPlay, within: 60);
        var (club, rival) = (match.HumanTeam!, match.AITeam);

        match.Until(() => club.teamAI.CurrentFormationName == "DEF_ZONE");
        Assert.Equal(FormationConstants.Formation.d3v3arc, rival.CurrentLineData.DefenseFormation);
        // A rival in the penalty box gives the club a man more, which must switch it from the
        // Line1 choice to the PowerPlay one.
        match.StateManager.sinBinKeeping.StartPenalty(
            new(rival.players[1], StopPlayInfo.Reason.Tripping, majorPenalty: false) { remainingTime = 60 });
        match.Until(() => club.teamAI.CurrentFormationName == "PPLAY_UMBRELLA");
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void WhenTheRecordsAreReloadedTheStoredLeagueReplacesTheOneInPlay(bool duringAMatch)
    {
        // Changed in memory but not saved. Reading 0 at the end therefore proves that the stored
        // league took over, even when the reload came in the middle of a match.
        League.SaveData.SeasonsPlayed = 7;
        var match = duringAMatch ? Front.PlayLadder() : null;
        DataObjectManager.OnDataObjectsReloaded.Raise();
        if (match is not null)
        {
            match.AITeam.score = 9;
            Front.ShowResult(match);
            Front.Leave(match);
        }
        Front.Settle();
        Assert.Equal(0, League.SaveData.SeasonsPlayed);
        Assert.True(League.GetUserFixture()!.IsYourTeamPlaying());
    }
}

using Blueline.Tools;
using Championship;
using Championship.Example;
using Nimbar.Cloud.CloudSaveData;

namespace Blueline.Tests;

public sealed class ChampionshipTests : IDisposable
{
    static readonly ExampleLeagueDefinition Plain = new();

    readonly TemporaryFolder saves = new();

    public ChampionshipTests() => Play.NewWorld(seed: 1, saves.Path);

    public void Dispose() => saves.Dispose();

    static int[] Teams(int count) => [.. Enumerable.Range(1, count)];

    static T Reloaded<T>(T stage) where T : Stage
    {
        var copy = RecordReader.Read<T>(RecordWriter.Write(stage));
        copy.OnLoaded();
        return copy;
    }

    static bool Enter(Fixture fixture, int home, int away)
    {
        fixture.YourTeam = ChampConstants.YourTeamInMatch.First;
        return fixture.SetYourMatchResult(new(home, away));
    }

    [Theory]
    [InlineData(4, 2, "2v3 1v0, 1v3 0v2, 0v3 2v1, 3v2 0v1, 3v1 2v0, 3v0 1v2")]
    [InlineData(5, 1, "3v0 1v2, 2v4 0v1, 1v3 4v0, 0v2 3v4, 4v1 2v3")]
    public void TheCircleMethodPairsEverybody(int teams, int times, string rounds) =>
        Assert.Equal(rounds, string.Join(", ", RoundRobin.GenerateFixtures(teams, times, offset: 0)
            .Select(round => string.Join(' ', round.Select(pair => $"{pair.HomeTeamIndex}v{pair.AwayTeamIndex}")))));

    [Theory]
    [InlineData("1-0 2-0", false, 2)]
    [InlineData("1-0 0-0", false, 1)]
    [InlineData("0-1 3-1", true, 2)]
    public void ATieRemembersItsWinnerAfterLoading(string scores, bool bestOfThree, int winner)
    {
        var tie = new KnockoutPair(Plain, bestOfThree ? 3 : 2, bestOfThree);
        tie.SetStartingTeams([1, 2]);
        tie.Begin();
        foreach (var (leg, score) in scores.Split(' ').Index())
        {
            Assert.True(Enter(tie.GetFixture(leg, 0), score[0] - '0', score[2] - '0'));
            tie.OnRoundComplete();
            tie = Reloaded(tie);
        }
        Assert.Equal((true, winner, 3 - winner), (tie.HasEnded(), tie.GetWinner(force: false), tie.GetLoser(force: false)));
        Assert.Equal(bestOfThree ? 1 : 0, tie.GetNumberOfPreEmptedMatches());
    }

    [Fact]
    public void ALastLegMayNotLeaveTheAggregateLevel()
    {
        var tie = new KnockoutPair(Plain, legs: 2, bestOf: false);
        tie.SetStartingTeams([1, 2]);
        tie.Begin();
        Enter(tie.GetFixture(0, 0), 1, 0);
        tie.OnRoundComplete();
        Assert.False(Enter(Reloaded(tie).GetFixture(1, 0), 1, 0));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void ABracketLeadsItsSemiFinalistsToThePlayOffAndTheFinal(int legs, bool bestOf)
    {
        var stage = new KnockoutStage(Plain, 4, legs, thirdPlacePlayoff: true, bestOf);
        stage.SetStartingTeams(Teams(8));
        for (stage.Begin(); !stage.HasEnded(); stage = Reloaded(stage)) stage.OnRoundComplete();

        Assert.Equal(stage.GetPhaseWinners(1), Sides(phase: 3));
        Assert.Equal(stage.GetPhaseWinners(0).Except(stage.GetPhaseWinners(1)), Sides(phase: 2));
        Assert.Equal(stage.GetFinishingTeams(), Teams(8).Where(stage.IsTeamStillIn));

        IEnumerable<int> Sides(int phase) => stage.GetFixture(phase * legs, 0).Teams.Select(side => side.TeamId);
    }

    [Fact]
    public void GroupsSendTheirWinnersAndBestLosersIntoASimpleBracket()
    {
        var groups = new GroupStage<LeagueTeam>(Plain, groups: 3, rows: 5);
        groups.SetNumberOfQualifiers(1, 1);
        groups.SetStartingTeams(Teams(15));
        for (groups.BuildFixtureList(); !groups.HasEnded(); groups = Reloaded(groups)) groups.OnRoundComplete();
        var tables = Enumerable.Range(0, 3).Select(groups.GetTable).ToList();
        int bestSecond = tables.Select(table => table.LeagueRows[1]).MaxBy(row => (row.TablePoints, row.Difference))!.TeamId;
        Assert.Equal([.. tables.Select(table => table.LeagueRows[0].TeamId), bestSecond], groups.GetFinishingTeams());

        var bracket = new SimpleKnockoutStage(Plain, 2);
        bracket.SetStartingTeams(groups.GetFinishingTeams());
        for (bracket.Begin(); !bracket.HasEnded(); bracket = Reloaded(bracket)) bracket.OnRoundComplete();
        Assert.Contains(bracket.GetFinishingTeams().Single(), bracket.GetRoundWinners(0));
    }

    [Fact]
    public void ASampleLeagueThatCantBeWrittenWholeKeepsItsLastFileAndHalfAFileIsRefused()
    {
        var teams = new ExampleTeamList { Teams = [.. Teams(4).Select(id => new ExampleTeamData(id, "", ""))] };
        var league = new ExampleLeagueDefinition { SaveFileName = "sample", StartingTeams = teams }.CreateChampionship();
        league.SetDefaults();
        league.SetupChampionship();
        league.Save();
        league.OnRoundComplete();
        Directory.CreateDirectory(Path.Combine(saves.Path, "sample.new"));
        Assert.Throws<UnauthorizedAccessException>(() => league.Save());
        Assert.Equal((true, 0), (league.Load(), league.GetRound()));

        string file = Path.Combine(saves.Path, "sample");
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..300]);
        Assert.False(league.Load());
    }

    [Fact]
    public void TheSampleLeagueIsWonThroughItsByesAndARestart()
    {
        var teams = new ExampleTeamList { Teams = [.. Teams(5).Select(id => new ExampleTeamData(id, $"Team {id}", $"T{id}"))] };
        var definition = new ExampleLeagueDefinition { SaveFileName = "sample", StartingTeams = teams, EligibleTeams = teams };
        for (int press = 0; press < 9; press++)
        {
            Play.NewWorld(seed: press, saves.Path);
            var runner = new ExampleTournamentRunner { Mode = { TournamentData = definition } };
            World.Spawn(New("Runner", runner));
            runner.OnMagicButtonClicked();
        }
        var league = ChampionshipManager.Instance!.ActiveChampionship!;
        Assert.Equal((true, 0, 16), (league.DidWin(), league.GetFinalPosition(), league.GetLeague(0)!.GetRow(0)!.TablePoints));
    }
}

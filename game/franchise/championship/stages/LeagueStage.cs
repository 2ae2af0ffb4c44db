/*
 * Holds the fixtures of a round robin and the table added up from them. SetStartingTeams comes
 * first, as BuildFixtureList picks the teams by their places in that list before it begins.
 * OnRoundComplete simulates the unplayed matches, adds the round to the table and sorts it. The
 * table isn't stored: OnLoaded builds it again from the finished rounds, so fixtures and team ids
 * must name the same teams.
 */
namespace Championship;

/// <summary>A stage in which every team meets every other, once or more.</summary>
[Serializable]
public class LeagueStage<RowType> : Stage where RowType : LeagueTeam, new()
{
    public const int kDefaultLeagueRows = League<RowType>.kDefaultLeagueRows;

    readonly int _rowCount, _timesToPlay;
    int _qualifyingTeams, _currentRound = NoRound;
    readonly int _numberOfRounds, _fixturesPerRound;
    int[] _teamIds = [];
    readonly Fixture[,] _fixtures;

    public LeagueStage(ChampionshipData factory, int rows = kDefaultLeagueRows, int timesToPlay = 1)
    {
        _rowCount = _qualifyingTeams = rows;
        _timesToPlay = timesToPlay;
        _numberOfRounds = RoundRobin.Rounds(rows, timesToPlay);
        // The division leaves out the team that rests when the number is odd: 5 teams play 2
        // matches in each of 5 rounds.
        _fixturesPerRound = rows / 2;
        _fixtures = new Fixture[_numberOfRounds, _fixturesPerRound];
        for (int round = 0; round < _numberOfRounds; round++)
        {
            for (int index = 0; index < _fixturesPerRound; index++) _fixtures[round, index] = factory.CreateFixture();
        }
        LeagueTable = new(rows);
    }

    [field: NonSerialized]
    public League<RowType> LeagueTable { get; private set; }

    public override int GetNumberOfRounds() => _numberOfRounds;
    public override int GetCurrentRound() => _currentRound;
    public override int GetFixturesForRound(int round) => _fixturesPerRound;
    public override Fixture GetFixture(int round, int index) => _fixtures[round, index];
    public override int[] GetFinishingTeams() => [.. LeagueTable.LeagueRows.Take(_qualifyingTeams).Select(row => row.TeamId)];
    /// <summary>
    /// A round number past the last gives true for whatever team, while NoRound after the end gets
    /// false from the base.
    /// </summary>
    public override bool IsTeamInRound(int teamId, int round) => round >= _numberOfRounds || base.IsTeamInRound(teamId, round);

    /// <summary>Of each team.</summary>
    public int GetNumberOfMatches() => _timesToPlay * (_rowCount - 1);
    public int GetNumberOfRows() => _rowCount;
    public RowType? GetRow(int row) => LeagueTable.GetRow(row);
    public void SetNumberOfQualifiers(int numTeams) => _qualifyingTeams = numTeams;
    public void SortTable() => LeagueTable.Sort();
    public void Begin() => _currentRound = 0;

    public override void SetStartingTeams(int[] teamIds)
    {
        // A copy, since ReplaceTeam writes into this array and would otherwise change the
        // caller's.
        _teamIds = [.. teamIds];
        LeagueTable.SetTeams(teamIds);
    }

    /// <summary>Another team takes over a team's matches, also those that are played. <see cref="OnLoaded"/> must follow.</summary>
    public void ReplaceTeam(int teamId, int successorId)
    {
        _teamIds.AsSpan().Replace(teamId, successorId);
        foreach (var side in _fixtures.Cast<Fixture>().SelectMany(fixture => fixture.Teams))
            if (side.TeamId == teamId) side.TeamId = successorId;
    }

    /// <summary>Draws the fixtures of the starting teams, and begins.</summary>
    public void BuildFixtureList()
    {
        var pairings = RoundRobin.GenerateFixtures(_rowCount, _timesToPlay, offset: Rng.Range(0, _numberOfRounds));
        foreach (var (round, pairs) in pairings.Index())
        {
            foreach (var (fixture, pair) in FixturesOf(round).Zip(pairs))
                fixture.SetTeams(_teamIds[pair.HomeTeamIndex], _teamIds[pair.AwayTeamIndex]);
        }
        Begin();
    }

    public override void OnRoundComplete()
    {
        if (HasEnded()) return;
        SimulateRound();
        // Each round may be added only once, and before the counter moves on: OnLoaded counts just
        // the rounds below the current one.
        AddToTable(_currentRound);
        SortTable();
        _currentRound++;
    }

    /// <summary>A result of the present round is left for the end of that round, or it would count twice.</summary>
    public override void OnLoaded()
    {
        // A fresh table keeps results from counting twice. A reference taken from LeagueTable
        // earlier still shows the old one.
        LeagueTable = new(_rowCount);
        LeagueTable.SetTeams(_teamIds);
        for (int round = 0; round < _currentRound; round++) AddToTable(round);
        SortTable();
    }

    public override void Reset()
    {
        foreach (var fixture in _fixtures) fixture.Reset();
        // The rows lose their team ids too, so SetStartingTeams has to come again before
        // BuildFixtureList, though the stage still has its own list.
        LeagueTable.Reset();
    }

    void AddToTable(int round)
    {
        foreach (var fixture in FixturesOf(round))
        {
            // A team that isn't in the table makes this throw, which is why OnLoaded must follow
            // ReplaceTeam before the next round is added.
            LeagueTable.FindTeamById(fixture.HomeTeamId)!.ApplyFixtureResult(fixture);
            LeagueTable.FindTeamById(fixture.AwayTeamId)!.ApplyFixtureResult(fixture);
        }
    }
}

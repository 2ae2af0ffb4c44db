/*
 * Turns the runner's current league into plain text: one Text per table column, a status line and
 * the round's pairings. Refresh rebuilds everything from the league each time and keeps nothing
 * between calls. It runs once at the start, so later changes show only when it is called again.
 */
namespace Championship.Example;

/// <summary>Writes the sample league's table and its next round out as text.</summary>
public sealed class ExampleLeagueView : Component
{
    public required ExampleTournamentRunner Runner;
    public required Text Status, Fixtures;

    /// <summary>The table's columns, each with what it says of a row.</summary>
    public readonly List<(Text Text, Func<LeagueTeam, string> Cell)> Columns = [];

    /// <summary>
    /// An id without team data leaves the name blank, as a null joins as empty text.
    /// </summary>
    public string NameOf(int teamId) => Runner.GetExample() is not { } league ? ""
        : league.GetTeamData(teamId)?.GetName() + (teamId == league.GetUserTeamId() ? " (you)" : "");

    public void Refresh()
    {
        var league = Runner.GetExample();
        var table = league?.GetLeague(0);
        // Without a league there are no rows, so the null-forgiving lookup never runs.
        LeagueTeam[] rows = [.. Enumerable.Range(0, table?.GetNumberOfRows() ?? 0).Select(place => table!.GetRow(place)!)];
        foreach (var (text, cell) in Columns) text.Value = string.Join('\n', rows.Select(cell));

        // Rounds count from 0, so round 0 of 6 reads "Round 1 of 6".
        Status.Value = league is null ? "No league has been started"
            : league.HasChampionshipEnded() ? $"{NameOf(league.GetWinner())} won the league"
            : $"Round {league.GetRound() + 1} of {league.GetNumberOfRounds()}";
        Fixtures.Value = string.Join('\n', Enumerable.Range(0, league?.GetMatchPlayCount() ?? 0)
            .Select(index => league!.GetFixture(index)!)
            .Select(fixture => $"{NameOf(fixture.HomeTeamId)}  v  {NameOf(fixture.AwayTeamId)}"));
    }

    protected override void Started() => Refresh();
}

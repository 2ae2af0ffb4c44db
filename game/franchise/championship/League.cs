namespace Championship;

/// <summary>A league's table. It is never stored, but added up again from the fixtures.</summary>
public class League<RowType> : LeagueBase where RowType : LeagueTeam, new()
{
    public const int kDefaultLeagueRows = 8;

    /// <summary>In the order in which the teams started, which also decides between equals.</summary>
    public readonly RowType[] TeamList;

    readonly int _timesToPlay;
    int _rowCount;

    public League(int rows = kDefaultLeagueRows, int timesToPlay = 1)
    {
        _rowCount = rows;
        _timesToPlay = timesToPlay;
        TeamList = [.. Enumerable.Range(0, rows).Select(_ => new RowType())];
        OnLoaded();
    }

    /// <summary>The best first, once it is sorted.</summary>
    public RowType[] LeagueRows { get; private set; } = [];

    public override int GetNumberOfRows() => _rowCount;
    public override RowType? GetRow(int row) => LeagueRows.ElementAtOrDefault(row);
    public override RowType? FindTeamById(int teamId) => Array.Find(TeamList, row => row.TeamId == teamId);
    public int GetNumberOfRounds() => RoundRobin.Rounds(_rowCount, _timesToPlay);
    public int GetFixturesForRound(int round) => _rowCount / 2;
    public int GetNumberOfMatches() => _timesToPlay * (_rowCount - 1);
    public void SetNumberOfRows(int rowCount) => _rowCount = rowCount;
    public void OnLoaded() => LeagueRows = [.. TeamList.Take(_rowCount)];

    public void SetTeams(int[] teamIds)
    {
        foreach (var (row, id) in TeamList.Zip(teamIds)) row.TeamId = id;
    }

    public override void Reset()
    {
        foreach (var row in TeamList.Take(_rowCount)) row.Reset();
    }

    public virtual void Sort()
    {
        LeagueRows = [.. TeamList.Take(_rowCount).OrderByDescending(row => (row.TablePoints, row.Difference, row.TieBreak))];
        foreach (var (place, row) in LeagueRows.Index()) row.Position = place;
    }
}

/// <summary>A table, whatever the kind of its rows.</summary>
public abstract class LeagueBase
{
    public abstract int GetNumberOfRows();

    /// <summary>By its place in the table.</summary>
    public abstract LeagueTeam? GetRow(int row);
    public abstract LeagueTeam? FindTeamById(int teamId);
    public abstract void Reset();
}

namespace Championship;

/// <summary>A table, whatever the kind of its rows.</summary>
public abstract class LeagueBase
{
    public abstract int GetNumberOfRows();

    /// <summary>By its place in the table.</summary>
    public abstract LeagueTeam? GetRow(int row);
    public abstract LeagueTeam? FindTeamById(int teamId);
    public abstract void Reset();
}

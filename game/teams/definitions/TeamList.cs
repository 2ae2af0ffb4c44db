namespace ZazovaZido;

/// <summary>The teams that can be chosen for a single match.</summary>
public sealed class TeamList
{
    public TeamData[] teams = [];

    public TeamData? FindTeamById(int id) => Array.Find(teams, team => team?.TeamId == id);
}

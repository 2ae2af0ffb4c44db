namespace ZazovaZido;

/// <summary>The arcade teams of a league or a game mode.</summary>
public sealed class HockeyTeamList
{
    public List<HockeyTeamData> Teams = [];

    public HockeyTeamData? FindTeamById(int teamId) => Teams.Find(team => team?.GetTeamId() == teamId);
    public void Clean() => Teams.RemoveAll(team => team is null);
}

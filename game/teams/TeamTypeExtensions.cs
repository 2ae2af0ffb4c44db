namespace ZazovaZido;

/// <summary>The other side of home or away.</summary>
public static class TeamTypeExtensions
{
    public static Match.TeamType GetOpposingTeamType(this Match.TeamType side) =>
        side == Match.TeamType.Home ? Match.TeamType.Away : Match.TeamType.Home;
}

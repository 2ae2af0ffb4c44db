namespace ZazovaZido;

/// <summary>Makes the team object of one side, still without players.</summary>
public sealed class TeamGenerator
{
    public required Template TeamPrefab;

    /// <summary>Builds those who only sit on the team's bench, in its kit.</summary>
    public Func<KitData, SceneObject>? BuildSubstitutes;

    /// <summary>The team lies dormant and inactive until the match generator has given it its match and its players.</summary>
    public Team GenerateTeam(TeamData teamData, TeamDifficultySettings difficulty, bool isHuman, int score, KitData? kit)
    {
        var team = TeamPrefab.Build().Get<Team>()!;
        team.Owner.Name = teamData.TeamName;

        // Both sides may have chosen the same team or difficulty: each needs its own, or they would wear one kit.
        team.teamData = teamData.Copy();
        team.teamData.ActiveKit = kit;
        team.teamDifficultySettings = difficulty?.Copy()!;
        team.humanControl = isHuman;
        team.score = score;
        if (kit is not null && BuildSubstitutes is not null) team.Owner.Add(BuildSubstitutes(kit));
        return team;
    }
}

namespace Blueline.Content;

/// <summary>The team template, the teams and the difficulty settings.</summary>
public static class TeamContent
{
    /// <summary>Every team, in the order of the table. The first two are equally strong.</summary>
    public static TeamList Teams => Assets.Require<TeamList>("Teams");

    /// <summary>The user's two settings, "Standard" first, then the computer's four from easy to hard.</summary>
    public static TeamDifficultySettings[] Difficulties => Assets.Require<TeamDifficultySettings[]>("Difficulties");

    /// <summary>A copy of the entry with this name, if wanted with another share of the players' attributes.</summary>
    public static TeamDifficultySettings Difficulty(string name, float? statScale = null)
    {
        var settings = Array.Find(Difficulties, entry => entry.Name == name)?.Copy()
            ?? throw Table.Fault("Difficulties", name, "the matches need an entry of this name.");
        settings.statScale = statScale ?? settings.statScale;
        return settings;
    }

    public static void Register()
    {
        Assets.Add("Teams", TeamTable.Read);
        Assets.Add("Difficulties", DifficultyTable.Read);
        Assets.Add("AttributesLevelCurve", () => ArcadeContent.Strength.Hits);
    }

    internal static SceneObject BuildTeam()
    {
        var team = new Team();
        team.teamAI = new TeamAI { team = team };
        return New("Team", team, team.teamAI).Inactive();
    }
}

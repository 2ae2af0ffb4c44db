using Championship;

namespace ZazovaZido;

/// <summary>How the club's league grows with its level, and which teams it is made of.</summary>
public sealed class FranchiseLeagueDefinition : HockeyChampionshipData
{
    /// <summary>The league from a level on.</summary>
    /// <param name="TierTeamsToAddPerLevel">So many of the tier come with each level; the rest are of the one below.</param>
    public sealed record ProgressionData(
        int Tier, int Level, int NumberOfTeams, float PercentLocal = 0, float Difficulty = 0, int TierTeamsToAddPerLevel = 0);

    const int SmallestLeague = 5;

    public int TimesToPlay = 2, NumberPromoted = 2;

    /// <summary>In the order of their levels.</summary>
    public ProgressionData[] Progression = [];

    /// <summary>Without one, the rivals play equally well after every match.</summary>
    public RivalForm? Form;

    public override ChampionshipBase CreateChampionship() => new FranchiseLeague(this);

    public ProgressionData? FindProgressionDataForLevel(int level) =>
        Progression.TakeWhile(row => row.Level <= level).LastOrDefault();

    public ProgressionData? GetNextProgressionData(ProgressionData? progressionData) =>
        Progression.SkipWhile(row => row != progressionData).ElementAtOrDefault(1);

    /// <summary>The club is one of them, though not of those to choose from.</summary>
    public int GetNumberOfTeamsForLevel(int level) =>
        Math.Min(FindProgressionDataForLevel(level)?.NumberOfTeams ?? SmallestLeague, GetNumberOfEligibleTeams() + 1);

    /// <summary>With too few teams to choose from the league is smaller.</summary>
    public int[] GetTeamIDsForLevel(HockeyChampionshipBase champ, int level, int[]? includeTeams, int[]? excludeTeams)
    {
        var row = FindProgressionDataForLevel(level);
        if (row is null) Log.Info("No progression data found for level " + level);
        row ??= new(Tier: 0, Level: 0, SmallestLeague);

        var draw = new LeagueDraw(champ, row, level, excludeTeams);
        foreach (int id in includeTeams?.Where(id => id > 0) ?? []) draw.Include(champ.GetTeamData(id)!, id);
        int[] ids = draw.Fill();
        if (ids.Length < row.NumberOfTeams)
            Log.Info($"Unable to fill league - only {ids.Length} teams allocated of {row.NumberOfTeams}");
        return ids;
    }
}

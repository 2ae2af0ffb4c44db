namespace ZazovaZido;

/// <summary>Fills one season's league by quotas: so many of its tier, of the one below, and of the club's region.</summary>
sealed class LeagueDraw
{
    readonly TeamSearch search;
    readonly FranchiseLeagueDefinition.ProgressionData row;
    readonly int[]? excluded;
    readonly FranchiseTeamInfo.Region region = FranchiseTeamManager.Instance?.GetFranchise().TeamInfo.HomeRegion ?? default;
    readonly List<int> chosen = [];
    int sameTier, lowerTier, local;

    public LeagueDraw(HockeyChampionshipBase champ, FranchiseLeagueDefinition.ProgressionData row, int level, int[]? excluded)
    {
        search = new(champ);
        this.row = row;
        this.excluded = excluded;
        bool growsInto = row is { Tier: > 0, TierTeamsToAddPerLevel: > 0 };
        sameTier = growsInto ? row.TierTeamsToAddPerLevel * (level - row.Level + 1) : row.NumberOfTeams;
        lowerTier = row.NumberOfTeams - sameTier;
        local = (int)(row.PercentLocal * (row.NumberOfTeams - 1) / 100 + 1);
    }

    bool IsFull => chosen.Count >= row.NumberOfTeams;

    public void Include(HockeyTeamData team, int id)
    {
        if (IsFull) return;
        chosen.Add(id);
        if (team.Tier < row.Tier) lowerTier--;
        else sameTier--;
        if (team.IsInRegion(region)) local--;
    }

    public int[] Fill()
    {
        Draw(row.Tier - 1, onlyLocal: true, () => local > 0 && lowerTier > 0);
        Draw(row.Tier, onlyLocal: true, () => local > 0 && sameTier > 0);
        Draw(row.Tier, onlyLocal: false, () => sameTier > 0);
        Draw(row.Tier - 1, onlyLocal: false, () => true);
        return [.. chosen];
    }

    void Draw(int tier, bool onlyLocal, Func<bool> isWanted)
    {
        search.ClearFilters();
        if (onlyLocal) search.FilterByTeamType(region, exclude: false);
        search.FilterByTier(tier);
        search.ExcludeTeams(excluded);
        while (!IsFull && isWanted() && search.ExcludeTeams(chosen) > 0)
        {
            var team = search.GetRandomResult();
            Include(team, team.TeamId);
        }
    }
}

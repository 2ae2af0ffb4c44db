namespace ZazovaZido;

/// <summary>Narrows the teams of a championship step by step, and picks one. Each filter says how many are left.</summary>
public sealed class TeamSearch(HockeyChampionshipBase teamSource)
{
    public const int kEasternAllStars = 25, kWesternAllStars = 61;

    readonly List<HockeyTeamData> _searchResults = teamSource.GetSettings().EligibleTeams.Teams.FindAll(IsAClub);
    List<HockeyTeamData>? _filteredResults;

    List<HockeyTeamData> Results => _filteredResults ??= [.. _searchResults];

    public int Filter() => Results.Count;
    public int FilterByTier(int tier) => Keep(team => team.Tier == tier);
    public int FilterByTeamType(TeamData.TeamType teamType, bool exclude) => Keep(team => team.Type == teamType != exclude);
    public int ExcludeTeam(int teamId) => Keep(team => team.TeamId != teamId);
    public int ExcludeTeams(IEnumerable<int>? teamIds) => Keep(team => teamIds?.Contains(team.TeamId) != true);

    public int FilterByTeamType(FranchiseTeamInfo.Region region, bool exclude) =>
        Keep(team => team.IsInRegion(region) != exclude);

    public int GetNumberOfResults() => _filteredResults?.Count ?? 0;

    /// <summary>There has to be one.</summary>
    public HockeyTeamData GetRandomResult() => Results[Rng.Range(0, Results.Count)];
    public void ClearFilters() => _filteredResults = null;

    public void ClearAll()
    {
        ClearFilters();
        _searchResults.Clear();
    }

    static bool IsAClub(HockeyTeamData team) =>
        team.Type is not (TeamData.TeamType.International or TeamData.TeamType.Debug)
        && team.TeamId is not (kEasternAllStars or kWesternAllStars);

    int Keep(Predicate<HockeyTeamData> passes)
    {
        Results.RemoveAll(team => !passes(team));
        return Results.Count;
    }
}

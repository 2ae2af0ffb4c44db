/*
 * Works on its own list of rows, copied from the source at first use, so filtering leaves the
 * source whole. Filters remove rows through Keep and add up until ClearFilters drops the list; the
 * next use then copies the source afresh. Picks are random among the rows that are left, and null
 * when there are none.
 */
namespace ZazovaZido;

/// <summary>Narrows a list of players step by step, and picks one. Each filter says how many are left.</summary>
public sealed class PlayerSearch(PlayerSearchList? source)
{
    List<PlayerSearchData>? results;

    List<PlayerSearchData> Results => results ??= [.. source?.Players ?? []];

    public int Filter() => Results.Count;
    public int ExcludeTeam(int teamId) => ExcludeTeams([teamId]);
    /// <summary>
    /// A null array excludes nobody: the comparison gives null, which is not true, so the row
    /// stays.
    /// </summary>
    public int ExcludeTeams(int[]? teamIds) => Keep(row => teamIds?.Contains(row.TeamId) != true);
    public int ExcludePlayer(int playerId) => ExcludePlayers([playerId]);
    public int ExcludePlayers(int[]? playerIds) => Keep(row => playerIds?.Contains(row.PlayerId) != true);
    public int FilterByOverall(float min, float max) => Keep(row => row.Overall >= min && row.Overall <= max);
    /// <summary>
    /// Reads as (same position) != exclude. With exclude set, a row of that position gives true !=
    /// true and is dropped, while the others stay.
    /// </summary>
    public int FilterByPosition(PlayerPosition position, bool exclude) => Keep(row => row.Position == position != exclude);

    /// <summary>
    /// Doesn't make the copy, unlike Filter, so it answers 0 until a filter or a pick has run.
    /// </summary>
    public int GetNumberOfResults() => results?.Count ?? 0;
    public PlayerSearchData? GetRandomResult() => AnyOf(Results);
    /// <summary>
    /// Picks from a separate list, so the search itself is not narrowed to the position.
    /// </summary>
    public PlayerSearchData? GetRandomResultForPosition(PlayerPosition position) =>
        AnyOf(Results.FindAll(row => row.Position == position));

    public void ClearFilters() => results = null;

    public void ClearAll()
    {
        ClearFilters();
        // With no source, later searches start from an empty list.
        source = null;
    }

    public PlayerSearchData? GetPlayerByRarity(Card.Rarity rarity, EconomyPackSettings packSettings)
    {
        // Earlier filters, exclusions included, are dropped here. The rating range set next stays
        // in force after the pick.
        ClearFilters();
        FilterByOverall(packSettings.GetMinimumOverall(rarity), packSettings.GetMaximumOverall(rarity));
        return GetRandomResult();
    }

    static PlayerSearchData? AnyOf(List<PlayerSearchData> rows) => rows.Count > 0 ? rows[Rng.Range(0, rows.Count)] : null;

    int Keep(Predicate<PlayerSearchData> passes)
    {
        Results.RemoveAll(row => !passes(row));
        return Results.Count;
    }
}

/// <summary>As much of a player as a search needs.</summary>
public sealed record PlayerSearchData(int PlayerId, int TeamId, PlayerPosition Position, float Overall);

/// <summary>The players that packs can draw.</summary>
public sealed class PlayerSearchList
{
    public PlayerSearchData[] Players = [];
}

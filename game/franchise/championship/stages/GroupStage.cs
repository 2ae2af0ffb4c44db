/*
 * Splits the starting teams into leagues that run in step, and picks those who go on. The first
 * league answers questions about rounds, since all are built with the same number of rows and
 * meetings; calls that change something go to the leagues themselves. SetStartingTeams comes
 * first, then BuildFixtureList, which also begins the leagues, then OnRoundComplete once a round.
 * GetFinishingTeams reads the tables as they were last sorted.
 */
namespace Championship;

/// <summary>Several leagues of one size that are played side by side.</summary>
[Serializable]
public class GroupStage<RowType> : Stage where RowType : LeagueTeam, new()
{
    readonly int _numberOfGroups, _teamsPerGroup;
    int _autoQualifiersPerGroup = 1, _bestLoserQualifiers, _maxQualifiersPerGroup = 1;
    readonly LeagueStage<RowType>[] _leagues;

    public GroupStage(
        ChampionshipData factory, int groups = 1, int rows = LeagueStage<RowType>.kDefaultLeagueRows, int timesToPlay = 1)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(groups);
        _numberOfGroups = groups;
        _teamsPerGroup = rows;
        _leagues = [.. Enumerable.Range(0, groups).Select(_ => new LeagueStage<RowType>(factory, rows, timesToPlay))];
    }

    public League<RowType> GetTable(int index) => _leagues[index].LeagueTable;
    public override int GetNumberOfRounds() => _leagues[0].GetNumberOfRounds();
    public override int GetCurrentRound() => _leagues[0].GetCurrentRound();
    public override int GetFixturesForRound(int round) => _leagues[0].GetFixturesForRound(round) * _numberOfGroups;

    /// <summary>
    /// The index runs on through the groups: with 4 fixtures a round in each, index 6 is fixture 2
    /// of the second group.
    /// </summary>
    public override Fixture GetFixture(int round, int index)
    {
        int inAGroup = _leagues[0].GetFixturesForRound(round);
        return _leagues[index / inAGroup].GetFixture(round, index % inAGroup);
    }

    public void SetNumberOfQualifiers(int numAutoPerGroup, int totalBestLosers)
    {
        _autoQualifiersPerGroup = numAutoPerGroup;
        _bestLoserQualifiers = totalBestLosers;
        // The best losers' share for each group is rounded up, and tells how deep a table is read:
        // 2 automatic places and 4 best losers from 6 groups give 2 + (4 + 5) / 6 = 3 rows.
        _maxQualifiersPerGroup = numAutoPerGroup + (totalBestLosers + _numberOfGroups - 1) / _numberOfGroups;
        foreach (var league in _leagues) league.SetNumberOfQualifiers(_maxQualifiersPerGroup);
    }

    public override void SetStartingTeams(int[] teamIds)
    {
        foreach (var (league, ids) in _leagues.Zip(teamIds.Chunk(_teamsPerGroup))) league.SetStartingTeams(ids);
    }

    /// <summary>Each group's best, then the best of those behind them: by their place first, then as in a table.</summary>
    public override int[] GetFinishingTeams()
    {
        var candidates = _leagues.SelectMany(league => league.LeagueTable.LeagueRows.Take(_maxQualifiersPerGroup).Index());
        // The negated index puts third places before fourth ones in a descending sort. That sort
        // is stable, so equals stay in the order of their groups.
        var bestLosers = candidates.Where(row => row.Index >= _autoQualifiersPerGroup)
            .OrderByDescending(row => (-row.Index, row.Item.TablePoints, row.Item.Difference)).Take(_bestLoserQualifiers);
        var best = candidates.Where(row => row.Index < _autoQualifiersPerGroup);
        return [.. best.Concat(bestLosers).Select(row => row.Item.TeamId)];
    }

    public void BuildFixtureList() => Array.ForEach(_leagues, league => league.BuildFixtureList());
    public void SortTables() => Array.ForEach(_leagues, league => league.SortTable());
    public override void OnRoundComplete() => Array.ForEach(_leagues, league => league.OnRoundComplete());
    public override void OnLoaded() => Array.ForEach(_leagues, league => league.OnLoaded());
    public override void Reset() => Array.ForEach(_leagues, league => league.Reset());
}

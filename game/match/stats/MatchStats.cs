namespace ZazovaZido;

/// <summary>The match's score sheet, by period and team. It only listens.</summary>
public sealed partial class MatchStats : Component
{
    readonly ShootoutStats[] shootouts = [new(), new()];
    readonly int[] worstGoalDifferences = new int[Match.kTeamCount];
    PeriodStats[] periods = [];
    Match match = null!;

    public int PeriodCountIncludingOvertime => match.Rulebook.regulationPeriodCount + 1;
    public TeamPeriodStats[] CurrentPeriodTeamStats => CurrentPeriodStats.TeamPeriodStats;

    public PeriodStats CurrentPeriodStats
    {
        get
        {
            if (Clock.currentPeriodNumber == 0)
                Log.Error("Invalid period number (zero), timekeeping class uses 1-based period numbers.");
            return GetPeriodStats(Math.Max(Clock.currentPeriodNumber, 1), Clock.currentPeriodType);
        }
    }

    TimeKeeping Clock => match.StateManager.timeKeeping;

    public int GetPeriodIndex(int periodNumber, Rulebook.PeriodType periodType) =>
        periodType == Rulebook.PeriodType.Overtime ? match.Rulebook.regulationPeriodCount : periodNumber - 1;

    public int GetTeamIndex(Team team) => (int)(team == match.HomeTeam ? Match.TeamType.Home : Match.TeamType.Away);
    public PeriodStats GetPeriodStats(int periodNumber, Rulebook.PeriodType periodType) =>
        periods[GetPeriodIndex(periodNumber, periodType)];

    public TeamPeriodStats GetTeamPeriodStats(Team team, int periodNumber, Rulebook.PeriodType periodType) =>
        GetPeriodStats(periodNumber, periodType).TeamPeriodStats[GetTeamIndex(team)];

    /// <summary>A team's sheets of all periods, overtime last.</summary>
    public IEnumerable<TeamPeriodStats> AllPeriodsOf(Team team) =>
        periods.Select(period => period.TeamPeriodStats[GetTeamIndex(team)]);

    /// <summary>The shots with which a team scored; own goals and pucks that were never shot have none.</summary>
    public IEnumerable<ShotStat> ScoringShotsOf(Team team) => AllPeriodsOf(team).SelectMany(period => period.GoalStats
        .Where(goal => !goal.OwnGoal).Select(goal => period.ShotStats.ElementAtOrDefault(goal.ShotStatIndex)).OfType<ShotStat>());

    public int GetGoalCountTotal(Team team) => AllPeriodsOf(team).Sum(stats => stats.GoalStats.Count);
    public int GetPenaltyCountTotal(Team team) => AllPeriodsOf(team).Sum(stats => stats.PenaltyStats.Count);

    public int GetGoalCountTotal(Team team, int periodNumber, Rulebook.PeriodType periodType) =>
        GetTeamPeriodStats(team, periodNumber, periodType).GoalStats.Count;

    public int GetGoalCountNoAdvantage(Team team, int periodNumber, Rulebook.PeriodType periodType) =>
        GetTeamPeriodStats(team, periodNumber, periodType).GoalStats.Count(goal => goal.ScoringTeamAdvantage == 0);

    public int GetGoalCountPowerplay(Team team, int periodNumber, Rulebook.PeriodType periodType) =>
        GetTeamPeriodStats(team, periodNumber, periodType).GoalStats.Count(goal => goal.ScoringTeamAdvantage > 0);

    public int GetGoalCountShorthanded(Team team, int periodNumber, Rulebook.PeriodType periodType) =>
        GetTeamPeriodStats(team, periodNumber, periodType).GoalStats.Count(goal => goal.ScoringTeamAdvantage < 0);

    public int GetShotCount(Team team, int periodNumber, Rulebook.PeriodType periodType) =>
        GetTeamPeriodStats(team, periodNumber, periodType).ShotStats.Count;

    public int GetPeriodPossessionPercentage(Team team, int periodNumber, Rulebook.PeriodType periodType) =>
        PossessionShare(team, [GetPeriodStats(periodNumber, periodType)]);

    public int GetMatchPossessionPercentage(Team team) => PossessionShare(team, periods);

    public ShootoutStats GetShootoutStats(Team team) => shootouts[GetTeamIndex(team)];
    public int GetWorstGoalDifference(Team team) => worstGoalDifferences[GetTeamIndex(team)];
    public void SetWorstGoalDifference(Team team, int difference) => worstGoalDifferences[GetTeamIndex(team)] = difference;

    /// <summary>The two shares add up to 100; before anybody has had the puck they are even.</summary>
    int PossessionShare(Team team, PeriodStats[] over)
    {
        float home = Seconds(Match.TeamType.Home), both = home + Seconds(Match.TeamType.Away);
        int homeShare = both > 0 ? Maths.RoundToInt(home / both * 100) : 50;
        return team == match.HomeTeam ? homeShare : 100 - homeShare;

        float Seconds(Match.TeamType side) =>
            over.Sum(period => period.TeamPeriodStats[(int)side].PossessionDurationRinkZone.Sum());
    }
}

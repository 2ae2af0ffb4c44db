using static ZazovaZido.Rulebook.PeriodType;

namespace ZazovaZido;

/// <summary>The goals of every period so far and the figures of the present one. No match shows it by itself.</summary>
public sealed class MatchHUDEndPeriodStats : MatchHUDPanel
{
    /// <summary>The table has a column for so many periods, whatever the rulebook says.</summary>
    public const int Periods = 3;

    /// <summary>A match that wants the panel must add this state.</summary>
    const string ShowingState = $"{StatePaths.Period}.EndPeriodStats";

    public required TeamText HomeTeam, AwayTeam;
    public required Text Title;
    public required SceneObject TopScore, PeriodSummary, MatchSummary, FinalText;

    /// <summary>One side's half of the top panel, its line in the table of goals, and its figures.</summary>
    public sealed class TeamText : TeamBadge
    {
        public required Text TableName, OvertimeGoals, FinalGoals;
        public required Text[] PeriodGoals;
        public required Text EvenStrengthGoals, Shots, PowerplayGoals, ShortHandedGoals, Possession;
    }

    bool InLastPeriod => HasReached(Periods);

    public override void Show()
    {
        Fill(HomeTeam, Match.HomeTeam);
        Fill(AwayTeam, Match.AwayTeam);
        Title.Value = Localisation.Get("HUD/Summary");
        FinalText.SetActive(InLastPeriod);
        SetShown(true);
    }

    public override void Hide() => SetShown(false);

    protected override void Connect()
    {
        if (Match.StateManager.StateMachine[ShowingState] is not { } state) return;
        Listen(state.OnEnterState, Show);
        Listen(state.OnExitState, Hide);
    }

    bool HasReached(int period) => period == 1 || Clock.InOvertime || Clock.currentPeriodNumber >= period;

    void SetShown(bool shown)
    {
        TopScore.SetActive(shown);
        PeriodSummary.SetActive(shown);
        MatchSummary.SetActive(shown);
    }

    void Fill(TeamText block, Team team)
    {
        block.Show(team);
        block.TableName.Value = team.teamData.TeamName;
        WriteGoals(block, team);
        WritePresentPeriod(block, team);
    }

    void WriteGoals(TeamText block, Team team)
    {
        var stats = Match.MatchStats;
        int total = 0;
        for (int period = 1; period <= Periods; period++)
        {
            int goals = period <= Match.Rulebook.regulationPeriodCount ? stats.GetGoalCountTotal(team, period, Regulation) : 0;
            block.PeriodGoals[period - 1].Value = HasReached(period) ? $"{goals}" : "";
            total += goals;
        }
        block.TeamScore?.Set(total);
        block.FinalGoals.Value = InLastPeriod ? $"{stats.GetGoalCountTotal(team)}" : "";
        block.OvertimeGoals.Value = Clock.InOvertime ? $"{stats.GetGoalCountTotal(team, 1, Overtime)}" : "";
    }

    void WritePresentPeriod(TeamText block, Team team)
    {
        var stats = Match.MatchStats;
        int period = Clock.currentPeriodNumber;
        var type = Clock.currentPeriodType;
        block.EvenStrengthGoals.Set(stats.GetGoalCountNoAdvantage(team, period, type));
        block.Shots.Set(stats.GetShotCount(team, period, type));
        block.PowerplayGoals.Set(stats.GetGoalCountPowerplay(team, period, type));
        block.ShortHandedGoals.Set(stats.GetGoalCountShorthanded(team, period, type));
        block.Possession.Value =
            Localisation.Format("Generic/Percent", stats.GetPeriodPossessionPercentage(team, period, type));
    }
}

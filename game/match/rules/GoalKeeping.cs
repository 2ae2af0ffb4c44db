namespace ZazovaZido;

/// <summary>Decides whether a puck in the net counts, and who is credited with it.</summary>
public sealed class GoalKeeping : RuleKeeper
{
    /// <summary>For the match itself, so that everybody else already finds the new score.</summary>
    public readonly Event<ScoredGoalInfo> OnGoalScoredHighPriority = new();
    public readonly Event<ScoredGoalInfo> OnGoalScored = new();

    public bool ShootoutAttemptMayScore { get; private set; }

    public void OnShootoutInPlay() => ShootoutAttemptMayScore = true;

    /// <summary>The attempt has been judged: a puck that still trickles in changes nothing.</summary>
    public void EndShootoutAttempt() => ShootoutAttemptMayScore = false;

    public void OnPuckEnteredGoal(Puck puck, Goal goal)
    {
        if (!Enabled || Match.StateManager.sinBinKeeping.DisallowGoalThisUpdate) return;
        bool counts = Clock.InShootout
            ? ShootoutAttemptMayScore && Match.FindTeam(goal, true) == Match.ShootingTeam
            : Clock.inPlay;
        if (!counts) return;
        EndShootoutAttempt();
        GoalScored(goal);
    }

    public void GoalScored(Goal goal)
    {
        var team = Match.FindTeam(goal, true);
        // A touch of the beaten goalie makes no own goal.
        int last = 0;
        while (Carrier(last) is { linePosition: PlayerPosition.GoalieOrExtra } goalie && goalie.team != team) last++;

        var scorer = Carrier(last);
        var assist = scorer?.team == team && !Clock.InShootout ? TeamMate(last + 1) : null;
        TriggerGoalScored(new(scorer, assist, assist is null ? null : TeamMate(last + 2), goal, team.currentAdvantage));

        Player? TeamMate(int index) => Carrier(index) is { } player && player.team == team ? player : null;
    }

    public void TriggerGoalScored(ScoredGoalInfo goal)
    {
        OnGoalScoredHighPriority.Raise(goal);
        OnGoalScored.Raise(goal);
    }

    protected override void Started()
    {
        if (Match.StateManager.StateMachine[StatePaths.ShootoutInPlay] is { } attempt)
            Listen(attempt.OnEnterState, OnShootoutInPlay);
    }

    Player? Carrier(int index) => Match.StateManager.possessionKeeping.GetPersistentPreviousPossessionPlayer(index);
}

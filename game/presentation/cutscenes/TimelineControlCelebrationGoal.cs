namespace ZazovaZido;

/// <summary>The cut-scene of a goal, about its scorer and the side that it counts for.</summary>
public sealed class TimelineControlCelebrationGoal : TimelineControlBase
{
    ScoredGoalInfo? lastGoal;

    public override void Setup(Match match)
    {
        base.Setup(match);
        Listen(match.StateManager.goalKeeping.OnGoalScoredHighPriority, goal => lastGoal = goal);
    }

    protected override CutSceneSet Cast() =>
        new(Match, Camera, lastGoal is null ? Match.HomeTeam : Match.FindTeam(lastGoal.Goal, true), lastGoal?.ScoringPlayer);
}

namespace ZazovaZido;

/// <summary>The cut-scene celebration of a goal in a close game.</summary>
public sealed class MatchStatePostGoalCelebration : MatchStateBase
{
    public ScoredGoalInfo GoalInfo = null!;

    public override void OnEnter()
    {
        base.OnEnter();
        MatchStateGoalScore.SetupForPostGoalSequence(GoalInfo);
        Stadium.matchTimelines.RandomCelebrationGoal.Play();
    }

    public override void OnExit()
    {
        base.OnExit();
        MatchStateGoalScore.SetupForNormalPlaySequence(Match, GoalInfo);
    }
}

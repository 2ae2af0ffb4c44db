namespace ZazovaZido;

/// <summary>The cut-scene celebration of a goal in a close game.</summary>
public sealed class MatchStatePostGoalCelebration : MatchStateBase
{
    public ScoredGoalInfo GoalInfo = null!;

    TimelineControlBase? cutScene;

    public override void OnEnter()
    {
        base.OnEnter();
        MatchStateGoalScore.SetupForPostGoalSequence(GoalInfo);
        cutScene = Stadium.matchTimelines.RandomCelebrationGoal;
        cutScene.Play();
    }

    public override void OnExit()
    {
        base.OnExit();

        // After a skip it would go on ordering the players about.
        cutScene?.Stop();
        MatchStateGoalScore.SetupForNormalPlaySequence(Match, GoalInfo);
    }
}

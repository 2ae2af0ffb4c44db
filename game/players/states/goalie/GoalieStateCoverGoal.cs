namespace ZazovaZido;

/// <summary>Slides across the crease with the puck and never comes out.</summary>
public sealed class GoalieStateCoverGoal : PlayerStateFollowFormation
{
    protected override void OnAIStateUpdate() => FollowFormationGoalie(stayOnGoalLine: true);
}

namespace ZazovaZido;

/// <summary>A behaviour on a state of a goalie's behaviour machine.</summary>
public abstract class GoalieStateBase : PlayerStateBase
{
    public GoalieStateManager GoalieStateManager => (GoalieStateManager)StateManager;
    public GoaliePlayer GoaliePlayer => (GoaliePlayer)Player;
    public HockeyGoalieMotion GoalieMotion => (HockeyGoalieMotion)PlayerMotion;
}

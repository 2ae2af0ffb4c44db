namespace ZazovaZido;

/// <summary>A behaviour on a sub-machine of a goalie's behaviour machine.</summary>
public abstract class GoalieStateMachineBase : PlayerStateMachineBase
{
    public GoalieStateManager GoalieStateManager => (GoalieStateManager)StateManager;
    public GoaliePlayer GoaliePlayer => (GoaliePlayer)Player;
    public HockeyGoalieMotion GoalieMotion => (HockeyGoalieMotion)PlayerMotion;
}

namespace ZazovaZido;

/// <summary>Falls on any puck that comes within the goalie's reach.</summary>
public class GoalieStateWithoutPossession : GoalieStateMachineBase
{
    protected override void OnAIStateUpdate()
    {
        if (GoalieStateManager.CanSmotherPuck) GoalieStateManager.StartSmother();
    }
}

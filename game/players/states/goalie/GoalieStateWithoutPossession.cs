namespace ZazovaZido;

/// <summary>Falls on any puck that comes within the goalie's reach.</summary>
public class GoalieStateWithoutPossession : GoalieStateMachineBase
{
    protected override void OnAIStateUpdate()
    {
        if (GoalieStateManager.CanSmotherPuck) GoalieStateManager.StartSmother();
    }
}

/// <summary>The goalie watches for a puck to fall on while his own team has it, too.</summary>
public sealed class GoalieStateTeamPossession : GoalieStateWithoutPossession;

namespace ZazovaZido;

/// <summary>Marks the states of a skater whose team does not have the puck.</summary>
public sealed class PlayerStateWithoutPossession : PlayerStateMachineBase
{
    public enum MovementDecision { None = -1, Mark = 0, CoverGoal = 1, ChasePuck = 3, ChasePlayer = 4 }
}

/// <summary>Marks the states of a skater whose team-mate has the puck.</summary>
public sealed class PlayerStateTeamPossession : PlayerStateMachineBase;

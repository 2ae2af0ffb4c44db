namespace ZazovaZido;

/// <summary>Carries the puck to the front of the goal, wide of opponents.</summary>
public sealed class PlayerStateMoveTowardsGoal : PlayerStateCarry
{
    protected override void OnAIStateUpdate() => RushTheSlot(AvoidanceOption.AllWithWidePlayers, 0.5f);
}

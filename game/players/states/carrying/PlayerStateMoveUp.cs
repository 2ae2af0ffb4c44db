namespace ZazovaZido;

/// <summary>Carries the puck straight up the ice, wide of opponents.</summary>
public sealed class PlayerStateMoveUp : PlayerStateCarry
{
    protected override void OnAIStateUpdate() =>
        PlayerMovementAI.GoToVelocity1D(
            Player.GetSprintSpeed(1), TeamAI.TeamHeading, 1, AvoidanceOption.AllWithWidePlayers, 0.8f);
}

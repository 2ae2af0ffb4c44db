namespace ZazovaZido;

/// <summary>Carries the puck out from behind the net, on the side he is already heading for.</summary>
public sealed class PlayerStateMoveRoundGoal : PlayerStateCarry
{
    protected override void OnAIStateUpdate() =>
        CruiseTo(Player.RinkPosition with { X = WingLane * Maths.Sign(PlayerMotion.CurrentVelocityVector.X) }, 1);
}

namespace ZazovaZido;

/// <summary>Swings out to a wing while a team-mate gets back onside.</summary>
public sealed class PlayerStateAvoidOffsideToSide : PlayerStateCarry
{
    protected override void OnAIStateUpdate() => CrossOnside(PlayerMotion.CurrentVelocityVector.X > 0 ? WingLane : -WingLane);
}

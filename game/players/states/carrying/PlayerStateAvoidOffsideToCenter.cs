namespace ZazovaZido;

/// <summary>Cuts to the middle while a team-mate gets back onside.</summary>
public sealed class PlayerStateAvoidOffsideToCenter : PlayerStateCarry
{
    protected override void OnAIStateUpdate() => CrossOnside(0);
}

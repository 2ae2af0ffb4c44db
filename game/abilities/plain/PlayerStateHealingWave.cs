namespace ZazovaZido;

/// <summary>Calls the breather.</summary>
public sealed class PlayerStateHealingWave : PlayerStateSpecialAbilityAttributes<ArcadeSpecialAbilityHealingWave>
{
    public override AnimationState Animation => AnimationState.HealingWave;
}

namespace ZazovaZido;

/// <summary>Shouts; the computer does so only with energy enough to pay for it.</summary>
public sealed class PlayerStateMightyShout : PlayerStateSpecialAbilityAttributes<ArcadeSpecialAbilityMightyShout>
{
    const float LeastEnergy = 0.333f;

    public override AnimationState Animation => AnimationState.MightyShout;

    public override float GetSpecialAbilityOpportunity() => Player.EnergyNormalisedToScaledHP > LeastEnergy ? 1 : 0;
}

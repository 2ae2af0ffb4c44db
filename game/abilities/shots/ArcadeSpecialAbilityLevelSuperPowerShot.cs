namespace ZazovaZido;

/// <summary>The shot at one level, with the radius and the greatest damage of its blast.</summary>
public sealed class ArcadeSpecialAbilityLevelSuperPowerShot : ArcadeSpecialAbilityLevelShot
{
    public float InitialHitDamageEffectRange, InitialHitDamageEffectDamage;
}

namespace ZazovaZido;

/// <summary>The cannonball at one level: the radius of its blast, and the most energy that it takes.</summary>
public sealed class ArcadeSpecialAbilityLevelRollOutTheLongNines : ArcadeSpecialAbilityLevelShot
{
    public float EffectRange, EffectDamage;
}

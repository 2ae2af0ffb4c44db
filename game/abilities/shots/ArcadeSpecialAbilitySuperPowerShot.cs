namespace ZazovaZido;

/// <summary>A shot whose blast hurts everybody around the shooter.</summary>
public sealed class ArcadeSpecialAbilitySuperPowerShot : ArcadeSpecialAbilityShot
{
    public QualityFieldExplosion InitialHitDamageExplosionPrefab = new();
    public bool InitialHitDamageEffectScalesWithDistance;
    public List<ArcadeSpecialAbilityLevelSuperPowerShot> SpecificLevels = [];

    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].ShotPowerModifier);
}

/// <summary>The shot at one level, with the radius and the greatest damage of its blast.</summary>
public sealed class ArcadeSpecialAbilityLevelSuperPowerShot : ArcadeSpecialAbilityLevelShot
{
    public float InitialHitDamageEffectRange, InitialHitDamageEffectDamage;
}

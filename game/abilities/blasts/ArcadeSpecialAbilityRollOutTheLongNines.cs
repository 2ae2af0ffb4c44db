namespace ZazovaZido;

/// <summary>The puck is fired from a cannon, and blows up at the first thing that it meets.</summary>
public sealed class ArcadeSpecialAbilityRollOutTheLongNines : ArcadeSpecialAbilityShot
{
    public QualityFieldExplosion ExplosionPrefab = new();
    public bool EffectScalesWithDistance;

    /// <summary>Where the muzzle is, in metres.</summary>
    public float ForwardDistanceFromWeaponBone = 0.8f;
    public List<ArcadeSpecialAbilityLevelRollOutTheLongNines> SpecificLevels = [];

    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].EffectDamage);
    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].ShotPowerModifier);
}

/// <summary>The cannonball at one level: the radius of its blast, and the most energy that it takes.</summary>
public sealed class ArcadeSpecialAbilityLevelRollOutTheLongNines : ArcadeSpecialAbilityLevelShot
{
    public float EffectRange, EffectDamage;
}

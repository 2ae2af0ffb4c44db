namespace ZazovaZido;

/// <summary>A club smashes the ice, slows the opponents round it and shakes the puck loose.</summary>
public sealed class ArcadeSpecialAbilityAReallyBigStick : ArcadeSpecialAbilityCustom
{
    public QualityFieldExplosion ExplosionPrefab = new();

    /// <summary>How far before him the club lands, in metres.</summary>
    public float ExplosionDistanceForward;

    /// <summary>Shown at the heads of those who are slowed.</summary>
    public QualityFieldGameObject StunnedParticlesPrefab = new();
    public List<ArcadeSpecialAbilityLevelAReallyBigStick> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].SpeedScaleDuration);
    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].EffectRange);
}

/// <summary>How far the smash reaches at one level, and how much and how long it slows.</summary>
public sealed class ArcadeSpecialAbilityLevelAReallyBigStick
{
    public float EffectRange, SpeedScale, SpeedScaleDuration;
}

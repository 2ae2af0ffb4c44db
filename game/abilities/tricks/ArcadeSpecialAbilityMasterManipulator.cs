namespace ZazovaZido;

/// <summary>An opponent falls for its user, passes her the puck and stands there dreaming.</summary>
public sealed class ArcadeSpecialAbilityMasterManipulator : ArcadeSpecialAbilityTargetPlayer
{
    public QualityFieldGameObject TargetPlayerSeducedParticlesPrefab = new();
    public List<ArcadeSpecialAbilityLevelMasterManipulator> SpecificLevels = [];

    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].Range);
    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].DisableDuration);
}

/// <summary>How near the puck must be at one level, and for how many seconds the spell holds.</summary>
public sealed class ArcadeSpecialAbilityLevelMasterManipulator
{
    public float Range, DisableDuration;
}

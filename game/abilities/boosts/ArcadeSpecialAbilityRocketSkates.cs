namespace ZazovaZido;

/// <summary>Rockets at his heels make a skater faster for a while.</summary>
public sealed class ArcadeSpecialAbilityRocketSkates : ArcadeSpecialAbilityAttributes
{
    /// <summary>The flames and trails of one foot.</summary>
    public QualityFieldGameObject ParticlesPrefab = new();
    public List<ArcadeSpecialAbilityLevelRocketSkates> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].BuffDuration);
    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].BuffAmount);
}

/// <summary>The rocket skates at one level; the buff scales his speed.</summary>
public sealed class ArcadeSpecialAbilityLevelRocketSkates : ArcadeSpecialAbilityLevelAttributes;

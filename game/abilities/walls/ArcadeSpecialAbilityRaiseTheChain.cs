namespace ZazovaZido;

/// <summary>A chain across the rink that trips and slows the opponents.</summary>
public sealed class ArcadeSpecialAbilityRaiseTheChain : ArcadeSpecialAbilityWall
{
    /// <summary>Shown on a tripped player for as long as he is slow.</summary>
    public QualityFieldGameObject StunnedParticlesPrefab = new();
    public List<ArcadeSpecialAbilityLevelRaiseTheChain> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].EffectDuration);
}

/// <summary>The chain at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelRaiseTheChain : ArcadeSpecialAbilityLevelWall
{
    /// <summary>The share of his speed that a tripped player keeps, and for how many seconds.</summary>
    public float SpeedScale, SpeedScaleDuration;
}

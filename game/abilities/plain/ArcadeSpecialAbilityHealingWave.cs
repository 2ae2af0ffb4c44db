namespace ZazovaZido;

/// <summary>A wave that gives her own team energy; it is done with its action, and needs no effect.</summary>
public sealed class ArcadeSpecialAbilityHealingWave : ArcadeSpecialAbilityAttributes
{
    /// <summary>Carries the <see cref="ExplosionHealingWave"/>.</summary>
    public Template? ExplosionPrefab;
    public bool EffectScalesWithDistance;
    public List<ArcadeSpecialAbilityLevelHealingWave> SpecificLevels = [];

    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].RegenAmount);
}

/// <summary>How much energy the wave gives at one level, and how far it runs.</summary>
public sealed class ArcadeSpecialAbilityLevelHealingWave
{
    public float RegenAmount, Range;
}

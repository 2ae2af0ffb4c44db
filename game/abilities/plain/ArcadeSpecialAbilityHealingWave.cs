namespace ZazovaZido;

/// <summary>An ability that stops play for a breather; it has no effect of its own.</summary>
public sealed class ArcadeSpecialAbilityHealingWave : ArcadeSpecialAbilityAttributes
{
    /// <summary>Carries an <see cref="Explosion"/>.</summary>
    public Template? ExplosionPrefab;
    public bool EffectScalesWithDistance;
    public List<ArcadeSpecialAbilityLevelHealingWave> SpecificLevels = [];

    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].RegenAmount);
}

namespace ZazovaZido;

/// <summary>A roar that weakens every opponent who hears it, the goalie too.</summary>
public sealed class ArcadeSpecialAbilityTerrifyingRoar : ArcadeSpecialAbilityAttributes
{
    public QualityFieldExplosion ExplosionPrefab = new();
    public bool EffectScalesWithDistance;
    public List<ArcadeSpecialAbilityLevelTerrifyingRoar> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].DebuffDuration);
    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].DebuffAmount);
}

/// <summary>What share of their powers the roar leaves its victims at one level, for how long, and how far it carries.</summary>
public sealed class ArcadeSpecialAbilityLevelTerrifyingRoar
{
    public float DebuffAmount, DebuffDuration, Range;
}

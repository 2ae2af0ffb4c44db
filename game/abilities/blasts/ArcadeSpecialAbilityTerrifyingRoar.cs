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

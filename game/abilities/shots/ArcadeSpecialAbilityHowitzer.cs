namespace ZazovaZido;

/// <summary>A very hard shot from a glowing stick.</summary>
public sealed class ArcadeSpecialAbilityHowitzer : ArcadeSpecialAbilityShot
{
    public QualityFieldGameObject HockeyStickParticlesPrefab = new();
    public List<ArcadeSpecialAbilityLevelHowitzer> SpecificLevels = [];

    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].ShotPowerModifier);
}

/// <summary>The howitzer shot at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelHowitzer : ArcadeSpecialAbilityLevelShot;

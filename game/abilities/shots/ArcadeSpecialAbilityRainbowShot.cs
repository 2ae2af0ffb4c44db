namespace ZazovaZido;

/// <summary>A shot that passes through everybody in its way.</summary>
public sealed class ArcadeSpecialAbilityRainbowShot : ArcadeSpecialAbilityShot
{
    public List<ArcadeSpecialAbilityLevelRainbowShot> SpecificLevels = [];

    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].ShotPowerModifier);
}

/// <summary>The rainbow shot at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelRainbowShot : ArcadeSpecialAbilityLevelShot;

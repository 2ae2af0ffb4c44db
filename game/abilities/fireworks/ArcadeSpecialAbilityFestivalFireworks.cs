namespace ZazovaZido;

/// <summary>A ring of rockets that home on opponents and take their energy.</summary>
public sealed class ArcadeSpecialAbilityFestivalFireworks : ArcadeSpecialAbilityTargetPlayers
{
    /// <summary>Carries a <see cref="Rocket"/>.</summary>
    public required Template RocketPrefab;

    /// <summary>The share of the cruise height over the time of the ascent, both from 0 to 1.</summary>
    public required Curve AscendHeight;
    public float CruiseHeight;
    public List<ArcadeSpecialAbilityLevelFestivalFireworks> SpecificLevels = [];

    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].TotalFireworks);
    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].PerFireworkDamageScale);
}

/// <summary>The fireworks at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelFestivalFireworks : ArcadeSpecialAbilityLevelTargetPlayers
{
    /// <summary>The energy that one rocket takes.</summary>
    public float PerFireworkDamageScale;
    public int TotalFireworks;
}

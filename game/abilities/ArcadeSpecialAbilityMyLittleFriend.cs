namespace ZazovaZido;

/// <summary>The ability that fires a burst of pucks.</summary>
public sealed class ArcadeSpecialAbilityMyLittleFriend : ArcadeSpecialAbilityShot
{
    /// <summary>What the ability does at one level.</summary>
    public sealed record Level(float ShotPowerModifier);

    public List<Level> SpecificLevels = [];
}

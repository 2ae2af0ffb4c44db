namespace ZazovaZido;

/// <summary>A burst of pucks from a gun, of which the last is the match's own.</summary>
public sealed class ArcadeSpecialAbilityMyLittleFriend : ArcadeSpecialAbilityShot
{
    /// <summary>Carries a <see cref="PuckTommyGun"/>.</summary>
    public required Template PuckTommyGunPrefab;
    public float PuckSpeed, TimeBetweenPucks;

    /// <summary>Where the muzzle is.</summary>
    public float ForwardDistanceFromWeaponBone = 0.8f;
    public List<ArcadeSpecialAbilityLevelMyLittleFriend> SpecificLevels = [];

    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].ShotPowerModifier);
    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].PuckCount);
}

/// <summary>The burst at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelMyLittleFriend : ArcadeSpecialAbilityLevelShot
{
    /// <summary>With the match's own puck.</summary>
    public int PuckCount;
}

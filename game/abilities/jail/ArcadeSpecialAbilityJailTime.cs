namespace ZazovaZido;

/// <summary>Locks one opponent up for a while.</summary>
public sealed class ArcadeSpecialAbilityJailTime : ArcadeSpecialAbilityTargetPlayer
{
    /// <summary>Carries a <see cref="JailCell"/>.</summary>
    public required Template JailCellPrefab;
    public List<ArcadeSpecialAbilityLevelJailTime> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].DisableDuration);
}

/// <summary>For how many seconds the jail holds at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelJailTime
{
    public float DisableDuration;
}

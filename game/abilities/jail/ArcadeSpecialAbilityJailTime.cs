namespace ZazovaZido;

/// <summary>Locks one opponent up for a while.</summary>
public sealed class ArcadeSpecialAbilityJailTime : ArcadeSpecialAbilityTargetPlayer
{
    /// <summary>Carries a <see cref="JailCell"/>.</summary>
    public required Template JailCellPrefab;
    public List<ArcadeSpecialAbilityLevelJailTime> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].DisableDuration);
}

namespace ZazovaZido;

/// <summary>A wall of shields across the rink, or round the caster's goal when the puck is already near it.</summary>
public sealed class ArcadeSpecialAbilityShieldWall : ArcadeSpecialAbilityWall
{
    /// <summary>Carries a <see cref="WallShieldGoal"/>.</summary>
    public required Template WallGoalPrefab;
    public List<ArcadeSpecialAbilityLevelShieldWall> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].EffectDuration);
    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].EffectDamage);
}

/// <summary>The shield wall at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelShieldWall : ArcadeSpecialAbilityLevelWall
{
    /// <summary>The energy that an opponent loses each time he runs into it.</summary>
    public float EffectDamage;
}

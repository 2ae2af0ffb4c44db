namespace ZazovaZido;

/// <summary>Traps opponents in giant eggs, from which the strong break out soonest.</summary>
public sealed class ArcadeSpecialAbilityHappyEaster : ArcadeSpecialAbilityTargetPlayers
{
    /// <summary>Carries an <see cref="EasterEgg"/>.</summary>
    public required Template EasterEggPrefab;
    public List<ArcadeSpecialAbilityLevelHappyEaster> SpecificLevels = [];

    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].MaximumTargetPlayers);
}

/// <summary>The eggs at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelHappyEaster : ArcadeSpecialAbilityLevelTargetPlayers
{
    /// <summary>Each second an egg loses its prisoner's body-check power of these.</summary>
    public float EggHP;
}

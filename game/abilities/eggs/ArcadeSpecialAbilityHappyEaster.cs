namespace ZazovaZido;

/// <summary>Traps opponents in giant eggs, from which the strong break out soonest.</summary>
public sealed class ArcadeSpecialAbilityHappyEaster : ArcadeSpecialAbilityTargetPlayers
{
    /// <summary>Carries an <see cref="EasterEgg"/>.</summary>
    public required Template EasterEggPrefab;
    public List<ArcadeSpecialAbilityLevelHappyEaster> SpecificLevels = [];

    public override string GetEffectAmount(int level) => AsText(SpecificLevels[level].MaximumTargetPlayers);
}

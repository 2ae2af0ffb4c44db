namespace Blueline.Content;

/// <summary>The abilities that change their own user for a while.</summary>
static class BoostAbilities
{
    const string Family = "Boosts";

    public static AbilityDefinition[] All => [RocketSkates, ShinobiSkills, MightyShout, TisButAFleshWound];

    static AbilityDefinition RocketSkates => new("RocketSkates", Family, entry => new ArcadeSpecialAbilityRocketSkates
    {
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelRocketSkates
        {
            BuffAmount = level["buffAmount"],
            BuffDuration = level.BelowCooldown("buffDuration"),
        }),
    })
    {
        Effect = () => new SpecialAbilityEffectRocketSkates(),
        State = () => new PlayerStateRocketSkates(),
        Move = new Casting(Action: 1, Unfreeze: 1, Finish: 1).AddTo,
    };

    static AbilityDefinition ShinobiSkills => new("ShinobiSkills", Family, entry => new ArcadeSpecialAbilityShinobiSkills
    {
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelShinobiSkills
        {
            EffectDuration = level.BelowCooldown("effectDuration"),
        }),
    })
    {
        Effect = () => new SpecialAbilityEffectShinobiSkills(),
        State = () => new PlayerStateShinobiSkills(),
        Move = new Casting(Action: 0.85f, Unfreeze: 1.2f, Finish: 1.2f).AddTo,
    };

    static AbilityDefinition MightyShout => new("MightyShout", Family, entry => new ArcadeSpecialAbilityMightyShout
    {
        SpecificLevels = entry.Levels(Buff<ArcadeSpecialAbilityLevelMightyShout>),
    })
    {
        Effect = () => new SpecialAbilityEffectMightyShout(),
        State = () => new PlayerStateMightyShout(),
        Move = new Casting(Action: 0.6f, Unfreeze: 1.4f, Finish: 1.4f).AddTo,
    };

    static AbilityDefinition TisButAFleshWound => new("TisButAFleshWound", Family, entry => new ArcadeSpecialAbilityTisButAFleshWound
    {
        SpecificLevels = entry.Levels(Buff<ArcadeSpecialAbilityLevelTisButAFleshWound>),
    })
    {
        Effect = () => new SpecialAbilityEffectTisButAFleshWound(),
        State = () => new PlayerStateTisButAFleshWound(),
        Move = new Casting(Action: 0.7f, Unfreeze: 1.3f, Finish: 1.3f).AddTo,
    };

    static T Buff<T>(AbilityEntry.Level level) where T : ArcadeSpecialAbilityLevelAttributes, new() => new()
    {
        BuffAmount = level["buffAmount"],
        BuffDuration = level.BelowCooldown("buffDuration"),
        InitialEnergyBoost = level["initialEnergyBoost"],
    };
}

using static Blueline.Content.AbilityTemplates;

namespace Blueline.Content;

/// <summary>The abilities that are nothing but a great shot.</summary>
static class ShotAbilities
{
    const string Family = "Shots";

    public static AbilityDefinition[] All => [SuperPowerShot, Howitzer, RainbowShot];

    static AbilityDefinition SuperPowerShot => new("SuperPowerShot", Family, entry => new ArcadeSpecialAbilitySuperPowerShot
    {
        InitialHitDamageExplosionPrefab = new() { Low = new(() => Blasts.Damage(false)) },
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelSuperPowerShot
        {
            ShotPowerModifier = level["shotPowerModifier"],
            InitialHitDamageEffectRange = level["blastRange"],
            InitialHitDamageEffectDamage = level["blastDamage"],
        }),
    })
    {
        Effect = () => new SpecialAbilityEffectSuperPowerShot(),
        State = () => new PlayerStateSuperPowerShot(),
        Move = new Casting(Action: 1.1f, Unfreeze: 1.1f, Finish: 1.6f).AddTo,
    };

    static AbilityDefinition Howitzer => new("Howitzer", Family, entry => new ArcadeSpecialAbilityHowitzer
    {
        HockeyStickParticlesPrefab = Always(() => New("Glow")),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelHowitzer { ShotPowerModifier = level["shotPowerModifier"] }),
    })
    {
        Effect = () => new SpecialAbilityEffectHowitzer(),
        State = () => new PlayerStateHowitzer(),
        Move = new Casting(Action: 1, Unfreeze: 1, Finish: 1.5f).AddTo,
    };

    static AbilityDefinition RainbowShot => new("RainbowShot", Family, entry => new ArcadeSpecialAbilityRainbowShot
    {
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelRainbowShot { ShotPowerModifier = level["shotPowerModifier"] }),
    })
    {
        Effect = () => new SpecialAbilityEffectRainbowShot(),
        State = () => new PlayerStateRainbowShot(),
        Move = new Casting(Action: 1, Unfreeze: 1, Finish: 1.5f).AddTo,
    };
}

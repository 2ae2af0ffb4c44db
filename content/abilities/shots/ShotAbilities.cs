/*
 * Defines the three abilities that come down to a stronger shot, each as one AbilityDefinition. A
 * definition joins a factory, which turns an entry into the ability object with its looks, sounds
 * and level numbers, to the Effect, State and Move that act it out. The looks are passed on as
 * methods of ShotLooks and not as finished objects: ByQuality takes those with a rich flag, Always
 * those without. The properties are computed, so reading All again builds new definitions.
 */
using static Blueline.Content.AbilityTemplates;

namespace Blueline.Content;

/// <summary>The abilities that are nothing but a great shot.</summary>
static class ShotAbilities
{
    const string Family = "Shots";

    public static AbilityDefinition[] All => [SuperPowerShot, Howitzer, RainbowShot];

    /// <summary>
    /// The blast fills both qualities by hand: Low gets Thunderclap(false), High the rich one. Its
    /// levels carry the range and damage of the blast beside the shot power, which is more than
    /// Shot can fill.
    /// </summary>
    static AbilityDefinition SuperPowerShot => new("SuperPowerShot", Family, entry => new ArcadeSpecialAbilitySuperPowerShot
    {
        InitialHitDamageExplosionPrefab =
            new() { Low = new(() => ShotLooks.Thunderclap(false)), High = new(() => ShotLooks.Thunderclap(true)) },
        InitialHitDamageEffectScalesWithDistance = true,
        Unstoppable = true,
        PuckParticlesPrefab = ByQuality(ShotLooks.Comet),
        CastingParticlesPrefab = Always(ShotLooks.Gathering),
        CastingParticlesOffset = new(0, 2.3f, 0),
        AudioClipStart = Sounds.One("hero_rises"),
        AudioClip = Sounds.One("thunder_shot"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelSuperPowerShot
        {
            ShotPowerModifier = level["shotPowerModifier"],
            InitialHitDamageEffectRange = level["blastRange"],
            InitialHitDamageEffectDamage = level["blastDamage"],
        }),
    })
    {
        // Gathering starts at 0.4 and flows for 0.6, so the lightning stops coming at 1.0, just
        // before the shot at 1.1.
        Effect = () => new SpecialAbilityEffectSuperPowerShot(),
        State = () => new PlayerStateSuperPowerShot(),
        Move = new Casting(Action: 1.1f, Unfreeze: 1.1f, Finish: 1.6f) { Particles = [0.4f] }.AddTo,
    };

    static AbilityDefinition Howitzer => new("Howitzer", Family, entry => new ArcadeSpecialAbilityHowitzer
    {
        Unstoppable = true,
        HockeyStickParticlesPrefab = ByQuality(ShotLooks.BurningStick),
        PuckParticlesPrefab = ByQuality(ShotLooks.Shell),
        CastingParticlesPrefab = Always(ShotLooks.MuzzleBlast),
        CastingParticlesOffset = new(0.7f, 0.3f, 0.9f),
        AudioClipStart = Sounds.One("howitzer_aims"),
        AudioClip = Sounds.One("howitzer_fires"),
        SpecificLevels = entry.Levels(Shot<ArcadeSpecialAbilityLevelHowitzer>),
    })
    {
        // The muzzle blast has the same moment as the action, so flash and shot come together.
        Effect = () => new SpecialAbilityEffectHowitzer(),
        State = () => new PlayerStateHowitzer(),
        Move = new Casting(Action: 1, Unfreeze: 1, Finish: 1.5f) { Particles = [1] }.AddTo,
    };

    static AbilityDefinition RainbowShot => new("RainbowShot", Family, entry => new ArcadeSpecialAbilityRainbowShot
    {
        // So slow a puck would be fished out of the air by any stick.
        Unstoppable = true,
        ShockwaveOnHit = false,
        PuckParticlesPrefab = ByQuality(ShotLooks.Rainbow),
        CastingParticlesPrefab = Always(ShotLooks.PaintedBow),
        CastingParticlesOffset = new(0, 1.3f, 0.5f),
        AudioClipStart = Sounds.One("rainbow_painted"),
        AudioClipMusic = Sounds.One("rainbow_flies"),
        SpecificLevels = entry.Levels(Shot<ArcadeSpecialAbilityLevelRainbowShot>),
    })
    {
        // The bow appears at 0.25 and lasts 0.95, until 1.2, so it still stands when the puck
        // leaves at 1.
        Effect = () => new SpecialAbilityEffectRainbowShot(),
        State = () => new PlayerStateRainbowShot(),
        Move = new Casting(Action: 1, Unfreeze: 1, Finish: 1.5f) { Particles = [0.25f] }.AddTo,
    };

    /// <summary>
    /// Serves the levels that set nothing but the shot power; the new() constraint is what lets it
    /// create T.
    /// </summary>
    static T Shot<T>(AbilityEntry.Level level) where T : ArcadeSpecialAbilityLevelShot, new() =>
        new() { ShotPowerModifier = level["shotPowerModifier"] };
}

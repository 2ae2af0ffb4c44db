/*
 * Defines four abilities that act on the skater who casts them, each as settings, an effect, a
 * player state and a timed move. Looks and colours come from BoostLooks, while Auras makes the
 * renderers that three of the four put over the body. MightyShout and TisButAFleshWound read their
 * levels through the shared Buff method; the other two write theirs out because they read fewer
 * values. Definitions are built afresh whenever All is read.
 */
using static Blueline.Content.AbilityTemplates;

namespace Blueline.Content;

/// <summary>The abilities that change their own user for a while.</summary>
static class BoostAbilities
{
    const string Family = "Boosts";

    public static AbilityDefinition[] All => [RocketSkates, ShinobiSkills, MightyShout, TisButAFleshWound];

    /// <summary>
    /// The casting offset is low and behind the skater, where Ignition belongs; Rocket is the
    /// lasting look and gets none here.
    /// </summary>
    static AbilityDefinition RocketSkates => new("RocketSkates", Family, entry => new ArcadeSpecialAbilityRocketSkates
    {
        ParticlesPrefab = ByQuality(BoostLooks.Rocket),
        CastingParticlesPrefab = Always(BoostLooks.Ignition),
        CastingParticlesOffset = new(0, 0.25f, -0.55f),
        AudioClipStart = Sounds.One("engine_revs"),
        AudioClip = Sounds.One("rockets_ignite"),
        AudioClipMusic = Sounds.One("rockets_burn"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelRocketSkates
        {
            BuffAmount = level["buffAmount"],
            BuffDuration = level.BelowCooldown("buffDuration"),
        }),
    })
    {
        // Ignition starts at 0.55 and its flames flow for 0.45 seconds, so they stop at 1, exactly
        // when the action comes and play goes on.
        Effect = () => new SpecialAbilityEffectRocketSkates(),
        State = () => new PlayerStateRocketSkates(),
        Move = new Casting(Action: 1, Unfreeze: 1, Finish: 1) { Particles = [0.55f] }.AddTo,
    };

    static AbilityDefinition ShinobiSkills => new("ShinobiSkills", Family, entry => new ArcadeSpecialAbilityShinobiSkills
    {
        CastingParticlesPrefab = ByQuality(BoostLooks.SmokeBomb),
        CastingParticlesOffset = new(0, 0.2f, 0.2f),
        ActiveParticlesPrefab = Always(BoostLooks.Wisps),
        FXRendererPrefab = Auras.Ghost(BoostLooks.Shadow.Faded(0.55f)),
        AudioClipStart = Sounds.One("shinobi_sign"),
        AudioClip = Sounds.One("smoke_bomb"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelShinobiSkills
        {
            EffectDuration = level.BelowCooldown("effectDuration"),
        }),
    })
    {
        // The smoke goes off 0.05 before the action, so the cloud is already there when the action
        // comes.
        Effect = () => new SpecialAbilityEffectShinobiSkills(),
        State = () => new PlayerStateShinobiSkills(),
        Move = new Casting(Action: 0.85f, Unfreeze: 1.2f, Finish: 1.2f) { Particles = [0.8f] }.AddTo,
    };

    static AbilityDefinition MightyShout => new("MightyShout", Family, entry => new ArcadeSpecialAbilityMightyShout
    {
        CastingParticlesPrefab = Always(BoostLooks.Shout),
        ActiveParticlesPrefab = Always(BoostLooks.Embers),
        FXRendererPrefab = Auras.Glow(BoostLooks.Fury.Faded(0.8f), bandsASecond: 1.2f),
        AudioClipStart = Sounds.One("deep_breath"),
        AudioClip = Sounds.One("battle_cry"),
        SpecificLevels = entry.Levels(Buff<ArcadeSpecialAbilityLevelMightyShout>),
    })
    {
        // The rings start at 0.55 and flow for 0.6 seconds, so the last leaves at about 1.15,
        // before the unfreezing at 1.4.
        Effect = () => new SpecialAbilityEffectMightyShout(),
        State = () => new PlayerStateMightyShout(),
        Move = new Casting(Action: 0.6f, Unfreeze: 1.4f, Finish: 1.4f) { Particles = [0.55f] }.AddTo,
    };

    static AbilityDefinition TisButAFleshWound => new("TisButAFleshWound", Family, entry =>
        new ArcadeSpecialAbilityTisButAFleshWound
        {
            CastingParticlesPrefab = Always(BoostLooks.Clank),
            CastingParticlesOffset = new(0, 1.5f, 0.35f),
            ActiveParticlesPrefab = Always(BoostLooks.Shields),
            FXRendererPrefab = Auras.Glow(Palette.Ice.Faded(0.75f), bandsASecond: 0.8f),
            AudioClipStart = Sounds.One("knight_salutes"),
            AudioClip = Sounds.One("visor_slams"),
            CollisionAudioClip = Sounds.One("armour_rings"),
            SpecificLevels = entry.Levels(Buff<ArcadeSpecialAbilityLevelTisButAFleshWound>),
        })
    {
        // Clank plays three times; the first comes 0.02 before the action and the last at 1.05,
        // while time is still frozen until 1.3.
        Effect = () => new SpecialAbilityEffectTisButAFleshWound(),
        State = () => new PlayerStateTisButAFleshWound(),
        Move = new Casting(Action: 0.7f, Unfreeze: 1.3f, Finish: 1.3f) { Particles = [0.68f, 0.88f, 1.05f] }.AddTo,
    };

    /// <summary>
    /// Passed as a method group to entry.Levels, which calls it with a level. The constraint gives
    /// access to the three properties on the base class, and new() lets it create the concrete
    /// type.
    /// </summary>
    static T Buff<T>(AbilityEntry.Level level) where T : ArcadeSpecialAbilityLevelAttributes, new() => new()
    {
        // An ability that uses Buff needs all three of these keys in its levels; RocketSkates
        // reads only the first two and so fills its own type.
        BuffAmount = level["buffAmount"],
        BuffDuration = level.BelowCooldown("buffDuration"),
        InitialEnergyBoost = level["initialEnergyBoost"],
    };
}

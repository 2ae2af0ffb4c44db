/*
 * Defines the abilities whose action sets off an explosion. Each definition holds a factory, which
 * fills the ability object with looks from BlastLooks and numbers from the level, and the Effect,
 * State and Move that play it. Three of them move by Casting, with Action and Unfreeze at the same
 * moment. The fourth builds its own chain of states in AddFlight, because there the effect, and
 * not a clip, decides how long the flight lasts.
 */
using static Blueline.Content.AbilityTemplates;
using static Blueline.Content.ModelGraphs;
using static Blueline.Engine.Condition;
using static ZazovaZido.ModelParameters;
using Flight = ZazovaZido.SpecialAbilityEffectToInfinity;

namespace Blueline.Content;

/// <summary>The abilities that send a ring over the ice. They unfreeze as it is set off, or it would wait.</summary>
static class BlastAbilities
{
    const string Family = "Blasts";

    public static AbilityDefinition[] All => [AReallyBigStick, TerrifyingRoar, RollOutTheLongNines, ToInfinity];

    static AbilityDefinition AReallyBigStick => new("AReallyBigStick", Family, entry => new ArcadeSpecialAbilityAReallyBigStick
    {
        ExplosionPrefab = Blasts.ByQuality(BlastLooks.Tremor),
        ExplosionDistanceForward = 2.5f,
        StunnedParticlesPrefab = Always(BlastLooks.Stunned),
        AudioClipStart = Sounds.One("club_heave"),
        AudioClip = Sounds.One("club_smash"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelAReallyBigStick
        {
            EffectRange = level["range"], SpeedScale = level["speedScale"], SpeedScaleDuration = level["duration"],
        }),
    })
    {
        Effect = () => new SpecialAbilityEffectAReallyBigStick(),
        State = () => new PlayerStateAReallyBigStick(),
        Move = new Casting(Action: 0.95f, Unfreeze: 0.95f, Finish: 1.5f).AddTo,
    };

    /// <summary>
    /// The duration is read through BelowCooldown, unlike range and powerScale, so it depends on
    /// the cooldown too and not on its own number alone.
    /// </summary>
    static AbilityDefinition TerrifyingRoar => new("TerrifyingRoar", Family, entry => new ArcadeSpecialAbilityTerrifyingRoar
    {
        ExplosionPrefab = Blasts.ByQuality(BlastLooks.Roar),
        CastingParticlesPrefab = ByQuality(BlastLooks.Breath),
        CastingParticlesOffset = new(0, 1.35f, 0.6f),
        AudioClipStart = Sounds.One("roar"),
        AudioClip = Sounds.One("roar_wave"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelTerrifyingRoar
        {
            DebuffAmount = level["powerScale"], DebuffDuration = level.BelowCooldown("duration"), Range = level["range"],
        }),
    })
    {
        // The breath starts at 0.66 and its frost and rings come for 0.6, until 1.26, so they lead
        // over into the wave at 1.2.
        Effect = () => new SpecialAbilityEffectTerrifyingRoar(),
        State = () => new PlayerStateTerrifyingRoar(),
        Move = new Casting(Action: 1.2f, Unfreeze: 1.2f, Finish: 1.6f) { Particles = [0.66f] }.AddTo,
    };

    static AbilityDefinition RollOutTheLongNines => new("RollOutTheLongNines", Family, entry =>
        new ArcadeSpecialAbilityRollOutTheLongNines
        {
            ExplosionPrefab = Blasts.ByQuality(BlastLooks.Cannonade),
            EffectScalesWithDistance = true,

            // Or it would fall back off a tired goalie whom it has felled.
            Unstoppable = true,
            CastingParticlesPrefab = ByQuality(BlastLooks.MuzzleFlash),
            PuckParticlesPrefab = Always(BlastLooks.Cannonball),
            AudioClipStart = Sounds.One("cannon_fuse"),
            AudioClip = Sounds.One("cannon_fire"),
            SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelRollOutTheLongNines
            {
                ShotPowerModifier = level["shotPowerModifier"], EffectRange = level["range"], EffectDamage = level["damage"],
            }),
        })
    {
        // The muzzle flash starts 0.03 ahead of the action, so it is already there when the shot
        // goes off.
        Effect = () => new SpecialAbilityEffectRollOutTheLongNines(),
        State = () => new PlayerStateRollOutTheLongNines(),
        Move = new Casting(Action: 1, Unfreeze: 1, Finish: 1.5f) { Particles = [0.97f] }.AddTo,
    };

    /// <summary>
    /// Both height curves run from 0 to 1 in time and in height, with straight lines between the
    /// points. The ascent is at 0.1 halfway and at 0.155 after 0.6, and gains more than half its
    /// height in the last 0.15. The descent drops to 0.21 by halfway, hovers until 0.85 and only
    /// then comes down to 0.
    /// </summary>
    static AbilityDefinition ToInfinity => new("ToInfinity", Family, entry => new ArcadeSpecialAbilityToInfinity
    {
        // Above three metres she is out of the picture, so she lingers below that.
        AscendHeight = Curve.Linear((0, 0), (0.25f, 0.03f), (0.5f, 0.1f), (0.7f, 0.21f), (0.85f, 0.45f), (1, 1)),
        DescendHeight = Curve.Linear((0, 1), (0.15f, 0.55f), (0.3f, 0.3f), (0.5f, 0.21f), (0.85f, 0.2f), (1, 0)),
        ExplosionPrefab = Blasts.ByQuality(BlastLooks.Crater),
        EffectScalesWithDistance = true,
        ParticlesPrefab = ByQuality(BlastLooks.Jet),
        ParticlesOffset = new(0, 1, 0.4f),
        CastingParticlesPrefab = ByQuality(BlastLooks.LiftOff),
        AudioClipStart = Sounds.One("countdown"),
        AudioClip = Sounds.One("jet_flight"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelToInfinity
        {
            FlightRange = level["flightRange"], ShockwaveRange = level["range"], ShockwaveDamage = level["damage"],
        }),
    })
    {
        Effect = () => new Flight(),
        State = () => new PlayerStateToInfinity(),
        Move = AddFlight,
    };

    /// <summary>The effect flies her and says by the variant how far she is. Time stands still until she is down.</summary>
    static void AddFlight(GraphMachine machine)
    {
        // The machine's name is the stem of the four clip names and also the argument of the
        // particle call, so the clips must be named after it.
        string clip = machine.Name;
        machine.Once("Cast", clip, 0.7f, 0.15f).To("Rise", Ended);
        // Entering Rise reports the action, and only after that is there a flight to wait for.
        // Rise has no exit on its own end: it holds until the effect moves the variant off the
        // intro value.
        machine.Once("Rise", $"{clip}.Rise", 1, 0).With(new HockeyPlayerMotionSpecialEvent { OnEnter = true, Action = true })
            .Calls(0, nameof(PlayerAnimationEventHandler.PlaySpecialAbilityParticleEffect), machine.Name)
            .To("Land", IsNot(Variant, Flight.kAnimationVariantInFlightIntro));
        // The length is worked out from the effect's own constants, so the clip keeps step with
        // the landing if they change. The exit again waits for the effect, which must set the
        // variant to ActionAndFinish or she never stands up.
        machine.Once("Land", $"{clip}.Land", Flight.kLandingFrames / Flight.kAnimationFrameRate)
            .To("Stand", Is(Variant, Flight.kAnimationVariantActionAndFinish));
        // She is unfrozen as she begins to stand, and the move finishes 0.45 later.
        machine.Once("Stand", $"{clip}.Stand", 0.45f).With(new HockeyPlayerMotionSpecialEvent { OnEnter = true, Unfreeze = true })
            .To("Done", Ended);
        // Finish has a state of its own because the event fires on entry; put on Stand, it would
        // come together with the unfreezing.
        machine.State("Done", new HockeyPlayerMotionSpecialEvent { OnEnter = true, Finish = true });
    }
}

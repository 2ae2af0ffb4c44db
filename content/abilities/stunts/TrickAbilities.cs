/*
 * Defines the four trick abilities, with looks from TrickLooks and numbers from the level. Casting
 * plays the user's own move in each of them. Two need more than that: the spin dodge and the
 * manipulator add a player state through MoreStates, entered on a parameter, and its animation
 * through MoreMoves. In the first this is the dodge of the user herself, in the second what
 * happens to the victim.
 */
using static Blueline.Content.AbilityTemplates;
using static Blueline.Content.ModelGraphs;
using static Blueline.Engine.Condition;
using static ZazovaZido.ModelParameters;

namespace Blueline.Content;

/// <summary>The abilities that win by wit: dodging, conjuring, time travel and charm.</summary>
static class TrickAbilities
{
    const string Family = "Tricks";

    public static AbilityDefinition[] All => [ThreeSixtySpinDodge, AlaShazam, BackToTheFaceOff, MasterManipulator];

    static AbilityDefinition ThreeSixtySpinDodge => new("ThreeSixtySpinDodge", Family, entry =>
        new ArcadeSpecialAbilityThreeSixtySpinDodge
        {
            CastingParticlesPrefab = ByQuality(TrickLooks.Pirouette),
            ActiveParticlesPrefab = Always(TrickLooks.Streamers),
            AudioClipStart = Sounds.One("pirouette"),
            AudioClip = Sounds.One("flourish"),
            AvoidanceAudioClip = Sounds.One("sidestep"),
            SpecificLevels = entry.Levels(level =>
                new ArcadeSpecialAbilityLevelThreeSixtySpinDodge { EffectDuration = level.BelowCooldown("duration") }),
        })
    {
        // The effect begins at 0.95, but she stays frozen for another 0.25 to finish the
        // pirouette.
        Effect = () => new SpecialAbilityEffectThreeSixtySpinDodge(),
        State = () => new PlayerStateThreeSixtySpinDodge(),
        Move = new Casting(Action: 0.95f, Unfreeze: 1.2f, Finish: 1.25f) { Particles = [0.25f] }.AddTo,

        // She dances on the way that the stick points.
        MoreStates = all => all.Action("Spin Away",
                new PlayerStateThreeSixtySpinDodgeAway { humanMode = PlayerStateBlank.HumanMode.HumanWithDrive })
            .On(PlayerParameters.SpecialAbilityThreeSixtySpinDodgeAway),
        MoreMoves = AddSpinAway,
    };

    static AbilityDefinition AlaShazam => new("AlaShazam", Family, entry => new ArcadeSpecialAbilityAlaShazam
    {
        CastingParticlesPrefab = Always(TrickLooks.Wand),
        CastingParticlesOffset = new(-0.4f, 2.5f, 0.3f),
        TargetPlayerOscuringParticlesPrefab = ByQuality(TrickLooks.Vanishing),
        ArrivalParticlesPrefab = Always(TrickLooks.Arrival),
        AudioClipStart = Sounds.One("wand"),
        AudioClip = Sounds.One("poof"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelAlaShazam { TeleportDistance = level["distance"] }),
    })
    {
        // The teleport comes at 0.85 and the wizard is held until 1.45, so 0.6 lies between the
        // two.
        Effect = () => new SpecialAbilityEffectAlaShazam(),
        State = () => new PlayerStateAlaShazam(),

        // The victim stays in his smoke until he is gone.
        Move = new Casting(Action: 0.85f, Unfreeze: 1.45f, Finish: 1.6f) { Particles = [0.15f] }.AddTo,
    };

    /// <summary>
    /// Its levels hold no numbers, so the entry's level is ignored; an object is still made for
    /// each, as the ability expects a list of levels.
    /// </summary>
    static AbilityDefinition BackToTheFaceOff => new("BackToTheFaceOff", Family, entry => new ArcadeSpecialAbilityBackToTheFaceOff
    {
        ParticlesPrefab = ByQuality(TrickLooks.TimeMachine),
        AudioClipStart = Sounds.One("clockwork"),
        AudioClip = Sounds.One("wind_back"),
        SpecificLevels = entry.Levels(_ => new ArcadeSpecialAbilityLevelBackToTheFaceOff()),
    })
    {
        Effect = () => new SpecialAbilityEffectBackToTheFaceOff(),
        State = () => new PlayerStateBackToTheFaceOff(),
        Move = new Casting(Action: 1.2f, Unfreeze: 1.2f, Finish: 1.3f).AddTo,
    };

    static AbilityDefinition MasterManipulator =>
        new("MasterManipulator", Family, entry => new ArcadeSpecialAbilityMasterManipulator
        {
            CastingParticlesPrefab = Always(TrickLooks.Trance),
            CastingParticlesOffset = new(0, 1.3f, 1.7f),
            TargetPlayerSeducedParticlesPrefab = Always(TrickLooks.Hearts),
            AudioClipStart = Sounds.One("trance"),
            AudioClip = Sounds.One("smitten"),
            SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelMasterManipulator
            {
                Range = level["range"], DisableDuration = level.BelowCooldown("duration"),
            }),
        })
    {
        // The victim's side has two halves that share PlayerStateSeduced.StateName: Victim adds
        // the player state and its parameter, and Hold the animation, with a length of 1.6. Keep
        // both on that constant, or state and animation no longer match.
        Effect = () => new SpecialAbilityEffectMasterManipulator(),
        State = () => new PlayerStateMasterManipulator(),

        // She is free as soon as the pass is on its way.
        Move = new Casting(Action: 1.1f, Unfreeze: 1.3f, Finish: 1.3f) { Particles = [0.2f] }.AddTo,
        MoreStates = all => all.Victim(
            PlayerStateSeduced.StateName, PlayerParameters.SpecialAbilityAffectedSeduced, new PlayerStateSeduced()),
        MoreMoves = layer => layer.Hold(AnimationState.Seduced, PlayerStateSeduced.StateName, 1.6f),
    };

    /// <summary>
    /// Adds a small group of states that is active during the spin away and holds one spin for each
    /// side. Either one shows its particles at the start, plays for 0.55 and leaves through End.
    /// </summary>
    static void AddSpinAway(GraphLayer layer)
    {
        const float Seconds = 0.55f;
        // The name comes from the property above and is used for the clips and the particle call.
        // Renaming the property therefore changes which clips are looked for,
        // ThreeSixtySpinDodge.Right and ThreeSixtySpinDodge.Left.
        string clip = nameof(ThreeSixtySpinDodge);
        var spin = layer.During(AnimationState.ThreeSixtySpinDodgeAway, End);
        GraphState Spin(string side) => spin.Once(side, $"{clip}.{side}", Seconds).To(End, Ended)
            .Calls(0, nameof(PlayerAnimationEventHandler.PlaySpecialAbilityParticleEffect), nameof(ThreeSixtySpinDodge));
        // Right has no entry condition, so it takes what Left does not claim: a direction of -0.3
        // spins left, while 0 and 0.3 spin right.
        Spin("Right");
        Spin("Left").EntryWhen(Below(ActionDirection, 0));
    }
}

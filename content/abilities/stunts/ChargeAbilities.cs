/*
 * Defines the two abilities that end their casting in a run. Each factory fills the ability object
 * with looks from ChargeLooks, sounds and the level's body check multiplier. Casting plays the
 * wind-up and then hands over through Then to Run, a looping state that does not end by itself.
 * Action, Unfreeze and Finish fall together, so the player is free at the moment the run begins.
 */
using static Blueline.Content.AbilityTemplates;

namespace Blueline.Content;

/// <summary>The abilities that send their user charging over the ice. Their effects say when the run is over.</summary>
static class ChargeAbilities
{
    const string Family = "Charges";
    const float StrideSeconds = 0.4f;

    public static AbilityDefinition[] All => [TheBigHit, BulldozerCharge];

    static AbilityDefinition TheBigHit => new("TheBigHit", Family, entry => new ArcadeSpecialAbilityTheBigHit
    {
        CastingParticlesPrefab = Always(ChargeLooks.Punch),
        CastingParticlesOffset = new(0, 1.45f, 1.2f),
        ActiveParticlesPrefab = ByQuality(ChargeLooks.Blaze),
        AudioClipStart = Sounds.One("ring_bell"),
        AudioClip = Sounds.One("rush"),
        SpecificLevels = entry.Levels(level =>
            new ArcadeSpecialAbilityLevelTheBigHit { BodyCheckPowerMultiplier = level["checkPowerMultiplier"] }),
    })
    {
        // The two particle moments, 0.2 and 0.42, show the punch twice before the run starts at
        // 0.9. The body check is a further player state, entered through its own parameter, and
        // its hit is guaranteed.
        Effect = () => new SpecialAbilityEffectTheBigHit(),
        State = () => new PlayerStateTheBigHit(),
        Move = new Casting(Action: 0.9f, Unfreeze: 0.9f, Finish: 0.9f) { Particles = [0.2f, 0.42f], Then = Run }.AddTo,
        MoreStates = all => all.Action("Big Hit Body Check", new PlayerStateTheBigHitBodyCheck { ForceGuaranteeBodyCheck = true })
            .On(PlayerParameters.SpecialAbilityTheBigHitBodyCheck),
    };

    static AbilityDefinition BulldozerCharge => new("BulldozerCharge", Family, entry => new ArcadeSpecialAbilityBulldozerCharge
    {
        RedRagPrefab = new(ChargeLooks.Rag),
        HeadSteamParticlesPrefab = Always(ChargeLooks.Steam),
        CastingParticlesPrefab = Always(ChargeLooks.Trample),
        CastingParticlesOffset = new(0, 1.2f, 1),
        ActiveParticlesPrefab = ByQuality(ChargeLooks.Stampede),
        AudioClipStart = Sounds.One("bull_snort"),
        AudioClip = Sounds.One("bull_charge"),
        SpecificLevels = entry.Levels(level =>
            new ArcadeSpecialAbilityLevelBulldozerCharge { BodyCheckPowerMultiplier = level["checkPowerMultiplier"] }),
    })
    {
        // The curve leaves the speed whole up to 0.1 and takes it down to 0 at 0.4, the wrong way
        // round for a distance that grows towards the goal; at 0.25 half is left.
        Effect = () => new SpecialAbilityEffectBulldozerCharge
        {
            ReduceSpeedNearGoalCurve = Curve.Linear((0, 1), (0.1f, 1), (0.4f, 0)),
        },
        State = () => new PlayerStateBulldozerCharge(),
        Move = new Casting(Action: 1.1f, Unfreeze: 1.1f, Finish: 1.1f) { Then = Run }.AddTo,
    };

    /// <summary>
    /// The clip is found by the machine's name, so each ability that uses this needs a clip called
    /// after it with .Run at the end. One stride takes 0.4 and repeats.
    /// </summary>
    static GraphState Run(GraphMachine machine) =>
        machine.Once("Run", $"{machine.Name}.Run", StrideSeconds, 0.15f).Loops();
}

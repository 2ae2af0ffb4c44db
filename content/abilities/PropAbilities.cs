/*
 * Builds one AbilityDefinition for each of eight abilities and hands them out through All. A
 * definition joins a lambda, which turns an AbilityEntry into a settings object, with factories
 * for the effect and the player state and with a Casting that adds the caster's move. The settings
 * take their prefabs from WallTemplates and PropTemplates, their bursts from PropParticles and the
 * numbers of each level from the entry. The times of a Casting are seconds within one move, so
 * Action, Unfreeze, Finish and Particles must be read against one another and against the clip.
 */
using static Blueline.Content.AbilityTemplates;

namespace Blueline.Content;

/// <summary>The abilities that bring things on to the ice. Their times follow the clips of art/moves/summons.py.</summary>
static class PropAbilities
{
    /// <summary>
    /// Second argument of all eight definitions, so a change here moves the whole group at once.
    /// </summary>
    const string Family = "Props";

    /// <summary>Time stays frozen for the whole flight, or an opponent could take the puck off the bird.</summary>
    const float ParrotFlight = 3;

    /// <summary>Seconds of play from one shot of the gun to the next: slow motion, which lasts for 0.3, shows five of them.</summary>
    const float TimeBetweenShots = 0.07f;

    /// <summary>
    /// A getter and not a stored array: each read builds the definitions and their Casting objects
    /// anew, so two reads give different instances. An ability left out of this list can't be
    /// reached from outside, since the properties below are private.
    /// </summary>
    public static AbilityDefinition[] All =>
        [ShieldWall, RaiseTheChain, PrettyPolly, JailTime, HappyEaster, Fireworks, Riches, MyLittleFriend];

    /// <summary>
    /// The lambda runs only when it is given an entry, so reading All makes none of these
    /// templates, particles or sounds.
    /// </summary>
    static AbilityDefinition ShieldWall => new("ShieldWall", Family, entry => new ArcadeSpecialAbilityShieldWall
    {
        WallPrefab = new(WallTemplates.Line),
        WallGoalPrefab = new(WallTemplates.RoundTheGoal),
        ZPositionFirst = 12,
        CastingParticlesPrefab = Always(PropParticles.ShieldSlam),
        CastingParticlesOffset = Vector3.UnitZ,
        AudioClipStart = Sounds.One("war_horn"),
        AudioClip = Sounds.One("shields_land"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelShieldWall
        {
            EffectDuration = level.BelowCooldown("effectDuration"),
            EffectDamage = level["effectDamage"],
        }),
    })
    {
        // The burst and the action share 0.92, so ShieldSlam shows at the moment of the action; if
        // the clip is retimed, both numbers have to move.
        Effect = () => new SpecialAbilityEffectShieldWall(),
        State = () => new PlayerStateShieldWall(),
        Move = new Casting(Action: 0.92f, Unfreeze: 1.55f, Finish: 1.55f) { Particles = [0.92f] }.AddTo,
    };

    /// <summary>
    /// ZPositionSecond goes together with UseZPositionSecond; ShieldWall sets neither and gives
    /// only a first position.
    /// </summary>
    static AbilityDefinition RaiseTheChain => new("RaiseTheChain", Family, entry => new ArcadeSpecialAbilityRaiseTheChain
    {
        WallPrefab = new(WallTemplates.Chain),
        ZPositionFirst = 9,
        ZPositionSecond = 18,
        UseZPositionSecond = true,
        StunnedParticlesPrefab = Always(PropParticles.Stunned),
        CastingParticlesPrefab = Always(PropParticles.Forge),
        CastingParticlesOffset = new(0, 0.4f, 0.5f),
        AudioClipStart = Sounds.One("anvil"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelRaiseTheChain
        {
            EffectDuration = level.BelowCooldown("effectDuration"),
            SpeedScale = level["speedScale"],
            SpeedScaleDuration = level["speedScaleDuration"],
        }),
    })
    {
        // Forge plays twice, at 0.22 and 0.68, both ahead of the action at 0.82.
        Effect = () => new SpecialAbilityEffectRaiseTheChain(),
        State = () => new PlayerStateRaiseTheChain(),
        Move = new Casting(Action: 0.82f, Unfreeze: 1.4f, Finish: 1.4f) { Particles = [0.22f, 0.68f] }.AddTo,
    };

    /// <summary>
    /// The string is the name that the definition carries, and it need not match the property:
    /// Fireworks and Riches differ from theirs too. Renaming the property therefore leaves the
    /// ability's name as it was.
    /// </summary>
    static AbilityDefinition PrettyPolly => new("PrettyPollyStrikesAgain", Family, entry =>
        new ArcadeSpecialAbilityPrettyPollyStrikesAgain
        {
            ParrotPrefab = new(PropTemplates.Bird),
            CastingParticlesPrefab = Always(PropParticles.Feathers),
            AudioClipStart = Sounds.One("parrot_flight"),
            AudioClip = Sounds.One("loot"),
            SpecificLevels =
                entry.Levels(level => new ArcadeSpecialAbilityLevelPrettyPollyStrikesAgain { Range = level["range"] }),
        })
    {
        // ParrotFlight sets the effect's Duration, the Unfreeze and the second burst, so the three
        // stay together when the flight is retimed. The action at 2.9 comes 0.1 before time runs
        // again, and the move goes on for 0.15 after it.
        Effect = () => new SpecialAbilityEffectPrettyPollyStrikesAgain { ParrotOffset = new(3, 1.1f), Duration = ParrotFlight },
        State = () => new PlayerStatePrettyPollyStrikesAgain(),
        Move = new Casting(Action: 2.9f, Unfreeze: ParrotFlight, Finish: 3.15f) { Particles = [0.6f, ParrotFlight] }.AddTo,
    };

    static AbilityDefinition JailTime => new("JailTime", Family, entry => new ArcadeSpecialAbilityJailTime
    {
        JailCellPrefab = new(PropTemplates.Jail),
        CastingParticlesPrefab = Always(PropParticles.Badge),
        CastingParticlesOffset = new(0.2f, 1.5f, 1.1f),
        AudioClipStart = Sounds.One("showdown"),
        AudioClip = Sounds.One("jail_lands"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelJailTime
        {
            DisableDuration = level.BelowCooldown("disableDuration"),
        }),
    })
    {
        // MoreStates and MoreMoves belong together: the first registers the victim's state under
        // its name and animator parameter, the second adds the "Jailed" move for that state.
        Effect = () => new SpecialAbilityEffectJailTime(),
        State = () => new PlayerStateJailTime(),
        Move = new Casting(Action: 0.8f, Unfreeze: 1.45f, Finish: 1.45f) { Particles = [0.8f] }.AddTo,
        MoreStates = states => states.Victim(
            PlayerStateJailed.StateName, PlayerParameters.SpecialAbilityAffectedJailed, new PlayerStateJailed()),
        MoreMoves = moves => moves.Hold(AnimationState.Jailed, "Jailed", 2),
    };

    /// <summary>
    /// InTurn starts its count inside the lambda, so each settings object has its own run of eggs:
    /// kinds 1, 2 and 3, then 1 again for the fourth.
    /// </summary>
    static AbilityDefinition HappyEaster => new("HappyEaster", Family, entry => new ArcadeSpecialAbilityHappyEaster
    {
        EasterEggPrefab = PropTemplates.InTurn(PropTemplates.Egg),
        CastingParticlesPrefab = Always(PropParticles.Sweets),
        CastingParticlesOffset = new(0, 1.5f, 0.2f),
        AudioClipStart = Sounds.One("bunny_hops"),
        AudioClip = Sounds.One("eggs_drop"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelHappyEaster
        {
            MaximumTargetPlayers = level.Whole("maximumTargetPlayers"),
            EggHP = level.Whole("eggHP"),
        }),
    })
    {
        // The sweets fly at 0.66, which is 0.24 before the action. The victim's state and its held
        // move come as a pair, as in JailTime.
        Effect = () => new SpecialAbilityEffectHappyEaster(),
        State = () => new PlayerStateHappyEaster(),
        Move = new Casting(Action: 0.9f, Unfreeze: 1.45f, Finish: 1.45f) { Particles = [0.66f] }.AddTo,
        MoreStates = states => states.Victim(
            PlayerStateEgged.StateName, PlayerParameters.SpecialAbilityAffectedEgged, new PlayerStateEgged()),
        MoreMoves = moves => moves.Hold(AnimationState.Egged, "Egged", 0.6f),
    };

    /// <summary>
    /// AscendHeight starts slowly: it gains 0.2 over the first 0.35 of its range, 0.68 over the
    /// next 0.45 and the last 0.12 at the end.
    /// </summary>
    static AbilityDefinition Fireworks => new("FestivalFireworks", Family, entry => new ArcadeSpecialAbilityFestivalFireworks
    {
        RocketPrefab = PropTemplates.InTurn(PropTemplates.Firework),
        AscendHeight = Curve.Smooth((0, 0), (0.35f, 0.2f), (0.8f, 0.88f), (1, 1)),
        CruiseHeight = 3.6f,
        AudioClipStart = Sounds.One("fuses"),
        AudioClip = Sounds.One("rockets_rise"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelFestivalFireworks
        {
            MaximumTargetPlayers = level.Whole("maximumTargetPlayers"),
            TotalFireworks = level.Whole("totalFireworks"),
            PerFireworkDamageScale = level["perFireworkDamageScale"],
        }),
    })
    {
        // No Particles are listed because the settings name no CastingParticlesPrefab. From the
        // action at 0.15 to the unfreezing at 1.8 there are 1.65 seconds.
        Effect = () => new SpecialAbilityEffectFestivalFireworks(),
        State = () => new PlayerStateFestivalFireworks(),

        // The action lights the fuses; play goes on before the first rocket can strike, which would not hurt in frozen time.
        Move = new Casting(Action: 0.15f, Unfreeze: 1.8f, Finish: 1.8f).AddTo,
    };

    /// <summary>
    /// ByQuality takes a builder with a bool, such as CoinsScattered, and Always takes one without,
    /// such as CoinShower; the builder's signature decides which of them fits.
    /// </summary>
    static AbilityDefinition Riches => new("RichesBeyondCompare", Family, entry => new ArcadeSpecialAbilityRichesBeyondCompare
    {
        CoinHeapPrefab = new(PropTemplates.Heap),
        CoinHeapCollisionParticlesPrefab = ByQuality(PropParticles.CoinsScattered),
        AlphaLevelForHumanCoinPiles = 0.6f,
        MinimumTimeBetweenDrops = 0.4f,
        CastingParticlesPrefab = Always(PropParticles.CoinShower),
        AudioClipStart = Sounds.One("cash_register"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelRichesBeyondCompare
        {
            TotalDuration = level["totalDuration"],
            CoinHeapDuration = level["coinHeapDuration"],
            Damage = level["damage"],
        }),
    })
    {
        // CoinShower emits for 0.5 seconds, so from 0.54 it lasts to about 1.04, just past the
        // action and before play goes on at 1.3.
        Effect = () => new SpecialAbilityEffectRichesBeyondCompare(),
        State = () => new PlayerStateRichesBeyondCompare(),
        Move = new Casting(Action: 1, Unfreeze: 1.3f, Finish: 1.3f) { Particles = [0.54f] }.AddTo,
    };

    static AbilityDefinition MyLittleFriend => new("MyLittleFriend", Family, entry => new ArcadeSpecialAbilityMyLittleFriend
    {
        PuckTommyGunPrefab = new(PropTemplates.ExtraPuck),
        PuckSpeed = 42,
        TimeBetweenPucks = TimeBetweenShots,
        CastingParticlesPrefab = Always(PropParticles.Muzzle),
        CastingParticlesOffset = new(0.42f, 1.15f, 1.3f),
        AudioClipStart = Sounds.One("gun_drawn"),
        AudioClip = Sounds.One("gun_shot"),
        SpecificLevels = entry.Levels(level => new ArcadeSpecialAbilityLevelMyLittleFriend
        {
            PuckCount = level.Whole("puckCount"),
            ShotPowerModifier = level["shotPowerModifier"],
        }),
    })
    {
        // With all three times at 0.75, play goes on as soon as the action comes, and Then adds
        // the looping Fire state. Its length is the same constant as TimeBetweenPucks, so one
        // round of the clip goes with one puck; separate numbers would let them drift apart.
        Effect = () => new SpecialAbilityEffectMyLittleFriend(),
        State = () => new PlayerStateMyLittleFriend(),
        Move = new Casting(Action: 0.75f, Unfreeze: 0.75f, Finish: 0.75f)
        {
            Then = machine => machine.State("Fire").Plays("MyLittleFriend.Fire").Lasts(TimeBetweenShots).Loops(),
        }.AddTo,
    };
}

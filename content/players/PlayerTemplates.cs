/*
 * Builds the generators from which skaters and goalies are made. Each generator holds a function
 * that builds the template, and a finishing step for what needs bones. Skater and Goalie create
 * the player, his motion and his state manager with their own settings and graphs; Assemble then
 * wires these to each other and hangs them on the character. The same instances are shared between
 * the player, the manager, the recorder and the enabler, so a part that is replaced must be
 * replaced in all of them.
 */
namespace Blueline.Content;

/// <summary>Skaters and goalies as a match needs them: everything that makes a character play.</summary>
public static class PlayerTemplates
{
    public static PlayerGenerator SkaterGenerator() => Generator(Looks.Skaters, Skater);
    public static PlayerGenerator GoalieGenerator() => Generator(Looks.Goalies, Goalie);

    /// <summary>
    /// The template is passed as a function, not as a finished object. FitBones waits for Finish,
    /// because the head and limbs it looks up come with the finished character.
    /// </summary>
    static PlayerGenerator Generator(PlayerMeshTemplateMaster looks, Func<SceneObject> template)
    {
        var generator = Generators.ForCharacters(looks);
        generator.PlayerPrefab = new(template);
        generator.Finish += character => FitBones(character.Root);
        return generator;
    }

    /// <summary>What hangs on the bones, which a template doesn't have yet.</summary>
    static void FitBones(SceneObject character)
    {
        character.Get<PlayerEnergy>()!.DazedStarsEffect = PlayerEffects.AddStars(character.Child(PlayerBones.Head)!);
        PlayerVolumes.AddLimbs(character);
    }

    static SceneObject Skater()
    {
        var player = new Player
        {
            energy = Tuned(new PlayerEnergy()), arcadeAttributes = new(), speedModifiers = SpeedModifiers(),
            specialAbility = AbilityTemplates.ForSkater(),
        };
        // The manager needs its playerIK before Assemble, which reads it from there. Only the
        // skater's sets resetPerFrame.
        var manager = new PlayerStateManager { player = player, playerIK = new() { resetPerFrame = true } };
        var skater = Assemble(Body(), player, new HockeyPlayerMotion { player = player }, manager,
            ModelGraphs.Skater(), BehaviourGraphs.Skater());
        var charge = new PowerShotMarker { AllRounderHeight = 2.2f, BruiserHeight = 2.35f, TricksterHeight = 2.1f };
        // These are added after Assemble because the charge marker is built from the finished
        // skater. The ability sits on an object of its own, which is hung on him here.
        return skater.With(player.specialAbility.Owner, Wakes.ChargeMarker(skater), charge);
    }

    static SceneObject Goalie()
    {
        var player = new GoaliePlayer
        {
            energy = Tuned(Padded()), arcadeAttributes = new(), speedModifiers = SpeedModifiers(),
            saveParameters = GoalieStances.Skate,
        };
        var manager = new GoalieStateManager { player = player, playerIK = new() };
        return Assemble(Body(), player, new HockeyGoalieMotion { player = player }, manager,
            ModelGraphs.Goalie(), BehaviourGraphs.Goalie());
    }

    /// <summary>
    /// The balance of scoring: hardly any shot floors a fresh goalie, but he recovers slowly, so that pressure tells.
    /// Once down he is up again after about seven seconds, a little later than a skater.
    /// </summary>
    static GoalieEnergy Padded() => new()
    {
        RegenTime = 75,
        WristShotPowerScale = 1.12f,
        SlapShotPowerScaleRange = new(1.16f, 1.26f),
        SlapShotUnstoppablePowerScale = 1.33f,
        KnockedOutGetUpPercentPuckShot = 0.1f,
        KnockedOutGetUpPercentGeneral = 0.1f,
    };

    /// <summary>A shot hurts most from close by.</summary>
    static PlayerEnergy Tuned(PlayerEnergy energy)
    {
        // The curve gives full weight up to 0.2 and falls smoothly to none at 0.9. The energy
        // passed in is changed and handed back, so a GoalieEnergy keeps its own settings.
        energy.DistanceDamageCurve = Curve.Smooth((0.2f, 1), (0.9f, 0));
        return energy;
    }

    /// <summary>
    /// Each prefab wraps a function that builds a new object holding one kind of modifier.
    /// </summary>
    static PlayerSpeedModifiers SpeedModifiers() => new()
    {
        PlayerSpeedModifierFixedDurationPrefab = new(() => New("Speed Modifier", new PlayerSpeedModifierFixedDuration())),
        PlayerSpeedModifierWhileSourcePlayerEffectActivePrefab =
            new(() => New("Speed Modifier", new PlayerSpeedModifierWhileSourcePlayerEffectActive())),
    };

    static SceneObject Body() => New("Player", Layer.CollisionPlayer, new LodGroup());

    /// <summary>
    /// Expects a player whose energy, arcadeAttributes and speedModifiers are already set, since
    /// they are attached here as components. It returns the same character it was given.
    /// </summary>
    static SceneObject Assemble(
        SceneObject character, Player player, HockeyPlayerMotion motion, PlayerStateManager manager,
        StateGraph moves, StateGraph behaviour)
    {
        // Two animators run side by side: the model poses the body and moves it by root motion,
        // while the mind runs the behaviour states on a child object together with the manager.
        Animator model = new() { Graph = moves, ApplyRootMotion = true }, mind = new() { Graph = behaviour };
        var steering = new PlayerMovementAI { playerMotion = motion, playerStateManager = manager };
        var ik = manager.playerIK;
        var spray = PlayerEffects.IceSpray();
        var checkRange = new BodyCheckTrigger { stateManager = manager };

        manager.playerMovementAI = steering;
        player.stateManager = manager;
        player.movementAI = steering;
        player.fixedMotion = new() { Player = player };
        player.recorder = new()
        {
            AdditionalBehaviours = [player, manager, steering, motion, ik, player.energy, player.fixedMotion],
        };
        // This list differs from the recorder's: it has the model, the spray and the check range,
        // but leaves out the player, his energy and his fixedMotion. A new behaviour has to be
        // considered for both.
        player.playerEnabler = new() { Behaviours = [manager, steering, motion, model, ik, spray, checkRange] };
        // The body checks are states inside the behaviour graph, so they are reached through the
        // mind, which must have its graph by now.
        foreach (var check in mind.Behaviours<PlayerStateBodyCheck>()) PlayerEffects.Equip(check);

        character.With(
            new Body { IsUpright = true, UseGravity = false, Mass = 90 }, model,
            player, motion, steering, ik, player.arcadeAttributes, player.energy, player.speedModifiers, player.fixedMotion,
            player.playerEnabler, player.recorder, new PlayerAnimationEventHandler(), spray,
            New("Behaviour", mind, manager),
            PlayerEffects.Highlight());
        // The check range was created above so that the enabler's list and the trigger volume hold
        // the same instance.
        PlayerVolumes.Add(character, manager, checkRange);
        PlayerSounds.Add(character);
        return character;
    }
}

using static Blueline.Engine.Condition;

namespace Blueline.Content;

/// <summary>What a screen needs to show characters in the round: their generator, their moves and their wave of light.</summary>
public static class MenuCharacters
{
    const float WaveSeconds = 0.55f, EaseSeconds = 0.25f;

    /// <summary>So many of the ways in which skaters celebrate a goal.</summary>
    const int Cheers = 6;

    /// <summary>Stands for all who have no idle of their own; the graph begins in his.</summary>
    const string Anyone = "Anyone";

    /// <summary>The mark by which the part of a character that the wave has not reached is kept out of the picture.</summary>
    const int Hidden = 1;

    /// <summary>
    /// On an object of its own, which must be active while characters come and go. The wave hides them only from the camera of
    /// a <see cref="Diorama"/>.
    /// </summary>
    public static MenuPlayerGenerator Generator(Camera camera)
    {
        // They face the camera, and are dressed while it looks: their numbers needn't be as sharp as in a match.
        var tailor = Generators.ForTeams();
        tailor.OverlayTextureSize = KitOverlay.kReferenceSize / 2;
        var generator = new MenuPlayerGenerator
        {
            PlayerGenerator = ForMenus(goalie: false),
            GoaliePlayerGenerator = ForMenus(goalie: true),
            TeamGenerator = tailor,
            Camera3D = camera,
            RevealWaveFX = new(Wave),
            RevealStencilFillFX = new(Fill),
            ReflectCubemap = Surroundings.Paint(StadiumLook.All[0]),
        };
        New("Menu players", generator, generator.PlayerGenerator, generator.GoaliePlayerGenerator, generator.TeamGenerator);
        return generator;
    }

    /// <summary>A box that shows these objects, in a light of their own, to a camera that stands among them.</summary>
    public static SceneObject View(Camera camera, params ReadOnlySpan<IPart> parts)
    {
        var light = new Light { Enabled = false };
        var diorama = New("Diorama", new Diorama { Light = light }, New("Light", light).Turned(35, 25, 0)).With(parts);
        return Box("View", new DioramaView { Camera = camera }, diorama);
    }

    /// <summary>A golden light that fills him from the skates up while he is upgraded.</summary>
    internal static void AddUpgradeGlow(SceneObject character, Camera camera, float seconds)
    {
        const float AboveHisHead = 2.6f;
        var glow = new FXRenderer
        {
            Objects = [character], Camera = camera,
            EffectMaterial = new Material("OutlineFill") { Blend = Blend.Alpha }.With(PowerShotMarker.FillColor, Palette.Gold),
            ParameterTracks = { [PowerShotMarker.FillValue] = FXParameterTrack.Of(Curve.Linear((0, 0), (1, AboveHisHead))) },
            Duration = seconds, LoopMode = FXRenderer.Loop.NoLoop,
            TimeToLive = seconds + 0.1f, EndLifeAction = FXRenderer.EndOfLifeAction.Disable,
        };
        character.Get<MenuPlayer>()!.UpgradeGlow = character.Add(New("Upgrade glow", glow).Inactive());
    }

    internal static SceneObject Template(bool goalie) =>
        New("Character", new LodGroup(), new Animator { Graph = Moves(goalie) }, new MenuPlayer()).Inactive();

    /// <summary>The clips in which a look idles, shows off, and cheers for an upgrade.</summary>
    static (string Idle, string Spot, string Upgrade) ClipsOf(string look, bool goalie) =>
        goalie ? ("Portrait", "Taunt.0", "Celebrate.0")
        : look == Anyone ? ("Portrait", "Taunt.0", "Upgrade")
        : ($"{look}.Idle", $"{look}.Taunt", "Upgrade");

    static PlayerGenerator ForMenus(bool goalie)
    {
        var generator = Generators.ForCharacters(goalie ? Looks.Goalies : Looks.Skaters);
        generator.Prefab = new(() => Template(goalie));

        // The pool is emptied with each match, and these characters release their meshes themselves.
        generator.UseMeshPool = false;
        generator.Stencil = true;
        generator.StencilRef = Hidden;
        generator.StencilCompare = Stencil.Comparison.NotEqual;
        generator.StencilReadMask = Hidden;
        return generator;
    }

    // It names no root bone, so that no clip carries a character off his spot.
    static StateGraph Moves(bool goalie)
    {
        var graph = new StateGraph(MachineRole.Model)
        {
            ClipFile = goalie ? "Moves/goalie" : "Moves/skater", MoreClipFiles = goalie ? [] : ["Moves/manners"],
        }.Triggers(MenuPlayer.SpotTrigger, MenuPlayer.UpgradeTrigger);

        // Each breathes at a pace of his own.
        float pace = Rng.Cosmetic.Range(0.88f, 1.08f);
        var cast = Looks.All.Where(look => Looks.IsOfTheCast(look) && Looks.IsGoalie(look) == goalie);
        foreach (string look in cast.Prepend(Anyone))
        {
            var clips = ClipsOf(look, goalie);
            var idle = graph.Base.State(MenuPlayer.IdleStateOf(look)).Plays(clips.Idle).Loops().AtSpeed(pace);
            var spot = graph.Base.State($"{look}.Spot").Plays(clips.Spot).EasesIn(EaseSeconds);
            var upgrade = graph.Base.State($"{look}.Upgrade").Plays(clips.Upgrade).EasesIn(EaseSeconds);
            idle.To(upgrade, MenuPlayer.UpgradeTrigger).To(spot, MenuPlayer.SpotTrigger);
            spot.To(upgrade, MenuPlayer.UpgradeTrigger).To(idle, Ended).Blend(EaseSeconds);
            upgrade.To(idle, Ended).Blend(EaseSeconds);
        }
        for (int way = 0; way < (goalie ? 1 : Cheers); way++)
            graph.Base.State(MenuPlayer.CheerState(way)).Plays($"Celebrate.{way}").Loops().AtSpeed(pace);
        return graph;
    }

    static SceneObject Wave() => Effect("Reveal wave", FXRenderer.Mode.Additive, MenuPlayerGenerator.WaveValue,
        new Material("RevealWave") { Blend = Blend.Additive, Tint = Palette.Sky });

    static SceneObject Fill() => Effect("Reveal fill", FXRenderer.Mode.PreGeometry, MenuPlayerGenerator.FillValue,
        new Material("RevealFill") { Blend = Blend.Additive }
            .WithStencil(Hidden, Stencil.Comparison.Always, Stencil.Change.Replace, readMask: Hidden, writeMask: Hidden));

    // It outlives its run by a few frames, or a character who was hidden would be seen again before he is destroyed.
    static SceneObject Effect(string name, FXRenderer.Mode mode, string track, Material material) => New(name, new FXRenderer
    {
        EffectMode = mode, EffectMaterial = material, ParameterTracks = { [track] = FXParameterTrack.Of(Curve.Constant(0)) },
        Duration = WaveSeconds, LoopMode = FXRenderer.Loop.NoLoop, TimeToLive = WaveSeconds + 0.1f,
    }).Inactive();
}

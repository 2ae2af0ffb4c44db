namespace Blueline.Content;

/// <summary>The spectators in the round, from the models and clips of art/show.</summary>
static class Spectators
{
    const string ClipFile = "Moves/spectator", Clap = "Clap", StandUp = "StandUp", SitDown = "SitDown";
    const int Outfits = 8;

    /// <summary>They have the players' skeleton, and are made as small as the flat crowd behind them.</summary>
    const float Size = 0.68f;

    static readonly string[] Kinds = ["bobble", "mane", "cap", "curls", "finger"];
    static readonly string[] Watching = ["Watch", "Lean"], Cheering = ["Jump", "Pump", "Sway"];

    /// <summary>A software renderer can't afford them: there the seats keep their flat people.</summary>
    static readonly CrowdConfig Nobody = new(Density: 0);

    public static SceneObject Build(StadiumLook look)
    {
        var material = ShowMaterials.Spectator(look);
        var blocks = New("Crowd blocks", [.. look.Plan.FrontBlocks.Select(Block)]);
        return blocks.With(new CrowdBlockManager
        {
            PersonTemplates = [.. Kinds.Select(kind => new Template(() => Person(kind, material)))],
            CrowdBlocks = [.. blocks.AllBelow<CrowdBlock>()],
            Animation = Temper(),
            LegacyMaterial = material,
            TemplateWidth = 0.72f,
            TextureVOffsetStep = 1f / Outfits,
            TextureVOffsetStepCount = Outfits,
            InstancedConfigs = new() { Low = Nobody, High = new(Density: 1) },
            LegacyConfigs = new() { Low = Nobody, High = new(0.6f, BoneQuality: 1, PersonVariation: 0.5f), VeryHigh = new(0.8f) },
        });
    }

    static SceneObject Block(StadiumPlan.Block plan) => New("Block", new CrowdBlock
    {
        BlockWidth = plan.Width, StepDepth = plan.StepDepth, StepHeight = plan.StepHeight, StepCount = plan.StepCount,
    }).At(plan.Middle).Turned(0, plan.Heading, 0);

    /// <summary>All that he could be drawn and moved by is switched off until his block has chosen.</summary>
    static SceneObject Person(string kind, Material material)
    {
        var person = Assets.RequireFile<Model>("Models/Show/spectator_" + kind).Instantiate(_ => material);
        person.Child(PlayerBones.Root)!.Scaled(Size);
        var skin = person.Below<SkinnedMeshRenderer>()!;
        skin.Enabled = false;

        var clips = Assets.RequireFile<ClipSet>(ClipFile);
        string[] once = [StandUp, SitDown];
        var graph = new StateGraph { ClipFile = ClipFile };
        foreach (var (name, clip) in clips.All)
        {
            var state = graph.Base.State(name).Plays(name).Lasts(clip.Seconds).EasesIn(0.15f);
            if (!once.Contains(name)) state.Loops();
        }
        return person.Turned(0, 180, 0).With(
            new InstancedAnimation { Skin = skin, Clips = clips, PlayedOnce = once, Enabled = false },
            new Animator { Graph = graph, Enabled = false });
    }

    static CrowdAnimationConfig Temper()
    {
        var anyPace = new MinMaxRangeFloat(0.85f, 1.2f);
        CrowdAnimation[] Holds(params string[] names) =>
            [.. names.Select(name => new CrowdAnimation(name, new(0.4f, 1.4f), anyPace))];
        return new()
        {
            IdleAnimations = Holds(Watching),
            ClappingAnimations = Holds(Clap),
            ExcitedAnimations = Holds(Cheering),
            ClappingThresholdRange = new(0.25f, 0.65f),
            ExcitedThresholdRange = new(0.55f, 0.98f),
            Transitions =
            [
                .. from seated in Watching.Append(Clap)
                   from standing in Cheering
                   from transition in (CrowdAnimationTransition[])
                       [new(seated, standing, StandUp, 0.5f, anyPace), new(standing, seated, SitDown, 0.7f, anyPace)]
                   select transition,
            ],
        };
    }
}

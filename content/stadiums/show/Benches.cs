namespace Blueline.Content;

/// <summary>The seats behind the side boards, and those who sit on them. The furniture is part of the rink's model.</summary>
static class Benches
{
    const float Across = 14.3f, Floor = 0.1f, ToDoor = 2.1f;
    const int TeamSeats = 5, SinBinSeats = 3;

    /// <summary>A seated character is baked from these; an offender then lends him his whole look.</summary>
    const string SkaterLook = "allrounder_1", GoalieLook = "goalie_1";
    static readonly string[] LookParts = ["Skin", "Kit", "Pad"];

    /// <summary>It is always full of the team's substitutes, and so shows nobody of its own.</summary>
    public static Bench TeamBench(SceneObject stadium, float z) =>
        Place(stadium, "Bench", -Across, z, new() { players = new Player[TeamSeats], width = 4.4f });

    public static Bench SinBin(SceneObject stadium, float z) => Place(stadium, "Sin bin", Across, z, new()
    {
        players = new Player[SinBinSeats],
        width = 2.7f,
        benchPlayerBake = SharedBake(stadium, goalie: false),
        benchGoalieBake = SharedBake(stadium, goalie: true),
        benchPlayerPrefab = new(() => Seated(SkaterLook)),
        benchGoaliePrefab = new(() => Seated(GoalieLook)),
    });

    /// <summary>Below a team's object, they fill its bench in its kit.</summary>
    public static SceneObject Substitutes(Material kit)
    {
        SceneObject skater = Substitute(goalie: false, kit), goalie = Substitute(goalie: true, kit);
        MeshRenderer bodies = new(), heads = new();
        return New("Substitutes", skater, goalie, New("Bodies", bodies), New("Heads", heads), new TeamBenched
        {
            m_RendererBody = bodies,
            m_RendererHead = heads,
            m_PlayerAnimation = new(skater, Clips(goalie: false), "sit_idle"),
            m_GoalieAnimation = new(goalie, Clips(goalie: true), "sit_idle"),
            m_PlayerBodyMesh = Skin(skater, "Body"),
            m_PlayerHeadMesh = Skin(skater, "Head"),
            m_PlayerExtrasMesh = Skin(skater, "Extras"),
            m_GoalieBodyMesh = Skin(goalie, "Body"),
            m_GoalieHeadMesh = Skin(goalie, "Head"),
            m_GoalieExtrasMesh = Skin(goalie, "Extras"),
        });
    }

    static Bench Place(SceneObject stadium, string name, float x, float z, Bench bench)
    {
        bench.entryExitPoint = new(0, -Floor, ToDoor);
        stadium.Add(New(name, bench).At(x, Floor, z).Turned(0, -90 * Maths.Sign(x), 0));
        return bench;
    }

    static ClipSet Clips(bool goalie) => Assets.RequireFile<ClipSet>(goalie ? "Moves/bench_goalie" : "Moves/bench_skater");
    static SkinnedMeshRenderer Skin(SceneObject rig, string part) => rig.Child(part)!.Get<SkinnedMeshRenderer>()!;

    static BenchPlayerBake SharedBake(SceneObject stadium, bool goalie)
    {
        string name = goalie ? "Goalie bake" : "Skater bake";
        if (stadium.Child(name) is { } made) return made.Get<BenchPlayerBake>()!;
        var rig = Rig(goalie ? GoalieLook : SkaterLook);
        return stadium.Add(New(name, rig).Inactive())
            .Add(new BenchPlayerBake { Clips = Clips(goalie), ClipNames = ["sit_idle", "sit_sulk", "sit_protest"] });
    }

    /// <summary>A rigid renderer for each skinned one that the rig keeps, in the same order.</summary>
    static SceneObject Seated(string look)
    {
        List<Renderer> skins = [.. Rig(look).AllBelow<Renderer>()];
        return New("Seated",
        [
            new BenchPlayer { DefinitionNames = [.. skins.Select(PartOf)] },
            .. skins.Select(skin => New(skin.Owner.Name, new MeshRenderer
            {
                SharedMaterials = [skin.SharedMaterial],
                MinDistance = skin.MinDistance,
                MaxDistance = EndOf((skin.MinDistance, skin.MaxDistance)),
                PlainDistances = skin.PlainDistances is { } plain ? (plain.Min, EndOf(plain)) : null,
            })),
        ]);

        // The second level is his last.
        static float EndOf((float Min, float Max) level) => level.Min > 0 ? float.PositiveInfinity : level.Max;
    }

    static SceneObject Rig(string look)
    {
        var rig = SampleCharacters.Build(look, new("", Color.White, Color.White, Number: 0, Name: ""));
        foreach (var renderer in rig.AllBelow<Renderer>())
            if (!IsSeen(renderer)) renderer.Owner.DestroyNow();
        return rig;
    }

    static string PartOf(Renderer renderer) => CharacterShadow.MakeNoLODName(renderer.Owner.Name);

    /// <summary>The two finer levels of detail, without stick and visor.</summary>
    static bool IsSeen(Renderer renderer) =>
        LookParts.Contains(PartOf(renderer)) && float.IsFinite(renderer.MaxDistance);

    /// <summary>The replay's cameras come near him. Only a graphics card has the time to show him as finely as that asks for.</summary>
    static SceneObject Substitute(bool goalie, Material kit)
    {
        string model = "Models/Show/substitute_" + (goalie ? "goalie" : "skater");
        if (GraphicsDevice.Current.IsRich) model += "_near";
        var rig = Assets.RequireFile<Model>(model)
            .Instantiate(part => part == "Head" ? CharacterMaterials.Skin(SkaterLook) : kit);
        foreach (var skin in rig.AllBelow<Renderer>()) skin.Owner.LocalRotation = TeamBenched.StandUp;
        return rig.Inactive();
    }
}

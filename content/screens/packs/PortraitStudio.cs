namespace Blueline.Content;

/// <summary>Where the club's players sit for the portraits on their cards.</summary>
static class PortraitStudio
{
    public const string CacheName = nameof(PlayerThumbnailsCache);

    const string Head = "Bip001 Head";

    /// <summary>More than a club can have players.</summary>
    const int KeptPortraits = 100;

    public static void Add(FrontEnd front)
    {
        Looks.ReadAhead([.. Looks.All.Where(look => !Looks.IsOfTheCast(look))]);
        front.AddManager(Cache(out var set), set);
    }

    /// <param name="set">What must stand on the cache's object.</param>
    public static PlayerThumbnailsCache Cache(out IPart[] set)
    {
        var camera = new Camera { FieldOfView = 9.8f, OnDemand = true };

        // Low and from the front, so that it reaches a face under a helmet.
        var light = new Light
        {
            Enabled = false, Intensity = 0.6f, AmbientAbove = Color.Hex("#A09CB0"), AmbientBelow = Color.Hex("#988C98"),
        };
        var cache = new PlayerThumbnailsCache
        {
            SkaterGenerator = Generator(goalie: false), GoalieGenerator = Generator(goalie: true),
            KitMaterial = CharacterMaterials.Kit.Copy(), PadMaterial = CharacterMaterials.Pad.Copy(),
            ThumbnailCamera = camera, CameraLookAtName = Head, CameraLookAtOffset = new(0, 0.19f, 0),
            MaxPlayerRotateAdjust = 22, MaxCameraXAdjust = 0.3f, MaxCameraYAdjust = 0.15f,
            MaxPlayerHeadIKWeight = 0.6f, MaxPlayerHeadIKXAdjust = 1, MaxPlayerHeadIKYAdjust = 0.3f,
            CacheSizeBeforeFreeUnused = KeptPortraits, StoragePath = "portraits", LooksChanged = WhenLooksChanged(),
        };
        set =
        [
            cache.SkaterGenerator, cache.GoalieGenerator, new Diorama { Light = light },
            New("Light", light).Turned(12, 205, 0),
            New("Camera", camera).At(0, 1.9f, 4.2f).Inactive(),
        ];
        return cache;
    }

    /// <summary>A new version of the game may give a player another face or another shirt, or take him better.</summary>
    static DateTime WhenLooksChanged() =>
        ((string[])["Models/Characters", "Textures/Characters", "Kits"])
            .SelectMany(folder => Directory.GetFiles(Path.Combine(Assets.ContentFolder, "assets", folder)))
            .Concat(((string[])[ClubTables.Players, LeagueTable.Name])
                .Select(table => Path.Combine(Assets.ContentFolder, "tables", $"{table}.json")))
            .Append(Program)
            .Max(File.GetLastWriteTimeUtc);

    /// <summary>The file of the game's code: a library, or for whom the game was published, the program itself.</summary>
    static string Program =>
        typeof(PlayerThumbnailsCache).Assembly.Location is { Length: > 0 } library ? library : Environment.ProcessPath!;

    static PlayerGenerator Generator(bool goalie)
    {
        var generator = Generators.ForCharacters(goalie ? Looks.Goalies : Looks.Skaters);
        generator.Prefab = new(() => New("Sitter", new LodGroup(), new Animator { Graph = Pose(goalie) }).Inactive());
        generator.UseMeshPool = false;
        return generator;
    }

    static StateGraph Pose(bool goalie)
    {
        var graph = new StateGraph(MachineRole.Model)
        {
            ClipFile = goalie ? "Moves/goalie" : "Moves/skater", IkBones = new(Head, "Bip001 L Hand", "Bip001 R Hand"),
        };
        graph.Base.State("Portrait").Plays("Portrait").Loops();
        return graph;
    }
}

namespace Blueline.Content;

/// <summary>Brings any stadium's building to life: its crowd, ice, boards and screens, and for a match its lights.</summary>
sealed class StadiumShow(StadiumLook look, SceneObject building)
{
    static readonly Color DeepestWash = new(0, 0.1f, 0.56f, 0.3f);

    readonly CrowdTemplate stands = new(look);
    Renderer[] railEdges = [];

    public Crowd Crowd => stands.Crowd;

    /// <summary>For where no match is played.</summary>
    public void InstallBackdrop()
    {
        InstallAlways();
        building.Add(stands.FlatFrontRows());
    }

    public void Install(Stadium stadium)
    {
        InstallAlways();
        stadium.crowd = stands.Crowd;
        stadium.ice = building.Get<Ice>();
        stadium.IceOptions = [new(StadiumMaterials.HockeyIce), new(StadiumMaterials.FiguresIce)];
        stadium.stadiumAnimatedBoards = building.Get<TextureFrameAnimation>();
        stadium.reflectCubemap = Surroundings.Paint(look);
        stadium.stadiumRetexturing = building.Add(Retexturing());
        stadium.realtimeLighting = building.Add(Lighting());
        var lights = new ShowLights(look.ShowStrength);
        foreach (var end in stadium.teamObjects)
            end.goal.playerSpotlight = lights.PlayerSpotlight(end.goal.Owner);
        stands.AddBlocks();
        building.Add(new StadiumShadows { IsDay = !look.IsFloodlit });

        var runningLights = RunningLights.Build();
        var cue = new ShowCue
        {
            Screens = building.Get<VideoScreenFrameAnimation>()!,
            Crowd = Crowd,
            Ice = building.Get<Ice>()!,
            Wash = Color.Lerp(DeepestWash, Color.White, look.IntroBrightness),
        };
        var lightShow = LightShow.Build(look.Plan, lights, cue, runningLights);
        stadium.stadiumLightManager = building.Add(lightShow).Get<StadiumLightManager>();
        stadium.stadiumRecoloring = building.Add(new StadiumRecoloring
        {
            PrimaryRecolorRenderers =
                [.. Made(StadiumMaterials.Rail, ShowMaterials.Banners), .. railEdges, runningLights.Get<Renderer>()!],
            SecondaryRecolorRenderers = Made(StadiumMaterials.Trim),
        });

        var flares = building.Add(Floodlights.Flares(look.Plan)).Get<LightFlareCollectionFaceCamera>()!;
        stadium.lightFlareCollections = [flares];
        stadium.stadiumAdditionalObjects = new()
        {
            Low = [new(stands.FlatFrontRows)],
            High = [new(() => Floodlights.Dazzle(flares))],
        };
    }

    void InstallAlways()
    {
        railEdges = [.. Made(StadiumMaterials.Boards).Cast<MeshRenderer>().Select(AddRailEdge)];
        building.With(stands.Crowd.Owner, Floodlights.Halos(look.Plan),
            new Ice
            {
                IceRenderers = Made(StadiumMaterials.Ice),
                CleanTint = look.Ice, DirtyTint = Snowy(look.Ice), CleanScratches = 0.05f,
            },
            new TextureFrameAnimation
            {
                Renderers = Made(ShowMaterials.Ribbon), ScrollSpeed = new(0.05f, 0.5f), FlashRate = 0.4f,
            },
            new VideoScreenFrameAnimation { Renderers = Made(ShowMaterials.AdvertScreen), AdvertDelay = 6 });
    }

    /// <summary>Snow takes the blue out of worn ice.</summary>
    static Color Snowy(Color ice) => Color.Lerp(ice, new(0.88f, 0.9f, 0.92f), 0.5f);

    static Renderer AddRailEdge(MeshRenderer boards) => boards.Owner.Add(new MeshRenderer(
        boards.Mesh!, new Material("RailEdge") { Tint = Palette.Blue, Blend = Blend.Alpha, Order = Material.DecalOrder }));

    /// <summary>Glass and goals belong to the stadium's root, beside the building.</summary>
    Renderer[] Made(params string[] materials) =>
    [
        .. (building.Parent ?? building).AllBelow<Renderer>(includeInactive: true)
            .Where(part => part.SharedMaterials is [var first, ..] && materials.Contains(first.Name)),
    ];

    /// <summary>Where the computer is at home, the banners are no welcome.</summary>
    StadiumRetexturing Retexturing() => new()
    {
        SourceMaterials = [.. Made(ShowMaterials.Banners).Select(banners => banners.SharedMaterial).Distinct()],
        Mappings = [new(new(look.Scene), ShowMaterials.Picture("banners"), ShowMaterials.Picture("banners_hostile"))],
    };

    StadiumRealtimeLighting Lighting()
    {
        var boards = Made(StadiumMaterials.Boards);
        var glass = Made(StadiumMaterials.Glass);
        var nets = Made(StadiumMaterials.Net);
        return new()
        {
            RealtimeLight = building.Below<Light>(),
            Ice = building.Get<Ice>(),
            TransparentRenderers = Made(Floodlights.HaloMaterial),
            BoardRenderers = boards,
            GlassRenderers = glass,
            GoalNetRenderers = nets,
            ReplacementBoardMaterial = Like(boards)?.With("_Tint", Color.White),
            ReplacementGlassMaterial = Like(glass)?.With("_Alpha", 1),
            ReplacementGoalNetMaterial = Like(nets)?.With("_Tint", Color.White),
            IntroLighting = HouseLightsAt(look.IntroBrightness),
            GoalLighting = HouseLightsAt((1 + look.IntroBrightness) / 2),
        };
    }

    static Material? Like(Renderer[] renderers) => renderers.FirstOrDefault()?.SharedMaterial.Copy();

    static StadiumRealtimeLighting.LightingProfile HouseLightsAt(float level) => new()
    {
        IceBrightness = level, RealtimeLightIntensity = level, BoardsDiffuseMultiply = level + 0.08f,
        GoalNetDiffuseMultiply = level + 0.2f, GlassAlpha = level + 0.1f, TransparencyAlphaMultiply = level * level,
    };
}

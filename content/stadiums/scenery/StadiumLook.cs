namespace Blueline.Content;

/// <summary>All that sets one stadium apart from another, besides its files.</summary>
/// <param name="Scene">Players know it by the term "ArcadeArenas/" and this name.</param>
/// <param name="Folder">Its files lie in content/assets/Stadiums under this name; art/stadiums makes them.</param>
public sealed record StadiumLook(string Scene, string Folder)
{
    public static readonly StadiumLook[] All =
    [
        new("stadium_01", "barn")
        {
            IntroBrightness = 0.7f,
            Dusk = Color.Hex("#3A2216"), Haze = Color.Hex("#D6E4F4"), Accent = Color.Hex("#FFC878"), Ice = Color.Hex("#ECEEF4"),
            Walls = Color.Hex("#D89858"), KickPlate = Color.Hex("#7A4A28"),
            Light = new(Heading: 135, Height: 58, Key: "#FFEFD0", Above: "#A09AA6", Below: "#9C8E94", Rim: "#FFD8A0"),
        },
        new("stadium_02", "arena")
        {
            Dusk = Color.Hex("#0C1440"), Haze = Color.Hex("#0C1440"), Accent = Palette.Sky, Ice = Color.Hex("#D2E8FB"),
            Walls = Color.Hex("#2A45A8"), KickPlate = Color.Hex("#FFCC2E"),
            Light = new(Heading: 222, Height: 60, Key: "#FFF3E0", Above: "#8E96B8", Below: "#7F93B5", Rim: "#76D4FE"),
        },
        new("stadium_03", "dome")
        {
            Dusk = Color.Hex("#1A0C3C"), Haze = Color.Hex("#1A0C3C"), Accent = Color.Hex("#FFC850"), Ice = Color.Hex("#E4E6FA"),
            Walls = Color.Hex("#5A2CA8"), KickPlate = Color.Hex("#E8B030"),
            Light = new(Heading: 180, Height: 70, Key: "#FFF6E8", Above: "#9890BC", Below: "#9084B8", Rim: "#FFD488"),
        },
        new("stadium_04", "castle")
        {
            IntroBrightness = 0.74f,
            Dusk = Color.Hex("#40203C"), Haze = Color.Hex("#E8A088"), Accent = Color.Hex("#FF9A48"), Ice = Color.Hex("#F4EEF2"),
            Walls = Color.Hex("#C8B0A0"), KickPlate = Color.Hex("#6E6470"),
            Light = new(Heading: 240, Height: 36, Key: "#FFDDB0", Above: "#9C92B8", Below: "#A08CA4", Rim: "#FFB070"),
            Life = DragonsTemplate.Build,
            NearbySounds = () => [SoundTemplates.Nearby(Sounds.Takes("dragon"), soonest: 14, latest: 35)],
        },
        new("stadium_05", "street")
        {
            IsFloodlit = true, IntroBrightness = 0.6f,
            Dusk = Color.Hex("#140F38"), Haze = Color.Hex("#40286C"), Accent = Color.Hex("#FF58C0"), Ice = Color.Hex("#E6E8F4"),
            Walls = Color.Hex("#7A7C9C"), KickPlate = Color.Hex("#34364C"),
            Light = new(Heading: 140, Height: 48, Key: "#FFE8CC", Above: "#8888BC", Below: "#8884B8", Rim: "#FF88D8"),
            Life = TrafficTemplate.Build,
        },
        new("stadium_06", "harbour")
        {
            IntroBrightness = 0.8f,
            Dusk = Color.Hex("#16385C"), Haze = Color.Hex("#D4ECF8"), Accent = Color.Hex("#70F0E8"), Ice = Color.Hex("#DCF0F8"),
            Walls = Color.Hex("#78B8D8"), KickPlate = Color.Hex("#1F4468"),
            Light = new(Heading: 250, Height: 42, Key: "#FFF8E8", Above: "#8CA0C0", Below: "#88A8C0", Rim: "#B0F0FF"),
            NearbySounds = () =>
            [
                SoundTemplates.Nearby(Sounds.Takes("gulls"), soonest: 6, latest: 20),
                SoundTemplates.Nearby([Sounds.One("ship_horn")], soonest: 30, latest: 70),
            ],
        },
    ];

    /// <summary>The colour of the stadium's darkness.</summary>
    public required Color Dusk { get; init; }

    /// <summary>What far things fade into: the colour of its sky at the horizon.</summary>
    public required Color Haze { get; init; }

    /// <summary>Its strips of light.</summary>
    public required Color Accent { get; init; }

    public required Color Ice { get; init; }

    /// <summary>Seats, walls and the backs of the boards, where their light is not baked.</summary>
    public required Color Walls { get; init; }

    public required Color KickPlate { get; init; }
    public required KeyLight Light { get; init; }

    /// <summary>How far the house lights go down for the intro; daylight can't be switched off.</summary>
    public float IntroBrightness { get; init; } = 0.46f;

    /// <summary>How strong the show's lights are. Where it stays bright, full ones would burn it white.</summary>
    public float ShowStrength => IntroBrightness < 0.5f ? 1 : IsFloodlit ? 0.7f : 0.35f;

    /// <summary>Lamps at its four corners give each player a star of shadows.</summary>
    public bool IsFloodlit { get; init; }

    /// <summary>Builds what moves round it.</summary>
    public Func<StadiumLook, SceneObject>? Life { get; init; }

    /// <summary>Builds what is heard round it during a match.</summary>
    public Func<SceneObject[]> NearbySounds { get; init; } = () => [];

    public StadiumPlan Plan => Load<StadiumPlan>("plan");

    /// <summary>The asset name of one of its own files.</summary>
    public string File(string name) => $"Stadiums/{Folder}/{name}";

    public T Load<T>(string name) where T : class, IFileAsset<T> => Assets.RequireFile<T>(File(name));
    public Texture Picture(string name) => Load<Texture>(name);

    /// <summary>Only the last stadium's files are kept: the next match may want them again.</summary>
    public void ReleaseOthers()
    {
        foreach (var other in All.Where(other => other != this)) Assets.Release(other.File(""));
    }
}

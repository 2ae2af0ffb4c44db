namespace Blueline.Content;

/// <summary>The materials that the models of art/rink name, in one stadium's colours.</summary>
sealed class StadiumMaterials(StadiumLook look)
{
    /// <summary>The show finds its renderers by these.</summary>
    public const string Ice = "Ice", Boards = "Boards", Rail = "Rail", Trim = "Trim", Glass = "Glass", Net = "Net";

    /// <summary>Who skated here before the match: hockey players, as the ice's own picture has it, or figure skaters.</summary>
    public const string HockeyIce = "", FiguresIce = "figures";

    // What hides most is drawn first, because a software renderer pays for every pixel that is painted over. The ice leads: it
    // reads the picture of shadows, at which a software renderer waits for all that was drawn before.
    const int IceOrder = Material.GroundOrder, BoardsOrder = 1, StandsOrder = 4, SkyOrder = 5;
    const int PaintOrder = -20;

    readonly Dictionary<string, Material> made = [];

    public static Texture Picture(string name) => Assets.RequireFile<Texture>("Textures/Stadium/" + name);

    public Material Named(string name)
    {
        if (made.TryGetValue(name, out var known)) return known;
        var material = Make(name);
        material.Name = name;
        made[name] = material;
        return material;
    }

    static Material Painted(string picture, int order) => new("Painted") { MainTexture = Picture(picture), Order = order };
    static Material Plain(Color tint, int order) => new("Plain") { Tint = tint, Order = order, TwoSided = true };
    static Material Paint(string shader) => new(shader) { Blend = Blend.Multiply, TwoSided = true, Order = PaintOrder };

    Material Make(string name) => ShowMaterials.Named(name) ?? name switch
    {
        Ice => new Material("Ice") { MainTexture = Picture("ice"), Tiled = true, TwoSided = true, Order = IceOrder }
            .With("_Light", look.Picture("ice_light")),
        "Markings" => Paint("Markings"),
        "CentreLogo" => Paint("IcePaint").With("_MainTex", look.Picture("logo")),
        "IceAdverts" => Paint("IcePaint").With("_MainTex", look.Picture("ice_adverts")),
        Boards => new Material("Boards") { MainTexture = look.Picture("boards"), Order = BoardsOrder }
            .With("_KickPlate", look.KickPlate),
        Trim => Plain(Palette.Gold, BoardsOrder),
        BigScreenTemplate.MaterialName => BigScreenTemplate.Material(),
        "Plain" => Plain(Color.White, BoardsOrder),
        Rail => Plain(Palette.Blue, BoardsOrder),
        Glass => RinkGlass.Material(),
        "Stands" => Painted("stands", StandsOrder).With("_Tint", look.Walls),
        "Walls" => Plain(Color.Lerp(look.Walls, look.Dusk, 0.4f), StandsOrder),
        "Neon" => Plain(look.Accent, BoardsOrder).With("_Glow", 1.5f),
        "Suites" => new("Unlit") { MainTexture = Picture("suites"), Tiled = true, Order = StandsOrder },
        "Screens" => Painted("score_screen", BoardsOrder),
        "Glow" => new("Glow") { Blend = Blend.Additive, TwoSided = true },
        "Gleam" => new("Plain") { Blend = Blend.Additive, TwoSided = true, Order = Material.DecalOrder },
        "Lit" => new("Lit"),
        "Frame" => new("Skin"),
        Net => new("Net") { Blend = Blend.Alpha, TwoSided = true },
        "Sky" => new("Sky") { MainTexture = look.Picture("sky"), Tiled = true, TwoSided = true, Order = SkyOrder },
        "Smooth" => Baked(null),
        "Signs" => Baked(look.Picture("signs")),
        _ => Baked(Assets.LoadFile<Texture>("Stadiums/tiles/" + name)
            ?? throw new ContentException($"A model of the stadium \"{look.Folder}\" names the unknown material \"{name}\".")),
    };

    Material Baked(Texture? picture) =>
        new Material(picture is null ? "SmoothScenery" : "Scenery") { MainTexture = picture, Tiled = true, Order = StandsOrder }
            .With("_Light", look.Picture("light")).With("_Haze", look.Haze);
}

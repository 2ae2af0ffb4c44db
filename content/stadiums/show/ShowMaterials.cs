namespace Blueline.Content;

/// <summary>The materials that a stadium's model names for the show, and those of what the show brings itself.</summary>
static class ShowMaterials
{
    public const string Ribbon = "Ribbon", AdvertScreen = "AdvertScreen", Banners = "Banners";

    /// <summary>After the boards, which hide some of them, and before the stands, most of which they hide.</summary>
    const int CrowdOrder = 3;

    /// <summary>None for a name that is not the show's.</summary>
    public static Material? Named(string name) => name switch
    {
        Ribbon => new Material(Ribbon) { MainTexture = Picture("ribbon"), Tiled = true, TwoSided = true }
            .With("_ColorSwapG", Palette.Blue).With("_SecondaryColor", Palette.Blue).With("_Glow", 1.12f),
        AdvertScreen => new(AdvertScreen) { MainTexture = Picture("screens") },
        Banners => new("Banner") { MainTexture = Picture("banners"), Tint = Palette.Blue, Blend = Blend.Alpha, TwoSided = true },
        _ => null,
    };

    public static Texture Picture(string name) => StadiumMaterials.Picture(name);

    public static Material FlatCrowd(StadiumLook look) =>
        Fans(new("Crowd") { TwoSided = true, CutOut = true }, "spectators", look);

    public static Material Spectator(StadiumLook look) => Fans(new("Spectator"), "outfits", look);

    public static Material Light(string shader, string? picture = null) => new Material(shader)
    {
        MainTexture = picture is null ? null : Picture(picture), Blend = Blend.Additive, TwoSided = true,
    }.With("_Color", Color.White);

    static Material Fans(Material material, string picture, StadiumLook look)
    {
        material.Order = CrowdOrder;
        return material.With("_MainTex", Picture(picture)).With("_Dusk", look.Dusk)
            .With("_HomeColour", Palette.Blue).With("_SecondaryColor", Palette.Gold).With("_VisitorColour", Palette.Red);
    }
}

namespace ZazovaZido;

/// <summary>Tints parts of the stadium in the hosts' colours.</summary>
public sealed class StadiumRecoloring : Component
{
    public Renderer[] PrimaryRecolorRenderers = [], SecondaryRecolorRenderers = [];

    /// <summary>Ribbon boards and banners, which show both colours.</summary>
    public Renderer[] Signs = [];

    public void SetColorsOnRecolorRenderers(Color primary, Color secondary)
    {
        foreach (var renderer in PrimaryRecolorRenderers) renderer.Overrides().Set("_Tint", primary);
        foreach (var renderer in SecondaryRecolorRenderers) renderer.Overrides().Set("_Tint", secondary);
        foreach (var sign in Signs)
        {
            sign.Overrides().Set("_ColorSwapG", primary);
            sign.Overrides().Set("_SecondaryColor", secondary);
        }
    }
}

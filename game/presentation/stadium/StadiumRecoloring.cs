namespace ZazovaZido;

/// <summary>Tints parts of the stadium in the hosts' colours, and leaves their materials as they are.</summary>
public sealed class StadiumRecoloring : Component
{
    public Renderer[] PrimaryRecolorRenderers = [], SecondaryRecolorRenderers = [];

    public void SetColorsOnRecolorRenderers(Color primary, Color secondary)
    {
        Recolour(PrimaryRecolorRenderers, primary);
        Recolour(SecondaryRecolorRenderers, secondary);
    }

    static void Recolour(Renderer[] renderers, Color tint)
    {
        var block = new Properties();
        block.Set("_Tint", tint);
        foreach (var renderer in renderers) renderer.SetOverrides(block);
    }
}

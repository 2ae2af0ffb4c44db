namespace ZazovaZido;

/// <summary>Tints parts of the hall in the hosts' colours.</summary>
public abstract class StadiumRecoloring : Component
{
    public abstract void SetColorsOnRecolorRenderers(Color primary, Color secondary);
}

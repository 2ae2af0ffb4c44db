namespace ZazovaZido;

/// <summary>The visible ice.</summary>
public abstract class Ice : Component
{
    public Renderer[] IceRenderers = [];

    public Match? Match { get; set; }
}

namespace ZazovaZido;

/// <summary>One way of getting an effect's material onto its renderers. It is kept for the next showing.</summary>
public abstract class FXRendererState(FXRenderer renderer)
{
    protected readonly List<Renderer> SourceRenderers = [];

    protected FXRenderer Renderer => renderer;

    public abstract void Start();

    /// <summary>Takes every trace away; a second call does nothing.</summary>
    public abstract void End();

    public void Rebuild()
    {
        End();
        Start();
    }
}

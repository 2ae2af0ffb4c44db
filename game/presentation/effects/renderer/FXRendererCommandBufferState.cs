namespace ZazovaZido;

/// <summary>Has a camera draw the renderers a second time, at some moment of its picture.</summary>
public abstract class FXRendererCommandBufferState(FXRenderer renderer, ExtraDraw.Moment cameraEvent) : FXRendererState(renderer)
{
    readonly ExtraDraw draw = new($"FX Renderer|{renderer.Owner.Name}|{cameraEvent}", renderer.EffectMaterial, cameraEvent);

    public override void Start()
    {
        Renderer.Collect(SourceRenderers);
        draw.Camera = Renderer.Camera ?? Camera.Main;
        foreach (var source in SourceRenderers) source.ExtraDraws.Add(draw);
    }

    public override void End()
    {
        foreach (var source in SourceRenderers) source.ExtraDraws.Remove(draw);
        SourceRenderers.Clear();
    }
}

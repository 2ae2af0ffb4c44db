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

/// <summary>Gives the renderers the effect's material in place of their own, their shadow's included.</summary>
public sealed class FXRendererReplacementState(FXRenderer renderer) : FXRendererState(renderer)
{
    readonly Dictionary<Renderer, Material[]> sourceRendererMaterials = [];

    public override void Start()
    {
        Renderer.Collect(SourceRenderers);
        foreach (var source in SourceRenderers)
        {
            if (!sourceRendererMaterials.TryAdd(source, source.SharedMaterials)) continue;

            // A part without a material would not be drawn at all.
            int parts = source.SharedMaterials.Length - (source.CastsShadow ? 1 : 0);
            source.SharedMaterials = [.. Enumerable.Repeat(Renderer.EffectMaterial, parts)];
        }
    }

    public override void End()
    {
        foreach (var (source, own) in sourceRendererMaterials) source.SharedMaterials = own;
        sourceRendererMaterials.Clear();
    }
}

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

/// <summary>Lays the effect over the finished picture.</summary>
public sealed class FXRendererAdditiveState(FXRenderer renderer)
    : FXRendererCommandBufferState(renderer, ExtraDraw.Moment.AfterBlended);

/// <summary>Draws the effect before all else; an opaque one then hides what lies behind it.</summary>
public sealed class FXRendererPreGeometryState(FXRenderer renderer)
    : FXRendererCommandBufferState(renderer, ExtraDraw.Moment.BeforeOpaque);

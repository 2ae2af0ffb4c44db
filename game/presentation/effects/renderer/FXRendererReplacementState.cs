namespace ZazovaZido;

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

namespace ZazovaZido;

/// <summary>While it is enabled, the solid parts of some objects are drawn a second time with an effect's material.</summary>
public sealed class FXRenderer : Component
{
    public required SceneObject[] Objects;
    public required Material EffectMaterial;

    List<Renderer>? renderers;

    protected override void Rehearse() => SetShown(ActiveAndEnabled);
    protected override void WhenEnabled() => SetShown(true);
    protected override void WhenDisabled() => SetShown(false);

    void SetShown(bool shown)
    {
        renderers ??= [.. Objects.SelectMany(thing => thing.AllBelow<Renderer>(includeInactive: true)).Where(IsSolid)];
        foreach (var renderer in renderers)
        {
            renderer.Overlay = EffectMaterial;
            renderer.ShowsOverlay = shown;
        }
    }

    static bool IsSolid(Renderer renderer) => renderer.SharedMaterials is [{ Blend: Blend.Opaque }, ..];
}

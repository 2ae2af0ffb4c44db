namespace ZazovaZido;

/// <summary>Ties one burst to the glass that it came from, which may hold it still and uses it again when it is over.</summary>
public sealed class GlassShatterControl : Component
{
    public required GlassShatter GlassShatter;
    public required MeshExplosion Explosion;

    /// <summary>The pre-shattered mesh that it is a copy of.</summary>
    public required Mesh Pattern;

    protected override void WhenDisabled() => GlassShatter.RemoveControl(this);
}

namespace ZazovaZido;

/// <summary>Ties one burst to the glass that it came from, which may hold it still.</summary>
public sealed class GlassShatterControl : Component
{
    public required GlassShatter GlassShatter;

    public void SetMoving(bool moving) => Owner.Get<MeshExplosion>()?.Enabled = moving;

    protected override void Destroyed() => GlassShatter.RemoveControl(this);
}

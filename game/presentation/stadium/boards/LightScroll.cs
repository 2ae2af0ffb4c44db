namespace ZazovaZido;

/// <summary>Slides the picture of its renderer along, for running lights.</summary>
public sealed class LightScroll : Component
{
    /// <summary>Pictures a second.</summary>
    public Vector2 scrollSpeed = new(-0.5f, 0);

    Material? material;

    protected override void Started() => material = Owner.Get<Renderer>()?.Material;

    protected override void Step()
    {
        if (material is null) return;
        var offset = material.MainTextureOffset + scrollSpeed * Time.Delta;
        material.MainTextureOffset = new(offset.X % 1, offset.Y % 1);
    }
}

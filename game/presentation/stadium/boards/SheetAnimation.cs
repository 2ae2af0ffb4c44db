namespace ZazovaZido;

/// <summary>Animates surfaces by moving a sheet of pictures over them. The offset's y counts from the sheet's bottom.</summary>
public abstract class SheetAnimation : Component
{
    public Renderer[] Renderers = [];

    /// <summary>What the renderers are told with each offset.</summary>
    protected readonly Properties Block = new();

    public Vector2 LastOffset { get; private set; }

    protected void WriteOffset(float x, float y)
    {
        LastOffset = new(x, y);
        Block.Set("_MainTex_ST", new Vector4(1, 1, x, y));
        foreach (var renderer in Renderers)
            if (renderer.Owner.ActiveInHierarchy) renderer.Overrides().CopyFrom(Block);
    }
}

namespace Blueline.Engine;

/// <summary>Something that is drawn into the rectangle of its object.</summary>
public abstract class Graphic : Component
{
    public Color Color = Color.White;

    /// <summary>When set, the colour runs into this one towards the bottom.</summary>
    public Color? LowerColor;

    /// <summary>The pointer stops here, and goes to the nearest widget at or above.</summary>
    public bool CatchesPointer;

    public UiRect Rect => field ??= Owner.Rect;

    internal float GroupAlpha = 1;
    internal bool Reachable;

    internal abstract void Paint(UiDrawList list);

    /// <summary>The colour at a height from 0 (bottom) to 1 (top).</summary>
    private protected Color ColorAt(float height) => LowerColor is { } lower ? Color.From(
        Vector4.Lerp(lower.ToVector(), Color.ToVector(), height)) : Color;

    private protected UiVertex Vertex(Vector2 local, Vector2 uv, Color color, Vector2 edge = default) =>
        new(Rect.LocalToScreen(local), uv, color with { A = color.A * GroupAlpha }, edge);
}

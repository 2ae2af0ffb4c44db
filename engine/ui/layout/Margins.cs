namespace Blueline.Engine;

/// <summary>Free room along the four edges of a box; a negative one reaches beyond it.</summary>
public readonly record struct Margins(float Left, float Bottom, float Right, float Top)
{
    public float Horizontal => Left + Right;
    public float Vertical => Bottom + Top;

    public Rect Inside(Rect outer) =>
        new(outer.X + Left, outer.Y + Bottom, outer.Width - Horizontal, outer.Height - Vertical);
}

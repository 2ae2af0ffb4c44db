namespace ZazovaZido;

/// <summary>The corners of an upright rectangle, numbered anticlockwise from the top right.</summary>
public readonly record struct Corners(Vector2 BottomLeft, Vector2 TopRight)
{
    /// <summary>A simple image is two triangles.</summary>
    public const int ImageVertices = 6;

    public Vector2 TopLeft => new(BottomLeft.X, TopRight.Y);
    public Vector2 BottomRight => new(TopRight.X, BottomLeft.Y);
    public Vector2 Size => TopRight - BottomLeft;
    public Vector2 Centre => BottomLeft + Size / 2;

    public Vector2 this[int number] => number switch { 0 => TopRight, 1 => TopLeft, 2 => BottomLeft, _ => BottomRight };

    public static Corners OfImage(ReadOnlySpan<UiVertex> vertices)
    {
        Vector2 min = vertices[0].Position, max = min;
        foreach (var vertex in vertices[..ImageVertices])
        {
            min = Vector2.Min(min, vertex.Position);
            max = Vector2.Max(max, vertex.Position);
        }
        return new(min, max);
    }

    /// <summary>
    /// Fills the room between the rectangle and a convex outline, whose edges run anticlockwise from the right in four equal
    /// quarters. Each edge makes a triangle with the corner of its quarter; the first of a quarter also has a bridge, a triangle
    /// from the corner before over the edge's start to that corner.
    /// </summary>
    public (Vector2? BridgeStart, Vector2 FanCorner) Facing(int edge, int edgeCount)
    {
        var (quarter, place) = Math.DivRem(edge, edgeCount / 4);
        return (place == 0 ? this[(quarter + 3) % 4] : null, this[quarter]);
    }

    public bool Contains(Vector2 point) => point == Vector2.Clamp(point, BottomLeft, TopRight);
}

namespace ZazovaZido;

/// <summary>One edge of an outline. Where the outline runs anticlockwise, the normal points out of it.</summary>
public readonly record struct ShapeEdge(Vector2 point0, Vector2 point1)
{
    public Vector2 normal => new Vector2(point1.Y - point0.Y, point0.X - point1.X).Normalized();

    /// <summary>Adds an ellipse from its rightmost point on, with its number of edges rounded up to whole quarters.</summary>
    public static void AddEllipse(List<ShapeEdge> edges, Vector2 centre, Vector2 size, int segments) =>
        AddArc(edges, centre, size / 2, fromDegrees: 0, degrees: 360, segments: 4 * ((segments + 3) / 4));

    public static void AddArc(
        List<ShapeEdge> edges, Vector2 centre, Vector2 radii, float fromDegrees, float degrees, int segments)
    {
        for (int i = 0; i < segments; i++) edges.Add(new(PointAt(i), PointAt(i + 1)));

        Vector2 PointAt(int index)
        {
            float angle = fromDegrees + degrees * index / segments;
            return centre + radii * new Vector2(Maths.Cos(angle), Maths.Sin(angle));
        }
    }
}

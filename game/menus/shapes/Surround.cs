namespace ZazovaZido;

/// <summary>
/// Walks round a convex outline to fill the room between it and a rectangle: a fan of triangles from each corner, and a bridge
/// along each side where one fan gives way to the next.
/// </summary>
/// <param name="edges">Anticlockwise from the right, in four equal quarters.</param>
struct Surround(Corners corners, List<ShapeEdge> edges)
{
    bool rightBridged, leftBridged, bottomBridged, topBridged;

    /// <summary>
    /// Ask once for each edge, in order. The edge makes a triangle with the fan's corner; where a bridge begins, that is one
    /// from there over the edge's start to the fan's corner.
    /// </summary>
    public (Vector2? BridgeStart, Vector2 FanCorner) At(int index)
    {
        int quarter = edges.Count / 4;
        var normal = edges[index].normal;
        if (!rightBridged && normal.X >= edges[0].normal.X)
        {
            rightBridged = true;
            return (corners.BottomRight, corners.TopRight);
        }
        if (!leftBridged && normal.X <= edges[2 * quarter].normal.X)
        {
            leftBridged = true;
            return (corners.TopLeft, corners.BottomLeft);
        }
        if (!bottomBridged && normal.Y <= edges[3 * quarter].normal.Y)
        {
            bottomBridged = true;
            return (corners.BottomLeft, corners.BottomRight);
        }
        if (!topBridged && normal.Y >= edges[quarter].normal.Y)
        {
            topBridged = true;
            return (corners.TopRight, corners.TopLeft);
        }
        return (null, corners[index / quarter]);
    }
}

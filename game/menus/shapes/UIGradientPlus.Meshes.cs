/*
 * Builds the triangles that ModifyMesh puts in place of a simple image. Both straight gradients go
 * through Sweep, which steps from stop to stop along one axis. The radial one lays a rim of edges,
 * fills the corners outside it and cuts the wedge from each edge to the centre into rings. Points
 * carry the gradient's colour alone; Sheet adds blending and texture coordinates as it hands them
 * to the mesh.
 */
namespace ZazovaZido;

// The triangles of bands and rings.
public sealed partial class UIGradientPlus
{
    readonly record struct Point(Vector2 Place, Color Color);

    /// <summary>The image that is painted over, and the mesh that takes its place.</summary>
    readonly record struct Sheet(UiMesh Mesh, Blend BlendMode, Corners Corners, Corners Uvs, Color Underlying)
    {
        public void AddTriangle(Point a, Point b, Point c) => Mesh.Triangle(VertexAt(a), VertexAt(b), VertexAt(c));

        UiVertex VertexAt(Point point) => new(point.Place, CalcUV(point.Place), CalcColor(point.Color));

        Color CalcColor(Color gradient) => BlendMode == Blend.Multiply ? Underlying * gradient : gradient;

        Vector2 CalcUV(Vector2 place) =>
            Uvs.BottomLeft + Uvs.Size * Vector2.Clamp((place - Corners.BottomLeft) / Corners.Size, Vector2.Zero, Vector2.One);
    }

    void CreateHorizontalGradient(Sheet sheet) => Sweep(sheet, Vector2.UnitX);
    void CreateVerticalGradient(Sheet sheet) => Sweep(sheet, Vector2.UnitY);

    // The edge of each band runs from the first side, which is the bottom or the left one, to the second.
    void Sweep(Sheet sheet, Vector2 axis)
    {
        var stops = PreCalcGradient(EffectGradient);
        var way = sheet.Corners.Size * axis;
        Vector2 firstStart = sheet.Corners.BottomLeft, secondStart = sheet.Corners.TopRight - way;
        // Half the skew as a share of the way, since the two sides are shifted by equal amounts in
        // opposite directions. With a width of 200 and a Skew of 40 it is 0.1, so a stop at 0.5
        // meets the first side at 80 and the second at 120.
        float slant = Skew / (2 * way.Length());
        var first = new Point(firstStart, Skew > 0 ? EffectGradient.Evaluate(slant) : stops[0].Color);
        var second = new Point(secondStart, Skew > 0 ? stops[0].Color : EffectGradient.Evaluate(-slant));
        foreach (var stop in stops.AsSpan(1))
        {
            var nextFirst = OnSide(firstStart, stop.Time, -slant);
            var nextSecond = OnSide(secondStart, stop.Time, slant);
            sheet.AddTriangle(nextSecond, first, second);
            sheet.AddTriangle(nextSecond, nextFirst, first);
            first = nextFirst;
            second = nextSecond;
        }
        // With a skew, one side's last point falls short of its far corner, the first side's if
        // Skew is positive, and this triangle closes the gap. Without a skew it has no area.
        sheet.AddTriangle(new((Skew > 0 ? firstStart : secondStart) + way, EffectGradient.Evaluate(1)), first, second);

        // A point that the slant would push out of the box stays at its corner, with the colour that belongs there.
        Point OnSide(Vector2 start, float time, float shift)
        {
            float share = Maths.Clamp01(time + shift);
            // Taking the shift off again gives the stop's own time, unless the share was clamped:
            // a time of 0.05 with a shift of -0.1 gives a share of 0, and the corner gets the
            // colour at 0.1.
            return new(start + way * share, EffectGradient.Evaluate(share - shift));
        }
    }

    void CreateCircleMesh(Sheet sheet)
    {
        var stops = PreCalcGradient(EffectGradient);
        var size = sheet.Corners.Size;
        // The list is reused from call to call, so the edges of the last mesh have to go first.
        rim.Clear();
        ShapeEdge.AddEllipse(rim, sheet.Corners.Centre, AspectCorrected ? new(MathF.Min(size.X, size.Y)) : size, kCircleSegments);
        var outside = EffectGradient.Evaluate(0);
        for (int i = 0; i < rim.Count; i++)
        {
            var (bridgeStart, fanCorner) = sheet.Corners.Facing(i, rim.Count);
            Point start = new(rim[i].point0, outside), end = new(rim[i].point1, outside), corner = new(fanCorner, outside);
            if (bridgeStart is { } from) sheet.AddTriangle(new(from, outside), start, corner);
            sheet.AddTriangle(corner, start, end);
            AddWedge(sheet, stops, start, end);
        }
    }

    void AddWedge(Sheet sheet, Stop[] stops, Point start, Point end)
    {
        var centre = sheet.Corners.Centre;
        Point outerStart = start, outerEnd = end;
        // The first and last stops are left out, since the rim stands for time 0 and the centre
        // for time 1.
        foreach (var (color, time) in stops.AsSpan(1..^1))
        {
            var innerStart = new Point(Vector2.Lerp(start.Place, centre, time), color);
            var innerEnd = new Point(Vector2.Lerp(end.Place, centre, time), color);
            sheet.AddTriangle(innerEnd, outerEnd, outerStart);
            sheet.AddTriangle(innerEnd, outerStart, innerStart);
            outerStart = innerStart;
            outerEnd = innerEnd;
        }
        sheet.AddTriangle(new(centre, EffectGradient.Evaluate(1)), outerEnd, outerStart);
    }
}

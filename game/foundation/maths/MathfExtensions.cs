namespace ZazovaZido;

/// <summary>The geometry and chance that the whole match shares.</summary>
public static class MathfExtensions
{
    /// <summary>Brings an angle into -180..180; both ends stay as they are.</summary>
    public static float WrapAngle(float angle)
    {
        if (!float.IsFinite(angle))
        {
            Log.Warning("Cannot wrap an angle that is NaN or infinity!");
            return angle;
        }
        angle %= 360;
        return angle > 180 ? angle - 360 : angle < -180 ? angle + 360 : angle;
    }

    /// <summary>A bell-shaped draw: the mean of <paramref name="steps"/> even ones.</summary>
    public static float RandomRangeNormalDistribution(float lower, float upper, int steps = 12)
    {
        float sum = 0;
        for (int i = 0; i < steps; i++) sum += Rng.Value;
        return Maths.Lerp(lower, upper, sum / steps);
    }

    /// <summary>Where a chaser B meets a target A that keeps its velocity; not a number when he never does.</summary>
    public static Vector2 GetMovingIntersectionPoint(Vector2 positionA, Vector2 velocityA, Vector2 positionB, float speedB,
        out Vector2 velocityB, out float intersectTime, float reactionTime = 0)
    {
        var apart = positionB - positionA;
        float a = speedB * speedB - velocityA.LengthSquared(), b = 2 * Vector2.Dot(apart, velocityA);
        float root = MathF.Sqrt(b * b + 4 * a * apart.LengthSquared());
        float first = (root - b) / (2 * a), second = (-b - root) / (2 * a);
        intersectTime = first >= 0 ? first : float.NaN;
        if (second >= 0 && !(intersectTime < second)) intersectTime = second;
        if (!float.IsFinite(intersectTime))
        {
            intersectTime = float.NaN;
            velocityB = Vector2.NaN;
            return velocityB;
        }
        var meeting = positionA + velocityA * (intersectTime + reactionTime);
        velocityB = (meeting - positionB).Normalized() * speedB;
        return meeting;
    }

    /// <summary>Whether two lines meet. As segments they are compared along x alone, ends excluded.</summary>
    public static bool LineLineIntersection(Vector3 linePoint1, Vector3 lineVec1, Vector3 linePoint2, Vector3 lineVec2,
        out Vector3 intersection, bool infiniteLength)
    {
        Vector3 between = linePoint2 - linePoint1, across = Vector3.Cross(lineVec1, lineVec2);
        intersection = Vector3.Zero;
        if (!(MathF.Abs(Vector3.Dot(between, across)) < 0.0001f && across.LengthSquared() > 0.0001f)) return false;
        intersection = linePoint1 + lineVec1 * (Vector3.Dot(Vector3.Cross(between, lineVec2), across) / across.LengthSquared());
        return infiniteLength
            || Within(intersection.X, linePoint1.X, lineVec1.X) && Within(intersection.X, linePoint2.X, lineVec2.X);

        static bool Within(float x, float start, float extent) =>
            x > MathF.Min(start, start + extent) && x < MathF.Max(start, start + extent);
    }

    /// <summary>The heading of a point seen from the origin, from 0 to 360.</summary>
    public static float GetAngleFromOrigin(Vector2 position) => position.RinkHeadingAngle() + (position.X < 0 ? 360 : 0);

    /// <summary>
    /// The points where a line meets the ellipse inscribed in a rectangle, the one further along the line first.
    /// </summary>
    public static Vector2[] FindEllipseSegmentIntersections(Rect rect, Vector2 pt1, Vector2 pt2, bool segment_only)
    {
        Span<Vector2> points = stackalloc Vector2[2];
        return [.. points[..FindEllipseSegmentIntersections(rect, pt1, pt2, segment_only, points)]];
    }

    /// <summary>The same into a buffer of two, for use in a frame; says how many points there are.</summary>
    public static int FindEllipseSegmentIntersections(Rect rect, Vector2 pt1, Vector2 pt2, bool segment_only,
        Span<Vector2> points)
    {
        if (rect.Width == 0 || rect.Height == 0 || pt1 == pt2) return 0;
        Vector2 start = (pt1 - rect.Center) / (rect.Size / 2), along = (pt2 - pt1) / (rect.Size / 2);
        float a = along.LengthSquared(), b = 2 * Vector2.Dot(start, along);
        float discriminant = b * b - 4 * a * (start.LengthSquared() - 1), root = MathF.Sqrt(discriminant);
        ReadOnlySpan<float> roots = [(root - b) / (2 * a), (-b - root) / (2 * a)];
        int count = 0;
        foreach (float t in roots[..(discriminant > 0 ? 2 : discriminant == 0 ? 1 : 0)])
            if (!segment_only || t is >= 0 and <= 1) points[count++] = pt1 + (pt2 - pt1) * t;
        return count;
    }
}

namespace Blueline.Engine;

/// <summary>
/// Every collider in the world is a box grown by a radius: a ball has no box, a rod a flat one, a box no radius.
/// </summary>
readonly struct Shape
{
    const float Touching = 1e-4f;

    public readonly Vector3 Center, Half, Min, Max;
    public readonly float Radius;
    readonly Vector3 x, y, z;

    public Shape(Vector3 center, Quaternion rotation, Vector3 half, float radius)
    {
        Center = center;
        Half = half;
        Radius = radius;
        x = Vector3.UnitX.Rotated(rotation);
        y = Vector3.UnitY.Rotated(rotation);
        z = Vector3.UnitZ.Rotated(rotation);
        var reach = Vector3.Abs(x) * half.X + Vector3.Abs(y) * half.Y + Vector3.Abs(z) * half.Z + new Vector3(radius);
        Min = center - reach;
        Max = center + reach;
    }

    public bool IsNear(Vector3 min, Vector3 max) => Vector3.LessThanOrEqualAll(min, Max) && Vector3.LessThanOrEqualAll(Min, max);

    /// <summary>The signed distance of a point, and the direction in which it grows.</summary>
    public float Distance(Vector3 point, out Vector3 normal)
    {
        var local = ToLocal(point);
        var outside = local - Vector3.Clamp(local, -Half, Half);
        float length = outside.Length();
        if (length > 1e-7f)
        {
            normal = ToWorld(outside / length);
            return length - Radius;
        }
        var depth = Half - Vector3.Abs(local);
        float least = MathF.Min(depth.X, MathF.Min(depth.Y, depth.Z));
        normal = least == depth.X ? x * Maths.Sign(local.X)
            : least == depth.Y ? y * Maths.Sign(local.Y)
            : z * Maths.Sign(local.Z);
        return -least - Radius;
    }

    public bool Raycast(Ray ray, float length, out float distance, out Vector3 normal)
    {
        distance = 0;
        return Distance(ray.Origin, out normal) > 0 && Sweep(ray.Origin, ray.Direction, 0, length, out distance, out normal);
    }

    /// <summary>
    /// How far a ball gets before it touches. The distance to a convex shape is convex along a line,
    /// so stepping to where its tangent reaches zero never goes too far and arrives in a few steps.
    /// </summary>
    public bool Sweep(Vector3 from, Vector3 direction, float radius, float length, out float travelled, out Vector3 normal)
    {
        travelled = 0;
        for (int tries = 0; ; tries++)
        {
            float gap = Distance(from + direction * travelled, out normal) - radius;
            float closing = -Vector3.Dot(direction, normal);
            if (closing <= 1e-6f) return false;
            if (gap <= Touching || tries == 24) return true;
            travelled += gap / closing;
            if (travelled > length) return false;
        }
    }

    /// <summary>Goes to and fro between the nearest points of the two boxes, which settles on their closest pair.</summary>
    public bool Overlaps(in Shape other)
    {
        if (!IsNear(other.Min, other.Max)) return false;
        float reach = Radius + other.Radius + Touching;
        var theirs = other.Center;
        for (int round = 0; round < 8; round++)
        {
            var mine = NearestOfBox(theirs);
            theirs = other.NearestOfBox(mine);
            if (Vector3.DistanceSquared(mine, theirs) <= reach * reach) return true;
        }
        return false;
    }

    public Vector3 NearestOfBox(Vector3 point) => Center + ToWorld(Vector3.Clamp(ToLocal(point), -Half, Half));

    Vector3 ToLocal(Vector3 point)
    {
        var offset = point - Center;
        return new(Vector3.Dot(offset, x), Vector3.Dot(offset, y), Vector3.Dot(offset, z));
    }

    Vector3 ToWorld(Vector3 local) => x * local.X + y * local.Y + z * local.Z;
}

namespace ZazovaZido;

/// <summary>Where a camera stands, the point that it looks at, and how many degrees it sees from top to bottom.</summary>
public readonly record struct CameraView(Vector3 Eye, Vector3 At, float FieldOfView)
{
    public CameraView Towards(in CameraView other, float share) => new(
        Maths.Lerp(Eye, other.Eye, share),
        Maths.Lerp(At, other.At, share),
        Maths.Lerp(FieldOfView, other.FieldOfView, share));

    /// <summary>How far out in the lens's picture a point is: 1 at its edges, and more outside or behind.</summary>
    public float Reach(Vector3 point, Camera lens)
    {
        var ahead = (At - Eye).Normalized();
        var right = Vector3.Cross(Vector3.UnitY, ahead).Normalized();
        var way = point - Eye;
        float distance = Vector3.Dot(way, ahead);
        if (distance <= lens.Near) return float.MaxValue;
        var place = new Vector2(Vector3.Dot(way, right), Vector3.Dot(way, Vector3.Cross(ahead, right)));
        place = Vector2.Abs(place) / (lens.HalfViewOf(FieldOfView) * distance);
        return MathF.Max(place.X, place.Y);
    }
}

namespace Blueline.Engine;

/// <summary>A bone's local place and rotation, as plain vectors so that poses can be weighted and summed.</summary>
record struct BonePose(Vector4 Position, Vector4 Turn)
{
    public BonePose(Vector3 position, Quaternion rotation) : this(new Vector4(position, 0), rotation.AsVector4()) { }

    public readonly Vector3 Place => Position.AsVector3();
    public readonly Quaternion Rotation => Vector4.Normalize(Turn).AsQuaternion();

    /// <summary>Blends along the shorter way round.</summary>
    public static BonePose Lerp(in BonePose from, in BonePose to, float share) => new(
        Vector4.Lerp(from.Position, to.Position, share),
        Vector4.Normalize(from.Turn * (1 - share) + to.Turn * (Vector4.Dot(from.Turn, to.Turn) < 0 ? -share : share)));
}

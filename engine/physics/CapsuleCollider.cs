namespace Blueline.Engine;

/// <summary>A rod with round ends; its height includes them.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius = 0.5f, Height = 2;

    /// <summary>The local direction in which it is long.</summary>
    public Vector3 Axis = Vector3.UnitY;

    private protected override Shape Measure()
    {
        var scale = Vector3.Abs(Owner.Scale);
        float radius = Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        float half = MathF.Max(0, Height * (Axis.Normalized() * scale).Length() / 2 - radius);
        var rotation = Axis == Vector3.UnitY ? Owner.Rotation : Owner.Rotation * Rotations.FromTo(Vector3.UnitY, Axis);
        return new(Owner.TransformPoint(Center), rotation, new Vector3(0, half, 0), radius);
    }
}

/*
 * Turns a local centre and radius into a world shape, which stays round under uneven scale by
 * taking the largest axis.
 */
namespace Blueline.Engine;

/// <summary>A ball.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius = 0.5f;

    private protected override Shape Measure()
    {
        var scale = Vector3.Abs(Owner.Scale);
        return new(Owner.TransformPoint(Center), Quaternion.Identity, Vector3.Zero,
            Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
    }
}

namespace Blueline.Engine;

/// <summary>A box along its object's axes.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Size = Vector3.One;

    private protected override Shape Measure() =>
        new(Owner.TransformPoint(Center), Owner.Rotation, Vector3.Abs(Size * Owner.Scale) / 2, 0);
}

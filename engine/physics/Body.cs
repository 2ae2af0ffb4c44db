namespace Blueline.Engine;

/// <summary>Makes the colliders at and below its object move and collide. Its place is its object's place.</summary>
public sealed class Body : Component
{
    public float Mass = 1, Drag, AngularDrag = 0.05f;
    public bool UseGravity = true;

    /// <summary>A kinematic body is moved by code alone; it still enters trigger volumes.</summary>
    public bool IsKinematic;

    /// <summary>
    /// An upright body is moved by code and only pushed out of others, as the circle of its tallest capsule; its velocity serves
    /// contacts.
    /// Any other body flies: it is swept along its velocity as its first solid sphere.
    /// </summary>
    public bool IsUpright;

    public Vector3 Velocity;

    /// <summary>Radians a second about the world's axes.</summary>
    public Vector3 AngularVelocity;

    /// <summary>In local coordinates.</summary>
    public Vector3 CenterOfMass;

    /// <summary>The local direction that comes to point up when a flying body lies on the ground.</summary>
    public Vector3 FlatSide = Vector3.UnitZ;

    /// <summary>No collider of this body is further from its origin; what is further away isn't tested against them.</summary>
    public float Reach = 4;

    /// <summary>
    /// Slow motion and fast screens have frames without a physics step, so a flying body is drawn where it has got to meanwhile.
    /// </summary>
    public Vector3 DrawnAhead => Enabled && !IsKinematic && !IsUpright ? Velocity * Time.OwedToPhysics : default;

    internal readonly List<Collider> Colliders = [];

    /// <summary>The trigger volumes that a flying body's centre is in.</summary>
    internal readonly List<Collider> Inside = [];

    /// <summary>The one solid by which the body is swept or pushed.</summary>
    internal Collider? Hull;

    protected internal override void WhenEnabled() => World.Shared<Simulation>().CollidersChanged();
    protected internal override void WhenDisabled() => World.Shared<Simulation>().CollidersChanged();
}

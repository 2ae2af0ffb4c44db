namespace Blueline.Engine;

/// <summary>Makes the colliders at and below its object move and collide. Its place is its object's place.</summary>
public sealed class Body : Component
{
    public float Mass = 1, Drag, AngularDrag = 0.05f;
    public bool UseGravity = true;

    /// <summary>A kinematic body is moved by code alone; it still enters trigger volumes.</summary>
    public bool IsKinematic;

    /// <summary>
    /// An upright body is moved by code and only pushed out of others, as a circle on the ground; its velocity serves contacts.
    /// Any other body flies: it is swept along its velocity as its first solid sphere.
    /// </summary>
    public bool IsUpright;

    public Vector3 Velocity;

    /// <summary>Radians a second about the world's axes.</summary>
    public Vector3 AngularVelocity;

    /// <summary>The local point about which a flying body spins.</summary>
    public Vector3 CenterOfMass;
}

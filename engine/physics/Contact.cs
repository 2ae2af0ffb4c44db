namespace Blueline.Engine;

/// <summary>
/// A touch of two solids as one of them feels it. The normal points to him; the impulse is mass times his change of velocity.
/// </summary>
public readonly record struct Contact(Collider Own, Collider Other, Vector3 Point, Vector3 Normal, Vector3 Impulse,
    Vector3 RelativeVelocity);

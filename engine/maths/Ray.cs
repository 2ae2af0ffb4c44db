/*
 * Turns a distance along a line into a point, and a plane into the distance at which the line
 * crosses it.
 */
namespace Blueline.Engine;

/// <summary>A half-line with a direction of length one.</summary>
public readonly struct Ray(Vector3 origin, Vector3 direction)
{
    public readonly Vector3 Origin = origin, Direction = direction.Normalized();

    public Vector3 At(float distance) => Origin + Direction * distance;

    public bool Meets(Plane plane, out float distance)
    {
        // A ray parallel to the plane divides by zero, which the finite test rejects.
        distance = -Plane.DotCoordinate(plane, Origin) / Vector3.Dot(plane.Normal, Direction);
        return float.IsFinite(distance) && distance > 0;
    }
}

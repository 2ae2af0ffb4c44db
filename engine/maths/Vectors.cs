/*
 * Guards the vector operations that would divide by zero, so that rays, rotations and capsules get
 * a zero vector or a zero angle instead of NaN.
 */
namespace Blueline.Engine;

/// <summary>What the library's vectors lack. A vector too short to have a direction normalises to zero.</summary>
public static class Vectors
{
    const float Tiny = 1e-5f;

    /// <summary>
    /// A NaN length fails the comparison too, so a vector with NaN in it normalises to zero.
    /// </summary>
    public static Vector2 Normalized(this Vector2 v) => v.Length() is > Tiny and var length ? v / length : Vector2.Zero;
    public static Vector3 Normalized(this Vector3 v) => v.Length() is > Tiny and var length ? v / length : Vector3.Zero;
    public static Vector2 ClampLength(this Vector2 v, float most) => v.Length() > most ? v.Normalized() * most : v;
    public static Vector3 ClampLength(this Vector3 v, float most) => v.Length() > most ? v.Normalized() * most : v;
    public static Vector3 Rotated(this Vector3 v, Quaternion rotation) => Vector3.Transform(v, rotation);
    /// <summary>
    /// Removes the part along the normal; a normal of any length but one would remove the wrong
    /// amount.
    /// </summary>
    public static Vector3 OnPlane(this Vector3 v, Vector3 unitNormal) => v - unitNormal * Vector3.Dot(v, unitNormal);
    public static bool IsNaN(this Vector2 v) => float.IsNaN(v.X) || float.IsNaN(v.Y);
    public static bool IsNaN(this Vector3 v) => float.IsNaN(v.X) || float.IsNaN(v.Y) || float.IsNaN(v.Z);

    /// <summary>The angle between two vectors, 0 to 180; 0 when either has no length.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        float lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        // Rounding can carry the quotient just past 1, for which Acos gives NaN.
        return lengths < 1e-15f ? 0 : MathF.Acos(Maths.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * Maths.RadiansToDegrees;
    }

    public static float Angle(Vector2 a, Vector2 b) => Angle(new Vector3(a, 0), new Vector3(b, 0));
}

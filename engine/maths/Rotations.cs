/*
 * Builds unit quaternions and takes them apart. Look makes three axes out of a direction and falls
 * back on FromTo when up gives no sideways axis; FromTo falls back on AngleAxis for opposite
 * directions. ToEuler reads the angles from the rotation's matrix, so it must assume the same
 * order of turns as Euler.
 */
namespace Blueline.Engine;

/// <summary>
/// Rotations in degrees for a world with x right, y up and z forward. In a product the right factor acts first.
/// </summary>
public static class Rotations
{
    /// <summary>Turns about z, then x, then y.</summary>
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y * Maths.DegreesToRadians, x * Maths.DegreesToRadians, z * Maths.DegreesToRadians);

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);
    public static Quaternion Yaw(float degrees) => AngleAxis(degrees, Vector3.UnitY);
    public static Quaternion Slerp(Quaternion from, Quaternion to, float t) => Quaternion.Slerp(from, to, Maths.Clamp01(t));
    public static Quaternion Inverse(this Quaternion rotation) => Quaternion.Conjugate(rotation);

    public static Quaternion AngleAxis(float degrees, Vector3 axis) =>
        axis == Vector3.Zero
            ? Quaternion.Identity
            : Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Maths.DegreesToRadians);

    /// <summary>
    /// A quaternion and its negative are the same rotation, hence the absolute value; the cap keeps
    /// rounding from giving Acos more than 1.
    /// </summary>
    public static float Angle(Quaternion a, Quaternion b) =>
        2 * MathF.Acos(MathF.Min(MathF.Abs(Quaternion.Dot(a, b)), 1)) * Maths.RadiansToDegrees;

    public static Quaternion Look(Vector3 forward) => Look(forward, Vector3.UnitY);

    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        var z = forward.Normalized();
        var x = Vector3.Cross(up, z).Normalized();
        // Forward is parallel to up, or one of them has no length; without a forward, FromTo gives
        // the identity.
        if (x == Vector3.Zero) return FromTo(Vector3.UnitZ, z);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(
            new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The shortest rotation that turns one direction into another.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        from = from.Normalized();
        to = to.Normalized();
        float dot = Vector3.Dot(from, to);
        // The cross product and 1 + dot stand in the ratio of the half angle's sine to its cosine.
        // Both vanish for opposite directions, which therefore take a half turn about a
        // perpendicular axis.
        if (dot > -0.999999f) return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
        return AngleAxis(180, Vector3.Cross(from, MathF.Abs(from.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY));
    }

    /// <summary>The angles, each from 0 to 360, that <see cref="Euler(Vector3)"/> turns into this rotation.</summary>
    public static Vector3 ToEuler(this Quaternion rotation)
    {
        var m = Matrix4x4.CreateFromQuaternion(rotation);
        // At x = 90 or 270 the turns about y and z share an axis, so y takes the whole turn and z
        // is 0.
        bool upright = MathF.Abs(m.M32) > 0.999999f;
        var degrees = Maths.RadiansToDegrees * new Vector3(
            MathF.Asin(Maths.Clamp(-m.M32, -1, 1)),
            upright ? MathF.Atan2(-m.M13, m.M11) : MathF.Atan2(m.M31, m.M33),
            upright ? 0 : MathF.Atan2(m.M12, m.M22));
        return new(Maths.Repeat(degrees.X, 360), Maths.Repeat(degrees.Y, 360), Maths.Repeat(degrees.Z, 360));
    }
}

/*
 * Supplies the arithmetic that curves, colours, rotations and colliders are computed with. The
 * blends rest on Clamp01 and the angle methods on Repeat: DeltaAngle wraps a difference into the
 * shorter turn, and LerpAngle and MoveTowardsAngle add part of that turn to their start. Nothing
 * is kept between calls, so the caller of SmoothDamp must hold the velocity and pass it back at
 * each step.
 */
namespace Blueline.Engine;

/// <summary>Arithmetic of blends and angles: blends clamp their parameter, angles are degrees, the sign of 0 is +1.</summary>
public static class Maths
{
    public const float DegreesToRadians = 0.017453292f;
    public const float RadiansToDegrees = 57.29578f;

    /// <summary>Unlike the library's clamp, this accepts bounds in the wrong order: the lower one is tried first.</summary>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;
    public static float Clamp01(float value) => Clamp(value, 0, 1);
    public static float Sign(float value) => value >= 0 ? 1 : -1;
    /// <summary>
    /// Halves go to the even neighbour: 0.5 gives 0, while 1.5 and 2.5 both give 2.
    /// </summary>
    public static int RoundToInt(float value) => (int)MathF.Round(value);
    public static float Sin(float degrees) => MathF.Sin(degrees * DegreesToRadians);
    public static float Cos(float degrees) => MathF.Cos(degrees * DegreesToRadians);

    /// <summary>
    /// The tolerance is a millionth of the larger magnitude; the tiny constant lets 0 equal 0,
    /// where that would be nothing.
    /// </summary>
    public static bool Approximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);

    public static float Lerp(float from, float to, float t) => from + (to - from) * Clamp01(t);
    public static Vector2 Lerp(Vector2 from, Vector2 to, float t) => from + (to - from) * Clamp01(t);
    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => from + (to - from) * Clamp01(t);
    /// <summary>
    /// Equal ends would divide by zero. Reversed ends work: 4 between 10 and 0 gives -6 / -10 =
    /// 0.6.
    /// </summary>
    public static float InverseLerp(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    public static float SmoothStep(float from, float to, float t)
    {
        t = Clamp01(t);
        return from + (to - from) * t * t * (3 - 2 * t);
    }

    public static float MoveTowards(float from, float to, float most) =>
        MathF.Abs(to - from) <= most ? to : from + Sign(to - from) * most;

    public static Vector2 MoveTowards(Vector2 from, Vector2 to, float most) => from + (to - from).ClampLength(most);
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float most) => from + (to - from).ClampLength(most);

    /// <summary>The value wrapped into 0..length.</summary>
    public static float Repeat(float value, float length) => Clamp(value - MathF.Floor(value / length) * length, 0, length);
    /// <summary>
    /// With length 5, a value of 7 gives 5 - |7 - 5| = 3, on its way back down.
    /// </summary>
    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, length * 2) - length);

    /// <summary>The shortest turn from one angle to another, above -180 and up to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        // From 10 to 350 the difference of 340 becomes -20; from 350 to 10, -340 wraps to 20.
        float delta = Repeat(to - from, 360);
        return delta > 180 ? delta - 360 : delta;
    }

    /// <summary>
    /// The result isn't wrapped: halfway from 350 to 10 is 360.
    /// </summary>
    public static float LerpAngle(float from, float to, float t) => from + DeltaAngle(from, to) * Clamp01(t);
    public static float MoveTowardsAngle(float from, float to, float most) =>
        MoveTowards(from, from + DeltaAngle(from, to), most);

    /// <summary>One step of a critically damped spring that reaches its target in about <paramref name="smoothTime"/>.</summary>
    public static float SmoothDamp(float from, float to, ref float velocity, float smoothTime, float seconds)
    {
        float omega = 2 / MathF.Max(smoothTime, 0.0001f);
        // This is the spring's exact solution, so two half steps end where one whole step does,
        // but for rounding, and 0 seconds change nothing.
        float decay = MathF.Exp(-omega * seconds);
        float offset = from - to;
        float push = (velocity + omega * offset) * seconds;
        velocity = (velocity - omega * push) * decay;
        return to + (offset + push) * decay;
    }

    public static Vector3 SmoothDamp(Vector3 from, Vector3 to, ref Vector3 velocity, float smoothTime, float seconds) => new(
        SmoothDamp(from.X, to.X, ref velocity.X, smoothTime, seconds),
        SmoothDamp(from.Y, to.Y, ref velocity.Y, smoothTime, seconds),
        SmoothDamp(from.Z, to.Z, ref velocity.Z, smoothTime, seconds));

    /// <summary>Smooth noise from 0 to 1 with about one bump per unit.</summary>
    public static float Noise(float x, float y)
    {
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        // The corner's hash picks a direction, the same at every call. The slope along it is 0 at
        // the corner itself, so the noise at whole coordinates is 0.5.
        float Slope(int i, int j)
        {
            uint hash = (uint)(column + i) * 0x9E3779B1u ^ (uint)(row + j) * 0x85EBCA77u;
            hash = (hash ^ hash >> 15) * 0x2C1B3C6Du;
            var (sin, cos) = MathF.SinCos((hash >> 16) * (MathF.Tau / 65536));
            return cos * (x - column - i) + sin * (y - row - j);
        }
        float low = SmoothStep(Slope(0, 0), Slope(1, 0), x - column), high = SmoothStep(Slope(0, 1), Slope(1, 1), x - column);
        return Clamp01(0.5f + 0.7f * SmoothStep(low, high, y - row));
    }
}

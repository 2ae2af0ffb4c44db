namespace ZazovaZido;

/// <summary>
/// Joins the world and the flat rink: rink x is world x, rink y is world z, and headings turn from +y towards +x.
/// </summary>
public static class VectorExtensions
{
    public static Vector2 WorldToRinkVector(this Vector3 world) => new(world.X, world.Z);
    public static Vector3 RinkToWorldVector(this Vector2 rink, float y = 0) => new(rink.X, y, rink.Y);
    public static Vector2 GetRinkPosition(this SceneObject thing) => thing.Position.WorldToRinkVector();

    /// <summary>Also puts the object down on the ice.</summary>
    public static void SetRinkPosition(this SceneObject thing, Vector2 rink) => thing.Position = rink.RinkToWorldVector();

    public static float RinkHeadingAngle(this Vector2 rink) => MathF.Atan2(rink.X, rink.Y) * Maths.RadiansToDegrees;
    public static float RinkHeadingAngle(this Vector3 world) => world.WorldToRinkVector().RinkHeadingAngle();
    public static Vector2 RinkHeadingVector(this float degrees) => new(Maths.Sin(degrees), Maths.Cos(degrees));
    public static float PitchAngle(this Vector3 world) =>
        MathF.Atan2(world.Y, world.WorldToRinkVector().Length()) * Maths.RadiansToDegrees;
}

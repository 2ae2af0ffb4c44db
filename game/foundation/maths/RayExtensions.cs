namespace ZazovaZido;

/// <summary>Rays on the rink.</summary>
public static class RayExtensions
{
    /// <summary>Where the first of two moving points is when both have the same x; true if that lies ahead.</summary>
    public static bool RayIntersection((Vector2 Origin, Vector2 Direction) rayA, (Vector2 Origin, Vector2 Direction) rayB,
        out Vector2 result)
    {
        result = Vector2.Zero;
        if (MathF.Abs(Maths.DeltaAngle(rayA.Direction.RinkHeadingAngle(), rayB.Direction.RinkHeadingAngle())) <= 0.001f)
            return false;
        float time = (rayB.Origin.X - rayA.Origin.X) / (rayA.Direction.X - rayB.Direction.X);
        result = rayA.Origin + rayA.Direction * time;
        return time > 0;
    }
}

namespace ZazovaZido;

/// <summary>The nearest obstacle on a player's way, and the velocity that takes him round it.</summary>
public struct AvoidanceResult()
{
    /// <summary>Infinite when there is nothing to avoid.</summary>
    public float closestDistance = float.PositiveInfinity;

    /// <summary>Where the obstacle is now, and where it will be at the closest approach.</summary>
    public Vector2 avoidCircleOrigin, avoidCircleOffset;
    public float avoidCircleRadius;
    public Vector2 targetVelocity, targetHeading;

    public readonly bool HasThreat => float.IsFinite(closestDistance);
}

namespace ZazovaZido;

/// <summary>Tries obstacles one by one against a player's wished velocity, and keeps the one that he would meet first.</summary>
public struct ObstacleSearch(Vector2 position, Vector2 velocity, float lookahead)
{
    const float BodyRadius = PlayerConstants.PLAYER_AVOIDANCE_RADIUS;
    const float HalfWidth = RinkConstants.kHalfRinkWidth, HalfLength = RinkConstants.kHalfRinkLength;

    /// <summary>With less speed across a board than this, the path counts as parallel to it.</summary>
    const float LeastCrossingSpeed = 0.01f;

    public AvoidanceResult Nearest = new();

    /// <summary>The boards count as one circle, just outside the point where the line of travel crosses them.</summary>
    public void TryBoards()
    {
        float radius = RinkConstants.kRinkWallCircleRadius + BodyRadius, least = float.PositiveInfinity;
        var centre = Vector2.Zero;
        foreach (var outwards in (ReadOnlySpan<Vector2>)[Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY])
        {
            float closing = Vector2.Dot(velocity, outwards);
            if (MathF.Abs(closing) <= LeastCrossingSpeed) continue;
            float gap = (outwards.X != 0 ? HalfWidth : HalfLength) - Vector2.Dot(position, outwards);
            var way = velocity * (gap / closing);
            if (way.LengthSquared() < least)
            {
                centre = position + way + outwards * radius;
                least = way.LengthSquared();
            }
        }
        if (float.IsInfinity(least)) return;

        var corner = RinkConstants.CornerCenter;
        if (MathF.Abs(centre.X) > corner.X && MathF.Abs(centre.Y) > corner.Y)
        {
            corner = Vector2.CopySign(corner, centre);
            centre = corner + (centre - corner).Normalized() * (radius + RinkConstants.kRinkCornerRadius);
        }
        Try(centre, Vector2.Zero, radius, lookahead);
    }

    public void TryCrease() =>
        TryAtNearerEnd(RinkConstants.kGoalAreaAvoidanceCircleOffset, RinkConstants.kGoalAreaAvoidanceCircleRadius);

    public void TryNet()
    {
        TryAtNearerEnd(RinkConstants.kGoalAvoidanceCircleOffset, RinkConstants.kGoalAvoidanceCircleRadius);
        TryAtNearerEnd(RinkConstants.kGoalAvoidanceCircleOffset * new Vector2(-1, 1), RinkConstants.kGoalAvoidanceCircleRadius);
    }

    public void TryPlayer(Vector2 at, Vector2 hisVelocity, float clearance) => Try(at, hisVelocity, clearance, 2 * lookahead);

    void TryAtNearerEnd(Vector2 centre, float radius)
    {
        if (position.Y != 0)
            Try(new(centre.X, centre.Y * Maths.Sign(position.Y)), Vector2.Zero, radius + BodyRadius, 2 * lookahead);
    }

    void Try(Vector2 centre, Vector2 itsVelocity, float radius, float timeRange)
    {
        var toCentre = centre - position;
        float distance = toCentre.Length(), speed = velocity.Length();
        if (distance < radius)
        {
            var away = -toCentre.Normalized();
            if (distance < Nearest.closestDistance) Keep(distance, centre, centre, radius, away * speed, away);
            return;
        }

        // Of two who meet, the faster gives way.
        if (velocity.LengthSquared() < itsVelocity.LengthSquared()) return;
        var relative = velocity - itsVelocity;
        float time = Vector2.Dot(toCentre, relative) / relative.LengthSquared();
        if (!(time >= 0 && time <= timeRange)) return;

        var miss = relative * time - toCentre;
        if (miss.Length() > radius || time * speed >= Nearest.closestDistance) return;
        var push = miss.Normalized() * (timeRange / MathF.Max(time, 0.01f) * (radius - miss.Length()));
        var around = (velocity + push).ClampLength(speed);
        Keep(time * speed, centre, centre + itsVelocity * time, radius, around, around.Normalized());
    }

    void Keep(float distance, Vector2 now, Vector2 then, float radius, Vector2 around, Vector2 heading) => Nearest = new()
    {
        closestDistance = distance, avoidCircleOrigin = now, avoidCircleOffset = then, avoidCircleRadius = radius,
        targetVelocity = around, targetHeading = heading,
    };
}

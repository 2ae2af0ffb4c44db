namespace Blueline.Bench;

/// <summary>What a skater can't go through, as a plain picture of the rink: who skates into something slides along it.</summary>
static class Obstacles
{
    const float BodyRadius = 0.5f, NetDepth = 1.1f;

    /// <summary>Where he ends up who would stand there.</summary>
    /// <param name="neighbour">Somebody who doesn't move, if there is one.</param>
    public static Vector2 PushOut(Vector2 place, Vector2? neighbour)
    {
        if (neighbour is { } other && Vector2.Distance(place, other) < 2 * BodyRadius)
            place = other + (place - other).Normalized() * 2 * BodyRadius;
        return Boards.Inside(OutOfTheNet(place), BodyRadius);
    }

    static Vector2 OutOfTheNet(Vector2 place)
    {
        const float Half = NetDepth / 2 + BodyRadius, Middle = RinkConstants.kGoalLineOffset + NetDepth / 2;
        float halfWidth = RinkConstants.kGoalSize.X / 2 + BodyRadius;
        float end = Maths.Sign(place.Y), depth = place.Y * end - Middle;
        if (MathF.Abs(place.X) >= halfWidth || MathF.Abs(depth) >= Half) return place;
        return halfWidth - MathF.Abs(place.X) < Half - MathF.Abs(depth)
            ? place with { X = Maths.Sign(place.X) * halfWidth }
            : place with { Y = (Middle + Maths.Sign(depth) * Half) * end };
    }
}

namespace Blueline.Bench;

/// <param name="Facing">In degrees from up the rink.</param>
sealed record TriedClearance(
    float X, float Y, float Facing, bool GoalieIsDown, bool Comes, bool GoesBack, bool OwnGoal);

/// <summary>CLEAR from all over the own half, whichever way he happens to face.</summary>
sealed class ClearanceTrials
{
    const int PressAt = 2, Tap = 5, LongestSwing = 80, LongestFlight = 90;
    const float Spacing = 4, FarthestAside = 10, Deepest = 26, GoaliesReach = 3;

    static readonly float[] Facings = [0, 90, 180];

    readonly PracticeIce ice = new(seed: 1);

    public static IEnumerable<Vector2> Places()
    {
        for (float y = -Deepest; y < 0; y += Spacing)
            for (float x = -FarthestAside; x <= FarthestAside; x += Spacing) yield return new(x, y);
    }

    public IEnumerable<TriedClearance> From(Vector2 place) =>
        from goalieIsDown in (bool[])[false, true]
        where goalieIsDown || !IsInReachOfGoalie(place)
        from facing in Facings
        select Try(place, facing, goalieIsDown);

    /// <summary>He takes the puck from whoever is so near.</summary>
    static bool IsInReachOfGoalie(Vector2 place) =>
        Vector2.Distance(place, new(0, -RinkConstants.kGoalLineOffset)) < GoaliesReach;

    TriedClearance Try(Vector2 place, float facing, bool goalieIsDown)
    {
        if (goalieIsDown) ice.KnockOutOwnGoalie();
        ice.Stage(place, facing, withPuck: true);
        int conceded = ice.Match.AITeam.score;
        bool comes = false;
        for (int frame = 0; frame < LongestSwing && ice.Match.PossessionPlayer == ice.Me; frame++)
        {
            if (frame == PressAt) Input.Feed.Press(Key.K);
            if (frame == PressAt + Tap) Input.Feed.Release(Key.K);
            ice.Step();
            comes |= ice.Me.Motion.CurrentAnimationState == AnimationState.Clearance;
        }
        Input.Feed.Release(Key.K);
        bool goesBack = ice.PuckVelocity.Y < 0;
        for (int frame = 0; frame < LongestFlight && ice.InPlay && ice.Match.PossessionPlayer is null; frame++) ice.Step();
        return new(place.X, place.Y, facing, goalieIsDown, comes, goesBack, ice.Match.AITeam.score > conceded);
    }
}

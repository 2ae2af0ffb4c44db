namespace Blueline.Bench;

/// <param name="Facing">In degrees from up the rink.</param>
sealed record TriedClearance(float X, float Y, float Facing, bool NetIsEmpty, bool Comes, bool GoesBack, bool OwnGoal);

/// <summary>CLEAR from all over the own half, whichever way he happens to face.</summary>
sealed class ClearanceTrials
{
    const int PressAt = 2, Tap = 5, LongestSwing = 80, LongestFlight = 90;

    static readonly Vector2 OutOfTheWay = new(12, 10);
    static readonly float[] Facings = [0, 90, 135, 180, 225];

    readonly PracticeIce ice = new(seed: 1);

    /// <summary>All over the own half, and closer together before the own net.</summary>
    public static IEnumerable<Vector2> Places() =>
        Grid(new(-10, -26), new(10, -2), spacing: 4).Concat(Grid(new(-1, -26), new(1, -24.5f), spacing: 0.5f));

    static IEnumerable<Vector2> Grid(Vector2 from, Vector2 to, float spacing)
    {
        for (float y = from.Y; y <= to.Y; y += spacing)
            for (float x = from.X; x <= to.X; x += spacing) yield return new(x, y);
    }

    public IEnumerable<TriedClearance> From(Vector2 place) =>
        from netIsEmpty in (bool[])[false, true]
        from facing in Facings
        select Try(place, facing, netIsEmpty);

    TriedClearance Try(Vector2 place, float facing, bool netIsEmpty)
    {
        if (netIsEmpty) ice.Stage(place, facing, withPuck: true, (ice.OwnGoalie, OutOfTheWay, 0));
        else ice.Stage(place, facing, withPuck: true);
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
        return new(place.X, place.Y, facing, netIsEmpty, comes, goesBack, ice.Match.AITeam.score > conceded);
    }
}

namespace Blueline.Tools;

// The plan of somebody who plays well: go where nobody is, charge the shot while there is time, and let go of a check in reach.
sealed partial class KeyPlayer
{
    const int FullCharge = 84;
    const float InRange = 22, NearGoal = 8;

    static Vector2[] Places(Team team, Player me, float foresight) =>
    [
        .. team.ActiveRinkPlayers.Where(one => one != me && one is { IsGoalieOrExtra: false, IsDown: false })
            .Select(one => (one.RinkPosition + one.Motion.CurrentVelocityVector * foresight) * me.team.forwardZValue),
    ];

    static float NearestTo(Vector2 place, Vector2[] players) =>
        players.Length == 0 ? 100 : players.Min(player => Vector2.Distance(player, place));

    /// <summary>False in all moments in which he does what everybody does.</summary>
    bool DecideWell(Sight seen)
    {
        if (seen is not { Opponents: { } opponents, Mates: { } mates }) return false;
        switch (seen.Scene)
        {
            case Scene.Carrying:
                // A power is worth most on the attack.
                if (seen.PowerIsReady && button is null && seen.Me.Y > 6) Press(Key.I, TapFrames, rest: 15);
                else CarryWell(seen, opponents, mates);
                return true;
            case Scene.Defending:
                HuntWell(seen, mates);
                return true;
            default:
                return false;
        }
    }

    void CarryWell(Sight seen, Vector2[] opponents, Vector2[] mates)
    {
        var toGoal = Goal - seen.Me;
        float distance = toGoal.Length(), free = NearestTo(seen.Me, opponents);
        if (button == Key.K)
        {
            Steer(toGoal);
            if (free < 1.8f) releaseAt = frame;
        }
        else if (toGoal.Y <= 1.5f) Steer(new(-seen.Me.X, -8));
        else if (distance < InRange && (seen.NetIsOpen || free > 5.5f || distance < NearGoal))
        {
            Steer(toGoal);
            bool hasTime = !seen.NetIsOpen && free > 5.5f && distance > 6;
            Press(Key.K, hasTime ? FullCharge : TapFrames, rest: 10);
        }
        else if (free < 3 && Freest(seen, opponents, mates) is { } mate)
        {
            Steer(mate - seen.Me);
            Press(Key.J, TapFrames, rest: 15);
        }
        else Steer(WayRound(seen.Me, opponents));
    }

    static Vector2? Freest(Sight seen, Vector2[] opponents, Vector2[] mates) =>
        mates.Where(mate => mate.Y > seen.Me.Y - 6 && NearestTo(mate, opponents) > 5)
            .OrderByDescending(mate => NearestTo(mate, opponents) * 1.5f + mate.Y * 0.3f)
            .Select(mate => (Vector2?)mate).FirstOrDefault();

    /// <summary>Of the eight ways, the one that brings him nearest to the slot with the fewest opponents about.</summary>
    static Vector2 WayRound(Vector2 me, Vector2[] opponents)
    {
        const float Ahead = 4.5f, Worry = 9, Berth = 5;
        var slot = Goal - new Vector2(0, 6);
        return Enumerable.Range(0, 8)
            .Select(eighth => new Vector2(MathF.Cos(eighth * MathF.PI / 4), MathF.Sin(eighth * MathF.PI / 4)))
            .Where(way => MathF.Abs(me.X + way.X * Ahead) < RinkConstants.kHalfRinkWidth - 1)
            .DefaultIfEmpty(-Vector2.UnitX * Maths.Sign(me.X))
            .MaxBy(way => -Vector2.Distance(me + way * Ahead, slot) - opponents.Sum(opponent => Worry * MathF.Max(0, 1
                - MathF.Min(Vector2.Distance(opponent, me + way * Ahead), Vector2.Distance(opponent, me + way * 2)) / Berth)));
    }

    /// <summary>A held check hunts by itself; letting go of it is the check.</summary>
    void HuntWell(Sight seen, Vector2[] mates)
    {
        var toPuck = seen.Puck - seen.Me;
        Steer(toPuck);
        bool mateIsMuchNearer = toPuck.Length() > 9 && NearestTo(seen.Puck, mates) < toPuck.Length() - 4;
        if (mateIsMuchNearer) Press(Key.J, TapFrames, rest: 12);
        else if (button is null) Press(Key.K, 240, rest: 4);
        else if (button == Key.K && toPuck.Length() < 2.2f) releaseAt = frame;
    }
}

/*
 * LookAtBoss judges the place he will reach in half a second and picks a scene: escape comes
 * first, even with the puck, then the duel, then the nearest pickup or else the next puck. Duel
 * turns a sight into steering and shots.
 */
namespace Blueline.Tools;

// Against a boss he leaves ice that flashes, fetches rewards while he has no puck, and else shoots as he always does.
sealed partial class KeyPlayer
{
    const float LookAheadSeconds = 0.5f, FarthestEscape = 9, EscapeStep = 3, BoardsMargin = 1.5f;
    const int EscapeDirections = 8;

    /// <summary>
    /// Null when no boss match observes this one.
    /// </summary>
    readonly BossMatch? boss = match.Observers.OfType<BossMatch>().FirstOrDefault();
    List<DamageZone>? zones;

    /// <summary>Where he wants to go stands in the place of the puck.</summary>
    Sight LookAtBoss(BossMatch duel, Player me)
    {
        var place = me.RinkPosition + me.Motion.CurrentVelocityVector * LookAheadSeconds;
        if (IsThreatened(place)) return new(Scene.Fetching, place, EscapeFrom(place));
        if (match.PossessionPlayer == me) return new(Scene.Duelling, place);

        var puck = duel.NextPuckLocation(me.RinkPosition);
        var goal = duel.NearestPickup(me.RinkPosition)?.RinkPosition ?? puck;
        return goal is { } target ? new(Scene.Fetching, place, target) : new(Scene.Other);
    }

    bool IsThreatened(Vector2 place)
    {
        // Inactive zones are kept as well, because the list is made once and their state is read
        // at each call. Until a sequencer is found, each call searches again.
        zones ??= World.Find<DamageZoneSequencer>()?.Owner.AllBelow<DamageZone>(includeInactive: true);
        if (zones is null) return false;
        foreach (var zone in zones)
        {
            if (zone is { ActiveAndEnabled: true, CurrentState: DamageZone.State.Warning }
                && zone.Covers(place.RinkToWorldVector(0))) return true;
        }
        return false;
    }

    /// <summary>
    /// Tries rings of 3, 6 and 9 around him, every 45 degrees, so the first free spot is also among
    /// the nearest. If none is free, he stays.
    /// </summary>
    Vector2 EscapeFrom(Vector2 place)
    {
        for (float distance = EscapeStep; distance <= FarthestEscape; distance += EscapeStep)
        {
            for (int i = 0; i < EscapeDirections; i++)
            {
                var spot = place + (i * 360f / EscapeDirections).RinkHeadingVector() * distance;
                if (MathF.Abs(spot.X) < RinkConstants.kHalfRinkWidth - BoardsMargin && !IsThreatened(spot)) return spot;
            }
        }
        return place;
    }

    void Duel(Sight seen)
    {
        var toGoal = Goal - seen.Me;
        bool isPastGoal = toGoal.Y <= 1.5f;
        // Level with the goal or nearly so, he turns back: at X 2 he steers by (2, -6).
        Steer(isPastGoal ? new(seen.Me.X, -6) : toGoal);
        if (!isPastGoal && toGoal.Length() < shootingRange)
            Press(Key.K, wantsSlapShot ? random.Next(30, 100) : TapFrames, rest: 30);
    }
}

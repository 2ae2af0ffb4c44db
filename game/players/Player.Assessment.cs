/*
 * Rates a player's situation and leaves the results in playerAttitude: pressure, blocked lanes,
 * chances to shoot or run, the way to the puck and whom to mark. AssessSituation runs the steps in
 * a fixed order, because the shot and run ratings read the pressure and blocker counts found
 * before them. Positions are in rink space, with X across and Y along the rink, and
 * team.forwardZValue picks the end the team attacks.
 */
using static ZazovaZido.PlayerConstants;
using Zone = ZazovaZido.RinkConstants.RinkZone;

namespace ZazovaZido;

public partial class Player
{
    const float GoalLine = RinkConstants.kGoalLineOffset, SlotLine = GoalLine - 4.8f, LongestShot = 25;
    const float NearGoalSquared = 10 * 10, MiddleLaneHalfWidth = 1.8f, PuckBlockAngle = 10;
    /// <summary>
    /// Cast to int constants so that the switch in WeighDanger can use them as patterns.
    /// </summary>
    const int QuickBreakMode = (int)PlayerStateDecideMovementTeamPossession.Decision.QuickBreak;
    const int CarrierQuickBreakMode = (int)PlayerStateDecideMovementWithPossession.Decision.QuickBreak;
    const float WorstShotAngle = 110, BestShotAngle = 20;
    const float LeastSkill = 0.2f, UnskilledShot = 0.85f;
    const float FarShot = 0.1f, AngledShot = 0.7f;
    const float FarRun = 0.7f, UnskilledRun = 0.75f, LeastUrgency = 0.8f;

    /// <summary>
    /// Indexed by the number of blockers: none gives 1, two give 0.6, and five or more give 0
    /// through BlockFactor.
    /// </summary>
    static ReadOnlySpan<float> BlockFactors => [1, 0.9f, 0.6f, 0.4f, 0.1f];

    List<Player> Opponents => team.OpposingTeam.ActiveRinkPlayers;
    Vector2 ToGoal => new Vector2(0, GoalLine * team.forwardZValue) - RinkPosition;

    void AssessSituation()
    {
        var zone = CurrentRinkZone;
        // Must come before the shot and run ratings, which scale by Urgency and so by this
        // pressure.
        AssessPressure();
        CountBlockers();
        AssessShot(zone);
        AssessRun();
        AssessWayToPuck();
        AssessMarking(zone);
    }

    void AssessPressure()
    {
        // Minimum serves as the outer reach: opponents at that distance or beyond add nothing.
        float pressure = 0, reach = PRESSURE_RADIUS_RANGE.Minimum;
        foreach (var opponent in Opponents)
        {
            var offset = opponent.RinkPosition - RinkPosition;
            if (offset.LengthSquared() >= reach * reach) continue;
            float nearness = PRESSURE_RADIUS_RANGE.GetInverseLerp(offset.Length());
            // Maps the dot product from -1..1 to 0..1, so an opponent straight ahead gives 1, one
            // beside him 0.5 and one behind 0.
            float ahead = (Vector2.Dot(offset.Normalized(), RinkForward) + 1) / 2;
            // Nearness is squared, so half nearness counts a quarter. Several opponents add up,
            // and the sum is capped at 1 afterwards.
            pressure += nearness * nearness * PRESSURE_DOT_PRODUCT_FACTOR_RANGE.GetSampleLerp(ahead);
        }
        playerAttitude.pressure = Maths.Clamp01(pressure);
    }

    void CountBlockers()
    {
        // The overload below only adds, so both counts must be cleared before the two teams are
        // counted.
        playerAttitude.shotBlockCount = 0;
        playerAttitude.runBlockCount = 0;
        CountBlockers(team.ActiveRinkPlayers);
        CountBlockers(Opponents);
    }

    void CountBlockers(List<Player> players)
    {
        var toGoal = ToGoal;
        foreach (var other in players)
        {
            var offset = other.RinkPosition - RinkPosition;
            // Teammates block as well as opponents, but goalies, extras and anyone farther away
            // than the goal do not count.
            if (other == this || other.IsGoalieOrExtra || offset.LengthSquared() > toGoal.LengthSquared()) continue;
            float angle = Vectors.Angle(toGoal, offset);
            if (angle <= SHOT_BLOCK_ANGLE) playerAttitude.shotBlockCount++;
            if (angle <= RUN_BLOCK_ANGLE) playerAttitude.runBlockCount++;
        }
    }

    void AssessShot(Zone zone)
    {
        playerAttitude.shotOpportunity = 0;
        if (zone is not (Zone.NeutralOffensive or Zone.Offensive)) return;
        float toSlot = Vector2.Distance(new(0, SlotLine * team.forwardZValue), RinkPosition);
        // 1 at the slot, 0.6 at 10 units from it and 0 from 25 units on.
        float closeness = 1 - MathF.Min(toSlot, LongestShot) / LongestShot;
        // Measured against the team's heading, not the way the player faces: 20 degrees gives 1,
        // 65 gives 0.5 and 110 gives 0.
        float straightness = Maths.InverseLerp(WorstShotAngle, BestShotAngle, Vectors.Angle(ToGoal, team.teamAI.TeamHeading));
        // Distance hurts weak shooters most. At closeness 0.6 an attribute of 0 gives 0.12, while
        // an attribute of 1 gives 1 from anywhere.
        float skill = Maths.Lerp(LeastSkill * closeness, 1, NormalisedShootingAttribute);
        // The leading 2 makes 2 the rating of a perfect, unblocked shot; Urgency then scales it by
        // 0.8 to 1.
        playerAttitude.pressurelessShotOpportunity =
            2 * Maths.Lerp(UnskilledShot, 1, skill) * BlockFactor(playerAttitude.shotBlockCount)
            * Maths.SmoothStep(FarShot, 1, closeness) * Maths.SmoothStep(AngledShot, 1, straightness);
        playerAttitude.shotOpportunity = Urgency * playerAttitude.pressurelessShotOpportunity;
    }

    /// <summary>
    /// Falls with the square of the distance to goal: the distance factor is 0.925 at 5 units and
    /// 0.7 at 10.
    /// </summary>
    void AssessRun() =>
        playerAttitude.runOpportunity = BlockFactor(playerAttitude.runBlockCount) * Urgency
            * Maths.Lerp(1, FarRun, ToGoal.LengthSquared() / NearGoalSquared) * Maths.Lerp(UnskilledRun, 1,
                NormalisedShootingAttribute);

    /// <summary>A player under pressure is readier to take what he has.</summary>
    float Urgency => Maths.Lerp(LeastUrgency, 1, playerAttitude.pressure);

    static float BlockFactor(int blockers) => blockers < BlockFactors.Length ? BlockFactors[blockers] : 0;

    void AssessWayToPuck()
    {
        Vector2 puck = Match.Puck.RinkPosition, fromPuck = RinkPosition - puck;
        // True when exactly one of the two, puck or player, is beyond a goal line.
        playerAttitude.puckBlockedByGoalline = MathF.Abs(puck.Y) > GoalLine != MathF.Abs(RinkPosition.Y) > GoalLine;
        playerAttitude.puckBlockedByOpponent = false;
        foreach (var opponent in Opponents)
        {
            var offset = opponent.RinkPosition - puck;
            // Seen from the puck, an opponent blocks if he is no farther from it than the player
            // and less than 10 degrees off the line to him. One is enough to stop the search.
            if (offset.LengthSquared() > fromPuck.LengthSquared() || Vectors.Angle(fromPuck, offset) >= PuckBlockAngle) continue;
            playerAttitude.puckBlockedByOpponent = true;
            return;
        }
    }

    void AssessMarking(Zone zone)
    {
        bool defending = zone.InOwnThird, attacking = zone.InAttackingThird;
        // Reach around the formation spot is 2 units in the own third, 4 in the attacking third
        // and 3 between, squared to compare without roots.
        float reachSquared = defending ? 2 * 2 : attacking ? 4 * 4 : 3 * 3;
        var spot = team.teamAI.GetBlendedFormationPosition(FormationPosition, true, false);
        int count = 0;
        float sum = 0;
        foreach (var opponent in Opponents)
        {
            var offset = opponent.RinkPosition - spot;
            if (offset.LengthSquared() > reachSquared) continue;
            // Runs from 0 on the spot to 1 at the edge of reach; 1 unit off in the own third gives
            // 0.25.
            float weight = offset.LengthSquared() / reachSquared;
            if (!attacking) weight = WeighDanger(opponent, weight, defending);
            // Entries are reused, so markedPlayers needs room for every opponent in reach, and
            // those past activeMarkedPlayerCount hold old data.
            var entry = playerAttitude.markedPlayers[count++];
            entry.markedPlayer = opponent;
            entry.offset = offset;
            entry.priority = weight;
            sum += weight;
        }
        playerAttitude.activeMarkedPlayerCount = count;
        // Scales priorities to add up to 1: 0.5 and 1.5 become 0.25 and 0.75. A sum of 0 skips the
        // division and leaves them at 0.
        for (int i = 0; i < count && sum > 0; i++) playerAttitude.markedPlayers[i].priority /= sum;
    }

    float WeighDanger(Player opponent, float weight, bool defending)
    {
        var ownGoal = new Vector2(0, -GoalLine * team.forwardZValue);
        bool atOurGoal = defending && Vector2.DistanceSquared(opponent.RinkPosition, ownGoal) <= NearGoalSquared;
        // Within 10 units of our goal, a quick break without the puck doubles the weight and the
        // carrier's halves it. Elsewhere those modes fall through to the lane rule, which adds 0.5
        // within 1.8 units of the middle.
        return opponent.stateManager.GetMovementMode() switch
        {
            QuickBreakMode when atOurGoal => weight * 2,
            CarrierQuickBreakMode when atOurGoal => weight / 2,
            _ => MathF.Abs(opponent.RinkPosition.X) <= MiddleLaneHalfWidth ? weight + 0.5f : weight,
        };
    }
}

namespace ZazovaZido;

/// <summary>
/// The measures of the ice. The home end lies at negative y; a team's forward value turns the rink into its own view.
/// </summary>
public static class RinkConstants
{
    public enum RinkZone
    {
        DefensiveBehindGoal, Defensive, NeutralDefensive, NeutralCenter, NeutralOffensive, Offensive, OffensiveBehindGoal,
    }

    public enum RinkFaceoffLocation
    {
        DefensiveLeft, DefensiveRight, NeutralDefensiveLeft, NeutralDefensiveRight, Center,
        NeutralOffensiveLeft, NeutralOffensiveRight, OffensiveLeft, OffensiveRight,
    }

    public enum IcingZone { HomeBehindGoal, HomeNeutral, AwayNeutral, AwayBehindGoal }

    public const float kRinkWidth = 26, kRinkLength = 61, kRinkCornerRadius = 8.5f;
    public const float kHalfRinkWidth = kRinkWidth / 2, kHalfRinkLength = kRinkLength / 2;
    public const float kBlueLineOffset = 7.64f, kBlueLineHalfThickness = 0.185f, kGoalLineOffset = 27.165f;
    public const float kGoalPostRadius = 0.03f, kGoalCreaseRadius = 1.8f, kGoalHeightErrorMargin = 0.2f,
        kAimGoalExtraInset = 0.15f;
    public const float kPuckHeight = 0.025f, kPuckRadius = 0.035f, kPuckStationarySpeed = 0.5f;
    public const float kRinkWallCircleRadius = 1, kRinkFaceoffPrepareEdgeX = 12.22f;
    public const int kRinkZoneCount = 7, kRinkFaceoffLocationCount = 9;

    public static readonly Vector2 kGoalSize = new(1.83f, 1.22f);
    public static readonly Vector2 kAimGoalSize = kGoalSize + new Vector2(-0.43f, -0.1925f);
    public static readonly Vector2 kGoalAvoidanceCircleOffset = new(kGoalSize.X / 4, kGoalSize.Y / 2 + kGoalLineOffset);
    public static readonly float kGoalAvoidanceCircleRadius = new Vector2(kGoalSize.X / 4, kGoalSize.Y / 2).Length();
    public static readonly Vector2 kGoalAreaAvoidanceCircleOffset = new(0, kGoalLineOffset);
    public static readonly float kGoalAreaAvoidanceCircleRadius = kGoalSize.X / 2;
    public static readonly float MaximumShotDistance = new Vector2(kHalfRinkWidth, kGoalLineOffset).Length();

    public static readonly Vector2[] kRinkFaceoffPositions =
    [
        new(-6.7f, -21), new(6.7f, -21), new(-6.7f, -6.1f), new(6.7f, -6.1f), new(0, 0),
        new(-6.7f, 6.1f), new(6.7f, 6.1f), new(-6.7f, 21), new(6.7f, 21),
    ];

    public static readonly string[] kRinkFaceoffIds = ["dl", "dr", "ndl", "ndr", "c", "nol", "nor", "ol", "or"];

    /// <summary>The centre of the rounding in the corner at positive x and y.</summary>
    public static readonly Vector2 CornerCenter = new(kHalfRinkWidth - kRinkCornerRadius, kHalfRinkLength - kRinkCornerRadius);

    const float NetDepth = 1.1f, JustInFront = 0.1f;

    public static float GoalPostDiameter => kGoalPostRadius * 2;

    /// <summary>Where a puck that is put down counts, or is about to.</summary>
    public static bool IsInNet(Vector2 position) => MathF.Abs(position.X) < kGoalSize.X / 2
        && MathF.Abs(position.Y) - kGoalLineOffset is > -JustInFront and < NetDepth;

    public static RinkZone GetRinkZone(Vector2 position, float forwardValue) => (position.Y * forwardValue) switch
    {
        < -kGoalLineOffset => RinkZone.DefensiveBehindGoal,
        < -kBlueLineOffset => RinkZone.Defensive,
        < 0 => RinkZone.NeutralDefensive,
        > kGoalLineOffset => RinkZone.OffensiveBehindGoal,
        > kBlueLineOffset => RinkZone.Offensive,
        > 0 => RinkZone.NeutralOffensive,
        _ => RinkZone.NeutralCenter,
    };

    public static IcingZone GetIcingZone(Vector2 position) => position.Y switch
    {
        < -kGoalLineOffset => IcingZone.HomeBehindGoal,
        < 0 => IcingZone.HomeNeutral,
        < kGoalLineOffset => IcingZone.AwayNeutral,
        _ => IcingZone.AwayBehindGoal,
    };

    /// <summary>A whole goal's width from the middle, not the real post: the goalie's reach is tuned to this point.</summary>
    public static Vector2 GetClosestGoalPostPosition(Vector2 position) =>
        new(Maths.Sign(position.X) * kGoalSize.X, Maths.Sign(position.Y) * kGoalLineOffset);

    public static Vector2 GetPosition(RinkFaceoffLocation location, float forwardValue) =>
        kRinkFaceoffPositions[(int)location] * forwardValue;

    public static string GetId(RinkFaceoffLocation location, float forwardValue) =>
        kRinkFaceoffIds[(int)GetTeamFaceoffLocation(location, forwardValue)];

    public static RinkFaceoffLocation GetOppositeLocation(RinkFaceoffLocation location) =>
        (RinkFaceoffLocation)(kRinkFaceoffLocationCount - 1 - (int)location);

    public static RinkFaceoffLocation GetTeamFaceoffLocation(RinkFaceoffLocation location, float forwardValue) =>
        forwardValue > 0 ? location : GetOppositeLocation(location);

    public static RinkFaceoffLocation GetFaceoffLocationClosestToPosition(Vector2 position, bool allowEndzoneDefensive,
        bool allowNeutralDefensive, bool allowCenter, bool allowNeutralOffensive, bool allowEndzoneOffensive)
    {
        var closest = RinkFaceoffLocation.Center;
        var least = float.PositiveInfinity;
        for (int i = 0; i < kRinkFaceoffLocationCount; i++)
        {
            bool allowed = i switch
            {
                < 2 => allowEndzoneDefensive,
                < 4 => allowNeutralDefensive,
                4 => allowCenter,
                < 7 => allowNeutralOffensive,
                _ => allowEndzoneOffensive,
            };
            float distance = Vector2.DistanceSquared(position, kRinkFaceoffPositions[i]);
            if (allowed && distance < least)
            {
                closest = (RinkFaceoffLocation)i;
                least = distance;
            }
        }
        return closest;
    }

    public static RinkFaceoffLocation GetFaceoffLocationClosestToPositionAny(Vector2 position) =>
        GetFaceoffLocationClosestToPosition(position, true, true, true, true, true);

    public static RinkFaceoffLocation GetFaceoffLocationClosestToPositionPenaltySpots(Vector2 position) =>
        GetFaceoffLocationClosestToPosition(position, false, true, false, true, false);

    public static RinkFaceoffLocation GetFaceoffLocationClosestToPositionPenaltySpotsDefensive(Vector2 position,
        bool teamAtHomeEnd) =>
        GetFaceoffLocationClosestToPosition(position, false, teamAtHomeEnd, false, !teamAtHomeEnd, false);

    public static RinkFaceoffLocation GetFaceoffLocationClosestToPositionPenaltySpotsAttacking(Vector2 position,
        bool teamAtHomeEnd) =>
        GetFaceoffLocationClosestToPositionPenaltySpotsDefensive(position, !teamAtHomeEnd);

    public static RinkFaceoffLocation GetFaceoffLocationClosestToPositionEndzone(Vector2 position) =>
        GetFaceoffLocationClosestToPosition(position, true, false, false, false, true);

    public static RinkFaceoffLocation GetFaceoffLocationClosestToPositionEndzoneDefensive(Vector2 position, bool teamAtHomeEnd) =>
        GetFaceoffLocationClosestToPosition(position, teamAtHomeEnd, false, false, false, !teamAtHomeEnd);

    public static RinkFaceoffLocation GetFaceoffLocationClosestToPositionEndzoneAttacking(Vector2 position, bool teamAtHomeEnd) =>
        GetFaceoffLocationClosestToPositionEndzoneDefensive(position, !teamAtHomeEnd);

    public static RinkFaceoffLocation GetFaceoffLocationClosestToPositionExcludingCenterAndEndzoneAttacking(
        Vector2 position, bool teamAtHomeEnd) =>
        GetFaceoffLocationClosestToPosition(position, teamAtHomeEnd, true, false, true, !teamAtHomeEnd);
}

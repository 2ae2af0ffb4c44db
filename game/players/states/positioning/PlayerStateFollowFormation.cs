namespace ZazovaZido;

/// <summary>Keeps a skater near his spot of the formation, and a goalie between the puck and his goal.</summary>
public class PlayerStateFollowFormation : PlayerStateBase
{
    protected const float SpotRange = 2;
    const float GoalieDepth = 0.52f, GoalieSlideShare = 0.4f, GoalieHurryRange = 5;
    const AvoidanceOption GoalieAvoidance = AvoidanceOption.RinkWall | AvoidanceOption.Players | AvoidanceOption.GoalNet;
    const float FacingShareAMetre = 0.25f, LeastTurnInterest = 0.3f;
    const float TurnsFrom = 5, TurnedAt = 0.5f;
    const float BlueLine = RinkConstants.kBlueLineOffset, ShortOfLine = 3, RunInDepth = 3, BacksOffFrom = 6;
    const float EntryMargin = 0.1f;
    const float GoalieDeepestAt = 12, GoalieFarthestOutAt = 19.525f;

    /// <summary>Has him wait for the puck at the blue line even where no rule asks for it.</summary>
    public bool StayOnSide;

    protected Vector2 FormationSpot => TeamAI.GetBlendedFormationPosition(Player.FormationPosition, true, false);
    protected bool CarrierHasVanished => Carrier is { IsInvisible: true } carrier && carrier.team != Team;

    /// <summary>The pace of the play, which a skater matches at his spot; nobody keeps up with a shot.</summary>
    protected float PlaySpeed => Carrier is { } carrier
        ? carrier.Motion.CurrentForwardVelocity * (CarrierHasVanished ? 0.5f : 1)
        : MathF.Min(Puck.GetVelocity().Length(), Player.GetSprintSpeed(1));

    protected override void OnAIStateUpdate()
    {
        if (Player.IsGoalieOrExtra) FollowFormationGoalie(stayOnGoalLine: false);
        else FollowFormationPositionNormal(FormationSpot);
    }

    protected void FollowFormationPositionNormal(Vector2 spot)
    {
        var me = Player.RinkPosition;
        bool waits = KeepOnside(ref spot);
        float pace = waits ? 0 : PlaySpeed;

        // A turn at the blue line would take him over it, and whoever is to run in soon would turn round twice.
        bool backsOff = waits || TeamAI.possession && Puck.GetCurrentRinkZone(AttackSign).InMiddleThird;
        if (CarrierHasVanished) DriftBlindlyTo(spot);
        else if ((me.Y - spot.Y) * AttackSign > (backsOff ? BacksOffFrom : SpotRange))
            PlayerMovementAI.GoToTarget(spot, pace, Player.GetSprintSpeed(1), AvoidanceOption.AllNormal, SpotRange, 1);
        else
        {
            // Far from his spot he looks where he is going; as he arrives he turns to the puck.
            float toPuck = ((Carrier?.RinkPosition ?? Puck.RinkPosition) - me).RinkHeadingAngle();
            float facing =
                Maths.LerpAngle(toPuck, TeamAI.TeamHeading.RinkHeadingAngle(), Vector2.Distance(me, spot) * FacingShareAMetre);
            SlideTo(spot, facing, Player.GetSprintSpeed(1), pace);
        }
    }

    /// <summary>
    /// Moves a spot back to where he waits for the puck, or ahead when it is sure to be over the blue line before him: then he
    /// comes in at speed. True if he has to wait.
    /// </summary>
    bool KeepOnside(ref Vector2 spot)
    {
        if (!StayOnSide && !Match.Rulebook.offsideRule) return false;
        if (Match.StateManager.offsideKeeping.IsPuckInOffensiveZone(AttackSign)) return false;
        float depth = spot.Y * AttackSign;
        if (PuckEntersFirst())
        {
            spot.Y = AttackSign * MathF.Max(depth, BlueLine + RunInDepth);
            return false;
        }
        if (depth <= BlueLine - ShortOfLine) return false;
        spot.Y = AttackSign * (BlueLine - ShortOfLine);
        return true;
    }

    bool PuckEntersFirst()
    {
        const float Acceleration = PlayerConstants.FORWARD_ACCELERATION;
        float way = BlueLine - Player.RinkPosition.Y * AttackSign, pace = PlayerMotion.CurrentVelocityVector.Y * AttackSign;
        if (way <= 0 || !TeamAI.possession) return false;
        float seconds = (MathF.Sqrt(pace * pace + 2 * Acceleration * way) - pace) / Acceleration;
        return seconds > Match.StateManager.offsideKeeping.SecondsUntilPuckEnters(AttackSign) + EntryMargin;
    }

    protected void DriftBlindlyTo(Vector2 spot) =>
        SlideTo(spot, TeamAI.TeamHeading.RinkHeadingAngle(), Player.GetNonSprintSpeed(0.5f));

    protected void SlideTo(Vector2 spot, float facing, float topSpeed) => SlideTo(spot, facing, topSpeed, PlaySpeed);

    /// <summary>Moves to a point forwards, backwards or sideways, keeping a facing.</summary>
    void SlideTo(Vector2 spot, float facing, float topSpeed, float pace)
    {
        float turnInterest =
            Maths.Lerp(LeastTurnInterest, 1, Maths.InverseLerp(TurnsFrom, TurnedAt, Vector2.Distance(Player.RinkPosition, spot)));
        PlayerMovementAI.GoToTarget2D(spot, facing, pace, topSpeed, turnInterest, AvoidanceOption.AllNormal, SpotRange, 1);
    }

    protected void FollowFormationGoalie(bool stayOnGoalLine)
    {
        Vector2 upIce = TeamAI.TeamHeading, puck = Puck.RinkPosition, home = OwnGoal + upIce * GoalieDepth;
        var spot = stayOnGoalLine || DangerIsClose(home) ? SpotOnTheLine(home) : SpotTowardsThePuck(home);
        float facing = upIce.TurnedTowards(puck - Player.RinkPosition, PlayerConstants.GOALIE_MAXIMUM_PUCK_ANGLE);
        bool hurry = Vector2.Distance(puck, Player.RinkPosition) < GoalieHurryRange;
        float topSpeed = hurry ? Player.GetSprintSpeed(1) : Player.GetNonSprintSpeed(1);
        PlayerMovementAI.GoToTarget2D(spot, facing, 0, topSpeed, 1, GoalieAvoidance, allowRange: 0.1f, lookahead: 1);
    }

    bool DangerIsClose(Vector2 home)
    {
        bool IsClose(Vector2 point) => (point.Y - home.Y) * AttackSign <= PlayerConstants.GOALIE_CLOSE_PUCK_RANGE;
        foreach (var opponent in Team.OpposingTeam.ActiveRinkPlayers)
            if (IsClose(opponent.RinkPosition)) return true;
        return IsClose(Puck.RinkPosition);
    }

    Vector2 SpotOnTheLine(Vector2 home) => home with
    {
        X = Maths.Clamp(Puck.RinkPosition.X / RinkConstants.kHalfRinkWidth, -1, 1) * GoalieSlideShare * RinkConstants.kGoalSize.X,
    };

    Vector2 SpotTowardsThePuck(Vector2 home)
    {
        var toPuck = Puck.RinkPosition - home;
        float distance =
            PlayerConstants.GOALIE_FORWARD_DISTANCE_RANGE.GetSampleLerp(Maths.InverseLerp(GoalieDeepestAt, GoalieFarthestOutAt,
                toPuck.Length()));
        float heading = TeamAI.TeamHeading.TurnedTowards(toPuck, PlayerConstants.GOALIE_MAXIMUM_PUCK_ANGLE);
        return home + heading.RinkHeadingVector() * distance;
    }
}

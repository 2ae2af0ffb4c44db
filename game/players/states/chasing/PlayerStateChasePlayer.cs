namespace ZazovaZido;

/// <summary>Skates to cut the carrier off, with the body at him or the stick at his puck.</summary>
public sealed class PlayerStateChasePlayer : PlayerStateChase
{
    const float ReactionTime = 0.1f, FarthestMeeting = 20, WellUpIce = 3.6f;
    const float StickShare = 0.9f, LeastHurry = 0.7f;
    const float BarelyGoalSide = 0.7f, LeadSeconds = 0.5f;
    const float NearestReach = 0.5f, FarthestReach = 0.8f;
    const float PassingDistance = 1.3f, PassingLead = 0.2f;
    const float LeastTurnInterest = 0.1f, TurnsFrom = 5, TurnedAt = 0.5f;

    public bool AimForPuck, ForceAimAtTarget;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        ThinkAfterChaserReaction();
    }

    protected override void Chase()
    {
        if (Carrier is not { } carrier) ChaseLoosePuck();
        else if (MustDrawLevelWith(carrier)) DrawLevelWith(carrier);
        else GetAheadOfPlayer(carrier);
    }

    /// <summary>
    /// The human's check waits while he is at the carrier's back. The straight way on would only push him along.
    /// </summary>
    bool MustDrawLevelWith(Player carrier) =>
        !AimForPuck && StateManager.IsSteered && !carrier.IsInvisible
        && BodyCheckKeeping.IsAtFleeingBack(Player, carrier);

    /// <summary>Passes him on the side on which he is already, unless the boards are there.</summary>
    void DrawLevelWith(Player carrier)
    {
        var across = new Vector2(carrier.RinkForward.Y, -carrier.RinkForward.X);
        if (Vector2.Dot(Player.RinkPosition - carrier.RinkPosition, across) < 0) across = -across;
        if (!IsInFrontOfTheGoals(carrier.RinkPosition + across * PassingDistance)) across = -across;
        var point =
            carrier.RinkPosition + across * PassingDistance + carrier.Motion.CurrentVelocityVector * PassingLead;
        float speed = Player.GetSprintSpeed(1);
        PlayerMovementAI.GoToTarget2D(point, speed, speed, 1, AvoidanceOption.AllNormalExceptPlayers,
            allowRange: 0.1f, lookahead: 1);
    }

    void ChaseLoosePuck()
    {
        float sprint = Player.GetSprintSpeed(1);
        var meeting = Puck.GetPuckPositionIntersectionForPlayer(Player, sprint, ReactionTime);
        PlayerMovementAI.GoToTarget2D(meeting.IsFinite() ? meeting : Puck.RinkPosition,
            MathF.Max(Puck.GetVelocity().Length(), 1), sprint, 1, AvoidanceOption.AllNormalExceptPlayers, allowRange: 0.5f,
                lookahead: 1);
        SetMode(PlayerStateWithoutPossession.MovementDecision.ChasePuck);
    }

    void GetAheadOfPlayer(Player carrier)
    {
        var illusion = Team.humanControl ? carrier.IllusionOffset : Vector2.Zero;
        Vector2 me = Player.RinkPosition, seenCarrier = carrier.RinkPosition + illusion, upIce = TeamAI.TeamHeading;
        var target = AimForPuck ? Puck.RinkPosition + illusion : seenCarrier;
        var stick = AimForPuck ? me + Player.RinkForward * StickShare * MathF.Min(Vector2.Distance(target, me), StickReach) : me;
        var toTarget = (target - stick).Normalized();
        var carrierVelocity = carrier.Motion.CurrentVelocityVector;

        // He who already stands between the carrier and the goal need not hurry.
        float goalSide = Vector2.Dot((target - OwnGoal).Normalized(), toTarget);
        float speed = Player.GetSprintSpeed(Maths.Lerp(LeastHurry, 1, Maths.InverseLerp(1, BarelyGoalSide, goalSide)));
        var point = MathfExtensions.GetMovingIntersectionPoint(target, carrierVelocity, stick, speed, out _, out _, ReactionTime);
        bool canMeet = IsInFrontOfTheGoals(point) && Vector2.Distance(point, stick) <= FarthestMeeting;
        if (!canMeet) point = target + carrierVelocity * LeadSeconds;

        bool beaten = (seenCarrier.Y - me.Y) * AttackSign < 0;
        var facing = (ForceAimAtTarget ? target - me
            : (point - stick).Y * AttackSign > WellUpIce ? upIce
            : canMeet ? beaten ? point - stick : target - point
            : beaten ? toTarget
            : point - stick).Normalized();
        if (facing.IsNaN()) return;
        // A carrier who stands still is his own meeting point, which leaves no direction between the two.
        if (facing == Vector2.Zero) facing = toTarget;
        if (AimForPuck)
            point -= facing * StickReach * Maths.Lerp(NearestReach, FarthestReach, 0.5f - 0.5f * Vector2.Dot(toTarget, facing));

        float turnInterest =
            Maths.Lerp(LeastTurnInterest, 1, Maths.InverseLerp(TurnsFrom, TurnedAt, Vector2.Distance(target, stick)));
        PlayerMovementAI.GoToTarget2D(point, facing, speed, speed, turnInterest, AvoidanceOption.AllNormalExceptPlayers,
            allowRange: 0.1f, lookahead: 1);
    }

    static bool IsInFrontOfTheGoals(Vector2 point) =>
        MathF.Abs(point.X) <= RinkConstants.kHalfRinkWidth && MathF.Abs(point.Y) <= RinkConstants.kGoalLineOffset;
}

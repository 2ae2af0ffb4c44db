namespace ZazovaZido;

/// <summary>
/// A player's steering: turns wishes such as "go there" or "coast" into the heading and speeds that his skating follows.
/// A wish holds until the next. Facings are heading angles or rink directions; look-aheads are seconds.
/// </summary>
public sealed partial class PlayerMovementAI : Component
{
    const float PlayerClearance = 2 * PlayerConstants.PLAYER_AVOIDANCE_RADIUS, WideClearance = 1.3f;
    const float TurnEasing = 5;

    public required PlayerStateManager playerStateManager;
    public required HockeyPlayerMotion playerMotion;

    Team? team;
    AvoidanceResult lastAvoidance = new();

    public Vector3 Position { get => playerMotion.Position; set => playerMotion.Position = value; }
    public Vector2 RinkPosition { get => playerMotion.RinkPosition; set => playerMotion.RinkPosition = value; }
    public Vector3 Forward { get => playerMotion.Forward; set => playerMotion.Forward = value; }
    public Vector2 RinkForward { get => playerMotion.RinkForward; set => playerMotion.RinkForward = value; }

    public float RinkForwardHeadingAngle
    {
        get => playerMotion.RinkForwardHeadingAngle;
        set => playerMotion.RinkForwardHeadingAngle = value;
    }

    /// <summary>The point he is on his way to; none once he is there, or when he follows a velocity.</summary>
    public Vector2? DesiredTarget { get; private set; }

    protected override void Created() => playerMotion = Owner.Get<HockeyPlayerMotion>()!;

    protected override void Started()
    {
        playerStateManager ??= Owner.Below<PlayerStateManager>(includeInactive: true)!;
        team = Owner.Above<Team>();
    }

    public void WarpToTarget(Vector2 target, Vector2 facing) => WarpToTarget(target, facing.RinkHeadingAngle());

    public void WarpToTarget(Vector2 target, float facing)
    {
        RinkPosition = target;
        playerMotion.ForceHalt(facing);
        Owner.Get<Player>()?.SettleSpringBones();
        DesiredTarget = null;
    }

    public void GoToVelocity1D(float speed, Vector2 facing, float turnInterest, AvoidanceOption avoid, float lookahead) =>
        GoToVelocity1D(speed, facing.RinkHeadingAngle(), turnInterest, avoid, lookahead);

    /// <summary>Skates along a heading; a negative speed is backwards.</summary>
    public void GoToVelocity1D(float speed, float facing, float turnInterest, AvoidanceOption avoid, float lookahead)
    {
        var velocity = facing.RinkHeadingVector() * speed;
        DesiredTarget = null;
        playerMotion.coastDeceleration = PlayerConstants.COAST_DECELERATION;
        if (TurnAbout(velocity, facing)) return;

        Face(facing, turnInterest);
        if (speed < playerMotion.CurrentForwardVelocity || speed > playerMotion.desiredForwardVelocity)
            playerMotion.desiredForwardVelocity = speed;
        playerMotion.desiredRightVelocity = 0;
        if (MustAvoid(avoid, velocity, lookahead))
            GoToVelocity1D(lastAvoidance.targetVelocity.Length(), lastAvoidance.targetHeading,
                turnInterest, AvoidanceOption.None, 1);
    }

    public void GoToVelocity2D(Vector2 velocity, Vector2 facing, float turnInterest, AvoidanceOption avoid, float lookahead) =>
        GoToVelocity2D(velocity, facing.RinkHeadingAngle(), turnInterest, avoid, lookahead);

    /// <summary>Moves at a rink velocity, forwards and sideways at once, while turning to a facing.</summary>
    public void GoToVelocity2D(Vector2 velocity, float facing, float turnInterest, AvoidanceOption avoid, float lookahead)
    {
        DesiredTarget = null;
        playerMotion.coastDeceleration = PlayerConstants.COAST_DECELERATION;
        if (TurnAbout(velocity, facing)) return;

        Face(facing, turnInterest);
        var ahead = HeadingAfterNextTurn(facing).RinkHeadingVector();
        float sideways = PlayerConstants.SIDESTEP_VELOCITY_RANGE.BestMaximum;
        playerMotion.desiredRightVelocity = Maths.Clamp(velocity.X * ahead.Y - velocity.Y * ahead.X, -sideways, sideways);
        playerMotion.desiredForwardVelocity = Maths.Clamp(Vector2.Dot(velocity, ahead), -TopSpeed, TopSpeed);
        if (MustAvoid(avoid, velocity, lookahead))
            GoToVelocity2D(lastAvoidance.targetVelocity, facing, turnInterest, AvoidanceOption.None, 1);
    }

    /// <summary>Glides on the heading last wished for.</summary>
    public void Coast(AvoidanceOption avoid, float lookahead, float deceleration)
    {
        Coast(playerMotion.desiredHeadingAngle, playerMotion.desiredTurnInterest, avoid, lookahead, deceleration);

        // He who avoids nothing has not looked, and the last threat that he saw is long gone.
        if (avoid != AvoidanceOption.None && lastAvoidance.HasThreat && playerMotion.CurrentVelocityVector != Vector2.Zero)
            playerMotion.desiredHeadingAngle = lastAvoidance.targetHeading.RinkHeadingAngle();
    }

    public void Coast(Vector2 facing, float turnInterest, AvoidanceOption avoid, float lookahead, float deceleration) =>
        Coast(facing.RinkHeadingAngle(), turnInterest, avoid, lookahead, deceleration);

    public void Coast(float facing, float turnInterest, AvoidanceOption avoid, float lookahead, float deceleration)
    {
        Face(facing, turnInterest);
        playerMotion.desiredForwardVelocity =
            Maths.MoveTowards(playerMotion.CurrentForwardVelocity, 0, Time.SmoothDelta * deceleration);
        playerMotion.desiredRightVelocity = 0;
        playerMotion.coastDeceleration = deceleration;
        var glide = facing.RinkHeadingVector() * playerMotion.CurrentVelocityVector.Length();
        if (MustAvoid(avoid, glide, lookahead) && lastAvoidance.targetVelocity != Vector2.Zero)
            Face(lastAvoidance.targetVelocity.RinkHeadingAngle(), turnInterest);
    }

    public AvoidanceResult ComputeAvoidance(AvoidanceOption avoid, Vector2 velocity, float lookahead)
    {
        var search = new ObstacleSearch(RinkPosition, velocity, lookahead);
        if ((avoid & AvoidanceOption.RinkWall) != 0) search.TryBoards();
        if ((avoid & AvoidanceOption.GoalCrease) != 0) search.TryCrease();
        if ((avoid & AvoidanceOption.GoalNet) != 0) search.TryNet();
        if ((avoid & AvoidanceOption.Players) != 0) TryPlayers(ref search, PlayerClearance);
        if ((avoid & AvoidanceOption.WidePlayers) != 0) TryPlayers(ref search, WideClearance);
        lastAvoidance = search.Nearest;
        return lastAvoidance;
    }

    static float TopSpeed => PlayerConstants.FORWARD_VELOCITY_SPRINT_RANGE.BestMaximum;

    bool MustAvoid(AvoidanceOption avoid, Vector2 velocity, float lookahead) =>
        (avoid & ~AvoidanceOption.RinkWall) != 0 && ComputeAvoidance(avoid, velocity, lookahead).HasThreat;

    void TryPlayers(ref ObstacleSearch search, float opponentClearance)
    {
        if (team?.match is null) return;
        TryPlayers(ref search, team, PlayerClearance);
        TryPlayers(ref search, team.OpposingTeam, opponentClearance);
    }

    void TryPlayers(ref ObstacleSearch search, Team side, float clearance)
    {
        foreach (var other in side.ActiveRinkPlayers)
            if (other.movementAI != this && !IsStuckAt(other, clearance))
                search.TryPlayer(other.RinkPosition, other.movementAI.playerMotion.CurrentVelocityVector, clearance);
    }

    /// <summary>Fleeing from a man on the ice would hold him at the boards until that one gets up; he pushes past.</summary>
    bool IsStuckAt(Player other, float clearance) =>
        Vector2.Distance(other.RinkPosition, RinkPosition) < clearance && other.IsDown;

    void Face(float facing, float turnInterest)
    {
        playerMotion.desiredHeadingAngle = MathfExtensions.WrapAngle(facing);
        playerMotion.desiredTurnInterest = turnInterest;
    }

    /// <summary>A player who already travels the right way but faces the other flips round and keeps his speed.</summary>
    bool TurnAbout(Vector2 velocity, float facing)
    {
        if (DegreesOff(facing) < PlayerConstants.FLIP_TURN_ANGLE) return false;
        // He who stands travels no way at all; taken for a flip, he would be held on the spot for good.
        if (playerMotion.CurrentVelocityVector == Vector2.Zero && velocity != Vector2.Zero) return false;
        if (Vectors.Angle(playerMotion.CurrentVelocityVector, velocity) > 180 - PlayerConstants.FLIP_TURN_ANGLE) return false;
        Face(facing, 1);
        playerMotion.desiredRightVelocity = -playerMotion.CurrentRightVelocity;
        playerMotion.desiredForwardVelocity = -playerMotion.CurrentForwardVelocity;
        return true;
    }

    float HeadingAfterNextTurn(float facing)
    {
        float slowness = (TopSpeed - MathF.Abs(playerMotion.CurrentForwardVelocity)) / TopSpeed;
        float rate = PlayerConstants.TURN_FACTOR * PlayerConstants.TURN_CONTRIBUTION_RANGE.GetSampleLerp(slowness);
        float turn = MathF.Min(rate * Time.SmoothDelta, DegreesOff(facing) * Maths.Clamp01(TurnEasing * Time.SmoothDelta));
        return Maths.MoveTowardsAngle(playerMotion.CurrentHeadingAngle, facing, turn);
    }

    float DegreesOff(float heading) => MathF.Abs(Maths.DeltaAngle(playerMotion.CurrentHeadingAngle, heading));
}

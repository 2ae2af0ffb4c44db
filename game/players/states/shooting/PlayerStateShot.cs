namespace ZazovaZido;

/// <summary>Shoots at the goal mouth, as truly as skill and pressure allow, and warns the goalie.</summary>
public abstract class PlayerStateShot : PlayerStateStrike
{
    const float CloseRange = 6, RaisedPuckHeight = 0.5f, GoalieReachOfHalfGoal = 1.2f, LeastDepth = 1, LastMoment = 0.07f;

    /// <summary>The four corners, and between the pads.</summary>
    static readonly Vector2[] ShootoutTargets = [new(-1, 1), new(1, 1), new(-1, -1), new(0, -1), new(1, -1)];

    public float ShockwaveRadius = 1, ShockwaveSpeed = 10, BaseShockwaveImpulse = 1;

    /// <summary>Across and up the goal mouth as the shooter sees it, each from -1 to 1.</summary>
    Vector2? target;
    Vector3 velocity;
    float intensity;

    /// <summary>The greatest miss in degrees.</summary>
    protected abstract float ErrorRange { get; }

    /// <summary>Who shoots from close up would slide past the goal in mid-swing, and the puck with him.</summary>
    protected override bool MustStrikeNow => Player.SecondsLeftToShoot < LastMoment;

    protected float AccuracyScale =>
        Player.NormalisedShootingAttribute
        * PlayerConstants.SHOT_PRESSURE_ACCURACY_SCALE_RANGE.GetSampleLerp(PlayerAttitude.pressure);

    float ErrorRangeScale => Clock.InShootout
        ? TeamDifficultySettings.shootoutErrorRangeScale
        : TeamDifficultySettings.shotErrorRangeScale;

    float TargetGoalPositionOuterBalance => target is { X: var x }
        ? PlayerConstants.SHOT_TARGET_ACCURACY_OUTER_BALANCE.GetSampleLerp(MathF.Abs(x)) * Maths.Sign(x)
        : 0.5f;

    public void SetShotVelocity(Vector3 worldVelocity)
    {
        target = null;
        velocity = worldVelocity;
    }

    public void SetShotTarget(Vector2 goalPosition) => target = goalPosition;
    public void SetShotIntensity(float shotIntensity) => intensity = shotIntensity;

    /// <summary>The velocity that brings the puck to a point of the attacked goal mouth; none means its centre.</summary>
    public static void ComputeShotVelocityToTarget(
        Puck puck, Player shooter, Vector2? target, float speed, out Vector3 velocity, Vector3? initialPosition = null)
    {
        float forward = shooter.team.forwardZValue;
        var aim = ((target ?? Vector2.Zero) + Vector2.UnitY) * RinkConstants.kAimGoalSize * 0.5f;
        var start = initialPosition ?? puck.Position;
        var way = new Vector3(forward * aim.X, aim.Y, forward * RinkConstants.kGoalLineOffset) - start;

        // Close before the mouth he would else shoot along it.
        bool isBeforeMouth = MathF.Abs(start.X) < RinkConstants.kGoalSize.X / 2 && way.Z * forward >= 0;
        if (isBeforeMouth) way.Z = forward * MathF.Max(way.Z * forward, LeastDepth);
        var overIce = way.WorldToRinkVector();
        float seconds = overIce.Length() / speed, distance = way.Length();
        float rise = distance > CloseRange || start.Y < RaisedPuckHeight
            ? seconds > 0 ? way.Y / seconds - 0.5f * Physics.Gravity.Y * seconds : 0
            : -speed * (1 - Maths.InverseLerp(1, CloseRange, distance));
        velocity = (overIce.Normalized() * speed).RinkToWorldVector(rise);
    }

    /// <summary>Turns a shot off its aim; a balance away from 0.5 makes it miss more often to the outside.</summary>
    public static void CorrectForAccuracy(float errorRange, float errorRangeScale, float outerBalance, ref Vector3 velocity)
    {
        float error = errorRange * errorRangeScale * 2;
        float pitch = Situation.AboutMidway(-error, error);
        float outer = error * outerBalance, inner = error * (MathF.Abs(outerBalance) - 1) * Maths.Sign(outerBalance);
        float yaw = Rng.Range(MathF.Min(inner, outer), MathF.Max(inner, outer));
        velocity = velocity.Rotated(Rotations.AngleAxis(pitch, new(velocity.Z, 0, -velocity.X))).Rotated(Rotations.Yaw(yaw));
    }

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        // A shot without a velocity yet goes at the attacked end, whichever end that is.
        Aim(PlayerMotion, velocity == Vector3.Zero ? TeamAI.TeamHeading : velocity.WorldToRinkVector());
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateExit(animator, state, layer);
        SetShotVelocity(Vector3.Zero);
    }

    protected abstract float SpeedAt(float shotIntensity);

    protected override void OnHumanStateUpdate(HumanController controller)
    {
        base.OnHumanStateUpdate(controller);
        target ??= controller.desiredShotAim;
    }

    protected override void Strike()
    {
        Match.OnPlayerShotHitEventStart.Raise(Player);
        if (velocity == Vector3.Zero)
        {
            target ??= ChooseBestShotTarget();
            ComputeShotVelocityToTarget(Puck, Player, target.Value, SpeedAt(intensity), out velocity);
        }
        velocity.Y = Maths.Clamp(velocity.Y, 0, PlayerConstants.SHOT_MAXIMUM_Y_SPEED);
        CorrectForAccuracy(ErrorRange, ErrorRangeScale, TargetGoalPositionOuterBalance, ref velocity);

        Puck.OnShot.Raise(target);
        Match.PuckGoesLoose();
        Puck.SetVelocity(velocity);

        WarnGoalie();
        float impulse = BaseShockwaveImpulse * Maths.Lerp(0.5f, 1, intensity);
        Match.Stadium.glassWobble.SetShockwave(
            Puck.Position, velocity.Normalized(), impulse, ShockwaveSpeed, ShockwaveRadius / ShockwaveSpeed, Player);
    }

    /// <summary>In play it is the goalie that is to be worn down; in a shootout the puck must get past him.</summary>
    Vector2 ChooseBestShotTarget() => Clock.InShootout
        ? ShootoutTargets[Rng.Range(0, ShootoutTargets.Length)] * PlayerConstants.SHOT_SHOOTOUT_EDGE_VALUE
        : Vector2.Zero;

    void WarnGoalie()
    {
        if (Team.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)
            is not GoaliePlayer { IsGoalieOrExtra: true, IsDown: false } goalie) return;
        bool inHisCrease = MathF.Abs(goalie.RinkPosition.X) <= RinkConstants.kGoalSize.X * 0.5f * GoalieReachOfHalfGoal;
        if (!inHisCrease || MathF.Abs(Puck.RinkPosition.Y) >= RinkConstants.kGoalLineOffset) return;

        // Past his hands already, it can only meet his body.
        if (goalie.ComputePlanarIntercept(Puck.Position, velocity, out _, out _, out _))
            goalie.GoalieStateManager.StartSave(Puck.Position, velocity);
    }
}

/*
 * Turns desired heading and speeds into actual movement once per step: the current animation state
 * picks the rule of motion, then the state is written out and the velocity goes to the physics
 * body. A special ability can take over the step and end it early. Motion is held as a heading
 * with a forward and a rightward speed, and the rink vector is derived from these. The Force
 * methods overwrite that motion directly, as when a model behaviour ends a flip turn. Created has
 * to run before any change of state, which touches the body.
 */
namespace ZazovaZido;

/// <summary>Turns the steering's wishes into skating, and keeps the model's state machine in step with it.</summary>
public partial class HockeyPlayerMotion : Component
{
    public float desiredHeadingAngle;

    /// <summary>Negative skates backwards.</summary>
    public float desiredForwardVelocity;
    public float desiredRightVelocity;
    public float desiredTurnInterest = 1;
    public float coastDeceleration = PlayerConstants.COAST_DECELERATION;
    public required Player player;

    Body body = null!;
    /// <summary>
    /// Caches the rink vector. Null means that the heading or a speed has changed since, so the
    /// next read works it out again.
    /// </summary>
    Vector2? velocity;
    bool headingLockSeen;

    protected override StepOrder Order => StepOrder.Skating;
    protected override LateOrder LateOrder => LateOrder.OneFrameFlags;

    /// <summary>
    /// While set, the animation turns the player and skating doesn't. It holds until one motion step has seen it.
    /// </summary>
    public bool disableSetCurrentHeadingThisFrame
    {
        get;
        set
        {
            // A write of true restarts the wait even if the flag was already set, because LateStep
            // clears it only once headingLockSeen is set again. An animation that writes it every
            // frame therefore keeps hold of the heading.
            field = value;
            headingLockSeen = false;
        }
    }

    public Vector3 Position { get => player.Position; set => player.Position = value; }
    public Vector2 RinkPosition { get => player.RinkPosition; set => player.RinkPosition = value; }
    public Vector3 Forward { get => player.Forward; set => player.Forward = value; }
    public Vector2 RinkForward { get => player.RinkForward; set => player.RinkForward = value; }
    public float RinkForwardHeadingAngle { get => player.RinkForwardHeadingAngle; set => player.RinkForwardHeadingAngle = value; }

    public AnimationState CurrentAnimationState { get; private set; } = AnimationState.Stop;

    public float CurrentHeadingAngle
    {
        get;
        set
        {
            field = value;
            velocity = null;
        }
    }

    public float CurrentForwardVelocity
    {
        get;
        set
        {
            field = value;
            velocity = null;
        }
    }

    public float CurrentRightVelocity
    {
        get;
        set
        {
            field = value;
            velocity = null;
        }
    }

    /// <summary>The smoothed effort of turning, from -2 (left) to 2 (right).</summary>
    public float CurrentTurnFactor { get; set; }

    /// <summary>The change of forward speed that the last step allowed.</summary>
    public float CurrentAcceleration { get; set; }

    public Vector2 CurrentVelocityVector
    {
        get => velocity ??= RinkVelocity(CurrentHeadingAngle, CurrentForwardVelocity, CurrentRightVelocity);
        set
        {
            // Split along the heading and not along the object, which points elsewhere during a flip turn.
            var ahead = CurrentHeadingAngle.RinkHeadingVector();
            // These two setters each empty the cache, so the vector itself has to be stored after
            // them.
            CurrentForwardVelocity = Vector2.Dot(value, ahead);
            CurrentRightVelocity = Vector2.Dot(value, RightOf(ahead));
            velocity = value;
        }
    }

    /// <summary>
    /// Worked out on each read, since the desired values are plain fields that can change without
    /// notice.
    /// </summary>
    public Vector2 DesiredVelocityVector => RinkVelocity(desiredHeadingAngle, desiredForwardVelocity, desiredRightVelocity);

    /// <summary>False in intros and menus, and for a player who belongs to no match.</summary>
    public bool MatchStarted => Clock is { MatchStarted: true };

    Match? Match => player.team?.match;
    TimeKeeping? Clock => Match?.StateManager.timeKeeping;

    /// <summary>A skater who has been smashed during play stays down: a request for skating is ignored.</summary>
    public void SetAnimationState(AnimationState state)
    {
        // Comes before both early returns, so even a repeated or ignored request hands the body
        // back to physics.
        SetRigidbodyIsKinematic(false);
        if (state == CurrentAnimationState) return;
        // Without a match Clock is null and the pattern fails, so the request goes through;
        // goalies are exempt as well.
        if (state == AnimationState.Skate && Clock is { inPlay: true } && player.IsOutfield && player.stateManager.SmashChecked)
            return;
        CurrentAnimationState = state;
    }

    public void SetRigidbodyIsKinematic(bool kinematic) => body.IsKinematic = kinematic;

    public void ForceHeading(float heading) => CurrentHeadingAngle = Wrapped(heading);

    public void ForceHeadingTurn(float angle) =>
        CurrentHeadingAngle = Maths.MoveTowardsAngle(CurrentHeadingAngle, Wrapped(CurrentHeadingAngle + angle), MathF.Abs(angle));

    public void ForceTurnFactor(float turnFactor, float turnInterest)
    {
        CurrentTurnFactor = Maths.Clamp(turnFactor, -HardestTurn, HardestTurn);
        desiredTurnInterest = turnInterest;
    }

    /// <summary>
    /// Negates the speeds relative to the heading. After the heading has been turned by half a
    /// circle this leaves the rink velocity as it was: 5 forwards becomes -5, and the player glides
    /// on the same way, now backwards.
    /// </summary>
    public void ForceInvertCurrentVelocity()
    {
        CurrentForwardVelocity = -CurrentForwardVelocity;
        CurrentRightVelocity = -CurrentRightVelocity;
    }

    public void ForceCurrentState(
        float heading, float forwardVelocity, float rightVelocity, float turnFactor, AnimationState state)
    {
        // Wishes and current values are set alike, so that the next step finds no difference to
        // work off and the player doesn't drift back to an old wish.
        CurrentHeadingAngle = desiredHeadingAngle = Wrapped(heading);
        CurrentForwardVelocity = desiredForwardVelocity = lastForwardVelocity = forwardVelocity;
        CurrentRightVelocity = desiredRightVelocity = rightVelocity;
        ForceTurnFactor(turnFactor, 1);
        CurrentAcceleration = 0;
        lastAcceleration = 0;
        disableSetCurrentHeadingThisFrame = false;
        turnedAway = false;
        RinkForward = CurrentHeadingAngle.RinkHeadingVector();
        // Smashed skaters may refuse the new state during play, but the motion above has been
        // reset all the same.
        SetAnimationState(state);
    }

    public virtual void ForceHalt(float heading) => ForceCurrentState(heading, 0, 0, 0, AnimationState.Skate);
    /// <summary>
    /// Goes through the virtual overload, so a subclass that overrides that one changes both.
    /// </summary>
    public void ForceHalt() => ForceHalt(RinkForwardHeadingAngle);

    /// <summary>Moves and poses the player now, for cut-scenes.</summary>
    public void ForceImmediateUpdate()
    {
        // LateStep isn't part of this, so a heading lock outlasts the call.
        Step();
        Model.Evaluate(0);
    }

    protected override void Created()
    {
        Model = Owner.Get<Animator>()!;
        body = Owner.Get<Body>()!;
    }

    protected override void Started()
    {
        Model.SetBool(LEFT_HANDED_PARAMETER_ID, false);
        Model.SetLayerWeight(PUCK_POSSESSION_LOCOMOTION_LAYER, 0);
        Model.SetFloat(NATURALISE_PARAMETER_ID, Rng.Range(0f, 1f));
        // Collects the solid colliders of the player's own layer; triggers are left out.
        Colliders.AddRange(
            Owner.AllBelow<Collider>().Where(part => !part.IsTrigger && part.Owner.Layer == COLLISION_PLAYER_LAYER_INDEX));
    }

    protected override void Step()
    {
        // When the ability has handled the step, neither the state nor the body's velocity is
        // written here.
        if (DoSpecialAbilityUpdate()) return;
        MoveAsStateAllows();
        WriteState();
        WriteBodyVelocity();
    }

    protected override void LateStep()
    {
        if (headingLockSeen) disableSetCurrentHeadingThisFrame = false;
        UpdatePossession();
    }

    protected override void WhenDisabled()
    {
        // Disabling this component alone leaves the motion untouched; the player is halted only
        // when his enabler is off too.
        if (!player.playerEnabler.Enabled) ForceHalt();
    }

    /// <summary>
    /// Takes the signed shortest turn from 0, so that equal directions get equal numbers: 270
    /// becomes -90.
    /// </summary>
    static float Wrapped(float heading) => Maths.DeltaAngle(0, heading);
    /// <summary>
    /// A quarter turn clockwise: (0, 1) gives (1, 0).
    /// </summary>
    static Vector2 RightOf(Vector2 ahead) => new(ahead.Y, -ahead.X);

    static Vector2 RinkVelocity(float heading, float forward, float right)
    {
        var ahead = heading.RinkHeadingVector();
        return ahead * forward + RightOf(ahead) * right;
    }

    void WriteBodyVelocity() => body.Velocity = CurrentVelocityVector.RinkToWorldVector();

    void MoveAsStateAllows()
    {
        // Checked before the switch, so that a flip broken off here already skates normally in
        // this same step.
        if (CurrentAnimationState == AnimationState.Turn180 && MustBreakOffFlip) SetAnimationState(AnimationState.Skate);
        switch (CurrentAnimationState)
        {
            case AnimationState.Turn180 or AnimationState.Pass or AnimationState.WristShot or AnimationState.SlapShot
                or AnimationState.SlapShotRelease or AnimationState.Clearance or AnimationState.PokeCheckedKeep
                or AnimationState.BodyCheckedKeep:
                CoastMotionUpdate();
                Move();
                break;
            // Has to stand before the general BodyCheck case below, which would otherwise take
            // these checks too and let the player move.
            case AnimationState.BodyCheck when CurrentActionDirection < 0:
            case AnimationState.Faceoff or AnimationState.FaceoffReady:
                FixPosition();
                break;
            case AnimationState.PokeCheck or AnimationState.BodyCheck or AnimationState.Celebrate
                or AnimationState.EndGameCelebrate or AnimationState.MenuSpotAnims or AnimationState.Taunt
                or AnimationState.ThreeSixtySpinDodgeAway:
                NormalMotionUpdate(changeState: false, allowFlip: false);
                Move();
                break;
            case AnimationState.PokeCheckedLose:
                LimitVelocity();
                ReduceVelocity();
                Move();
                break;
            case AnimationState.BodyCheckedLose or AnimationState.ChainChecked or AnimationState.SmashChecked:
                LimitVelocity();
                ReduceVelocity();
                FixPosition();
                break;
            default:
                // Skate and Stop land here, as does any state not listed above, so a new state
                // that must not be interrupted needs a case of its own.
                NormalMotionUpdate(changeState: true, allowFlip: true);
                Move();
                break;
        }
    }
}

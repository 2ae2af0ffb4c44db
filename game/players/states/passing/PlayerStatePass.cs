namespace ZazovaZido;

/// <summary>Plays the puck to a team-mate's stick, or blindly along a direction.</summary>
public sealed partial class PlayerStatePass : PlayerStateStrike
{
    const float PuckForesight = 0.5f, BrakesShortOfLine = 1;
    const float LongestWaitForFollower = 0.5f;

    // Every request sets these two. One may come while he still swings for the last, so leaving that swing doesn't clear them.
    Player? receiver;
    Vector3 requestedVelocity;

    float intensity;
    bool correctVelocity;

    /// <summary>For whom he swings just now.</summary>
    public Player? ReceiverOfSwing => IsSwinging ? receiver : null;

    protected override AnimationState AnimationState => AnimationState.Pass;

    public void StartPassWithVelocity(Vector3 targetVelocity, bool correct)
    {
        receiver = correct ? ChooseReceiverNear(targetVelocity) : null;
        requestedVelocity = targetVelocity;
        correctVelocity = correct;
        Aim(PlayerMotion, targetVelocity.WorldToRinkVector());
    }

    public void StartPassWithDirectionAndIntensity(Vector3 direction, float targetIntensity, bool correct) =>
        StartPassWithVelocity(direction.Normalized() * Player.GetPassSpeed(targetIntensity), correct);

    /// <summary>To whoever is there, while he still swings.</summary>
    public void Turn(Vector3 direction)
    {
        var velocity = direction.Normalized() * Player.GetPassSpeed(1);
        if (ChooseReceiverNear(velocity) is not null) StartPassWithVelocity(velocity, correct: true);
    }

    public void StartPassToPlayer(Player? targetPlayer, float targetIntensity)
    {
        receiver = IfOnIce(targetPlayer);
        requestedVelocity = default;
        intensity = targetIntensity;
        correctVelocity = false;
        if (receiver is not null) Aim(PlayerMotion, receiver.RinkPosition - Player.RinkPosition);
    }

    public void StartPassToBestPlayer(float targetIntensity, bool longPass) =>
        StartPassToPlayer(ChooseBestPassPlayerDirectional(longPass, null), targetIntensity);

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        if (WouldGlideOffside)
            PlayerMovementAI.GoToVelocity1D(0, PlayerMotion.CurrentHeadingAngle, 1, AvoidanceOption.None, 1);
    }

    /// <summary>The pass at a given speed that meets the receiver's stick.</summary>
    public static PassPlan ComputePassVelocityToPlayer(Player target, float speed, Puck puck)
    {
        var motion = target.Motion;
        var reach = motion.CurrentHeadingAngle.RinkHeadingVector() * PlayerConstants.PASS_FORWARD_DISTANCE;
        var stick = target.RinkPosition + (motion.CurrentAnimationState == AnimationState.Turn180 ? -reach : reach);
        var meeting = MathfExtensions.GetMovingIntersectionPoint(
            stick, motion.CurrentVelocityVector, puck.RinkPosition, speed, out var velocity, out float time, 0);
        bool meets = meeting.IsFinite();
        if (!meets)
        {
            var way = stick - puck.RinkPosition;
            meeting = stick;
            velocity = way.Normalized() * speed;
            time = speed > 0 ? way.Length() / speed : 0;
        }
        return new(velocity.RinkToWorldVector(0), (meeting - reach).RinkToWorldVector(0), time) { Meets = meets };
    }

    public PassPlan ComputePassVelocityToPlayerWithIntensity(Player target, float targetIntensity, Puck puck) =>
        ComputePassVelocityToPlayer(target, Player.GetPassSpeed(targetIntensity), puck);

    protected override void Strike()
    {
        var plan = SettleReceiver();
        if (receiver is null) Match.PuckGoesLoose();
        else
        {
            PrepareTargetPlayer(receiver, plan);
            Match.PossessionPlayer = null;
        }
        Puck.SetVelocity(plan.Velocity);
    }

    /// <summary>He has played the puck, and at his speed he is over the blue line before it.</summary>
    bool WouldGlideOffside
    {
        get
        {
            float speed = PlayerMotion.CurrentVelocityVector.Y * AttackSign;
            if (speed <= 0 || Carrier == Player || !Match.Rulebook.offsideRule) return false;
            float way = RinkConstants.kBlueLineOffset - Player.RinkPosition.Y * AttackSign;
            if (way > BrakesShortOfLine + speed * speed / (2 * PlayerConstants.STOP_DECELERATION)) return false;
            var line = Match.StateManager.offsideKeeping;
            return line.IsPuckInOffensiveZone(AttackSign)
                ? Puck.GetPuckPositionAhead(PuckForesight).Y * AttackSign < RinkConstants.kBlueLineOffset
                : line.SecondsUntilPuckEnters(AttackSign) >= way / speed;
        }
    }

    static Player? IfOnIce(Player? player) => player is { playerEnabler.Enabled: true } ? player : null;

    PassPlan SettleReceiver()
    {
        var plan = new PassPlan(requestedVelocity, default, 0);
        if (requestedVelocity == Vector3.Zero)
        {
            receiver ??= ChooseBestShortPassPlayerDirectional(null);
            plan = receiver is null
                ? new(Player.Forward * Player.GetPassSpeed(intensity), default, 0)
                : ComputePassVelocityToPlayerWithIntensity(receiver, intensity, Puck);
        }
        if (correctVelocity)
        {
            // Whom the line on the ice has shown gets the pass, unless he fell or went offside during the swing.
            if (receiver is not { playerEnabler.Enabled: true, CanTakePass: true, Offside: false })
                receiver = ChooseReceiverNear(plan.Velocity);
            if (receiver is not null) plan = ComputePassVelocityToPlayer(receiver, plan.Velocity.Length(), Puck);
        }
        return receiver is not null && StateManager.IsSteered ? MetInZone(plan, receiver) : plan;
    }

    Player? ChooseReceiverNear(Vector3 velocity) =>
        IfOnIce(ChooseBestPassPlayer(Puck, velocity, TeamDifficultySettings.passAimAngleErrorMargin, out _));

    /// <summary>
    /// To a team-mate who is just following over the blue line, the pass is so slow that he meets it in the zone. Outside, he would
    /// carry it in at once, with the passer ahead of him: offside, before anybody could brake.
    /// </summary>
    PassPlan MetInZone(in PassPlan plan, Player follower)
    {
        if (!Match.Rulebook.offsideRule || !Match.StateManager.offsideKeeping.IsPuckInOffensiveZone(AttackSign)) return plan;
        var run = follower.Motion.CurrentVelocityVector;
        var meeting = Puck.RinkPosition + plan.Velocity.WorldToRinkVector() * plan.InterceptTime;
        float outside = RinkConstants.kBlueLineOffset - meeting.Y * AttackSign;
        float wait = outside / (run.Y * AttackSign);
        if (outside <= 0 || wait is not (> 0 and < LongestWaitForFollower)) return plan;
        float time = plan.InterceptTime + wait;
        var way = meeting + run * wait - Puck.RinkPosition;
        return plan with
        {
            Velocity = (way / time).RinkToWorldVector(0),
            Intercept = plan.Intercept + (run * wait).RinkToWorldVector(0),
            InterceptTime = time,
        };
    }

    void PrepareTargetPlayer(Player target, in PassPlan plan)
    {
        float arrival = Time.Now + plan.InterceptTime;

        // Not his own team: under a spell he passes to an opponent.
        var receivers = target.team.teamAI;
        receivers.ExpectedNextPossessionPlayer = target;
        receivers.ExpectedNextPossessionPlayerTime = arrival;
        if (target.CanTakePass) target.stateManager.StartReceivePass(plan.Intercept.WorldToRinkVector(), arrival);
    }
}

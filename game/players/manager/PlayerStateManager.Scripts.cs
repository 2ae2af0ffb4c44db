namespace ZazovaZido;

// What the match's states and cut-scenes ask of a player while the puck is not in play.
public partial class PlayerStateManager
{
    /// <summary>Where players who have left through the gate are out of sight.</summary>
    internal static readonly Vector2 Tunnel = new(RinkConstants.kRinkWidth * 2, 0);

    static readonly Vector2 Gate = new(RinkConstants.kRinkWidth * 0.4f, 0);

    public static void GoToGate(PlayerStateManager manager) => manager.StartGoToGate(Gate, Tunnel);

    public void StartFaceoff() => Fire(FACEOFF_PARAMETER_ID);
    public void StartFaceoffReady() => Fire(FACEOFF_READY_PARAMETER_ID);
    public void StartCelebrate() => Fire(CELEBRATE_PARAMETER_ID);
    public void StartEndGameCelebrate() => Fire(END_GAME_CELEBRATE_PARAMETER_ID);
    public void StartDeject() => Fire(DEJECT_PARAMETER_ID);
    public void EndDumbCoast() => Fire(READY_PARAMETER_ID);

    public void SetCanDecidePass(bool can) => Running<PlayerStatePlayerPossession>()?.CanDecidePass = can;
    public void SetForceGuaranteePokeCheck(bool sure) => Running<PlayerStatePokeCheck>()?.ForceGuaranteePokeCheck = sure;

    public void SetForceGuaranteeBodyCheck(bool sure)
    {
        if (!IsActive) return;
        foreach (var check in Animator.Behaviours<PlayerStateBodyCheck>())
            if (check is not PlayerStateTheBigHitBodyCheck) check.ForceGuaranteeBodyCheck = sure;
    }

    public void StartIdle(AvoidanceOption avoidance)
    {
        Running<PlayerStateIdle>()?.Avoidance = avoidance;
        Fire(IDLE_PARAMETER_ID);
    }

    public void StartGoToSetup(Vector2 interestPoint)
    {
        if (!IsActive) return;
        Reset();
        Running<PlayerStateGoToSetupPosition>()?.interestPoint = interestPoint;
        Fire(GO_TO_SETUP_PARAMETER_ID);
    }

    public void WarpToSetup(Vector2 interestPoint, AnimationState? animationState = null)
    {
        if (!IsActive) return;
        Reset();
        if (Running<PlayerStateWarpToSetupPosition>() is { } warp)
        {
            warp.interestPoint = interestPoint;
            warp.animationState = animationState;
        }
        Fire(WARP_TO_SETUP_PARAMETER_ID);
    }

    public bool IsReadyAtSetupPoint(bool facingAlsoReady) =>
        Running<PlayerStateGoToSetupPosition>()?.IsReadyAtSetupPosition(Animator, facingAlsoReady) ?? false;

    public void StartGoToBench(Bench? bench, bool urgent)
    {
        if (bench is null) return;
        if (Running<PlayerStateGoToBench>() is { } way)
        {
            way.targetBench = bench;
            way.urgent = urgent;
        }
        Running<PlayerStateBench>()?.targetBench = bench;
        Fire(GO_TO_BENCH_PARAMETER_ID);
    }

    public void StopGoToBench()
    {
        Fire(STOP_GO_TO_BENCH_PARAMETER_ID);
        GoingToBench = false;
    }

    public void WarpToBench(Bench? bench)
    {
        if (bench is null) return;
        Running<PlayerStateWarpToBench>()?.targetBench = bench;
        Running<PlayerStateBench>()?.targetBench = bench;
        Fire(WARP_TO_BENCH_PARAMETER_ID);
    }

    public void StartGoToGate(Vector2 gate, Vector2 tunnel)
    {
        if (Running<PlayerStateGoToGate>() is { } way)
        {
            way.exitGate = gate;
            way.exitTunnel = tunnel;
        }
        Fire(GO_TO_GATE_PARAMETER_ID);
    }

    public void StartDumbCoast(float duration)
    {
        Running<PlayerStateDumbCoast>()?.duration = duration;
        Fire(DUMB_COAST_PARAMETER_ID);
    }

    public void StartJoinCelebrate(Player playerToJoin)
    {
        Running<PlayerStateJoinCelebration>()?.PlayerToJoin = playerToJoin;
        Fire(JOIN_CELEBRATE_PARAMETER_ID);
    }

    /// <summary>Paths and circles are also taken by a player who is still hidden: he sets out when he is shown.</summary>
    public void StartPathMovement(
        Vector2[] positions, float[] speeds, float[] maxSpeeds, float[] maxRanges, bool loop, float range)
    {
        if (Animator.Behaviour<PlayerStatePathMovement>() is { } path)
        {
            path.positions = positions;
            path.speeds = speeds;
            path.maxSpeeds = maxSpeeds;
            path.maxRanges = maxRanges;
            path.loop = loop;
            path.endHeading = null;
            path.range = range;
        }
        Animator.SetTrigger(PATH_MOVEMENT_PARAMETER_ID);
    }

    public void StartPathMovement(
        Vector2[] positions, float[] speeds, float[] maxSpeeds, float[] maxRanges, Vector2 endHeading, float range)
    {
        StartPathMovement(positions, speeds, maxSpeeds, maxRanges, loop: false, range);
        Animator.Behaviour<PlayerStatePathMovement>()?.endHeading = endHeading;
    }

    public void StartCircleMovement(Vector2 center, float radius, float? initialAngle, float angleSign, float speed)
    {
        if (Animator.Behaviour<PlayerStateCircleMovement>() is { } circle)
        {
            circle.circleCenter = center;
            circle.circleRadius = radius;
            circle.speed = speed;
            circle.circleInitialAngle = initialAngle;
            circle.circleAngleSign = angleSign;
        }
        Animator.SetTrigger(CIRCLE_MOVEMENT_PARAMETER_ID);
    }

    public void DoActionAfterRandomTime(Action<PlayerStateManager> action, float maximumSeconds)
    {
        if (ActiveAndEnabled) Run(DoAfter(Rng.Range(0, maximumSeconds), action));
    }

    IEnumerator<Wait> DoAfter(float seconds, Action<PlayerStateManager> action)
    {
        yield return Wait.Seconds(seconds);
        action(this);
    }
}

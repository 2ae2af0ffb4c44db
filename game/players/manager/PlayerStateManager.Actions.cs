namespace ZazovaZido;

// Passes, shots, clearances and checks: who may start them, and their arguments.
public partial class PlayerStateManager
{
    /// <summary>He would begin what he is asked for.</summary>
    public bool IsFreeAndSteady => IsFreeToAct && IsAnimationStateSafe;

    bool IsActionBlocked => GetFlag(ACTION_BLOCKED_PARAMETER_ID);
    bool IsFreeToAct => !IsActionBlocked && !player.Frozen;

    /// <summary>Asks a human who is not in charge of his player whether he takes over; true when he does.</summary>
    public bool RequestActiveActionOverride()
    {
        if (activeHumanController is not { active: false } human || human.onAIRequestActionOverride?.Invoke() != true)
            return false;
        human.active = true;
        return true;
    }

    public void StartCheckTelegraph() => RequestActiveActionOverride();

    public void DoActiveAction(Action action)
    {
        if (!RequestActiveActionOverride()) action();
    }

    public void StartPass(Vector2 rinkVelocity, bool correctVelocity) =>
        BeginPass(IsFreeToAct)?.StartPassWithVelocity(rinkVelocity.RinkToWorldVector(0), correctVelocity);

    public void StartPass(Player? target, float intensity) => BeginPass(IsFreeToAct)?.StartPassToPlayer(target, intensity);

    public void StartPass(float intensity, bool longPass) =>
        BeginPass(IsFreeAndSteady)?.StartPassToBestPlayer(intensity, longPass);

    public void StartPass(Vector2 rinkDirection, float intensity, bool correctVelocity) =>
        BeginPass(IsFreeAndSteady)?.StartPassWithDirectionAndIntensity(
            rinkDirection.RinkToWorldVector(0), intensity, correctVelocity);

    public void TurnPass(Vector2 rinkDirection) => BoundPassState?.Turn(rinkDirection.RinkToWorldVector(0));

    public void ForcePass(Player target, float intensity) => BeginPass(true)?.StartPassToPlayer(target, intensity);

    public void StartReceivePass(Vector2 targetPosition, float targetTime)
    {
        if (!IsActive || receivePassStates.Length == 0 || !IsFreeToAct) return;
        Fire(PREPARE_RECEIVE_PASS_PARAMETER_ID);
        foreach (var state in receivePassStates)
        {
            state.targetPosition = targetPosition;
            state.targetTime = targetTime;
        }
    }

    /// <summary>However he receives it in the end: he may yet ask for the one-timer.</summary>
    public void DelayReceivedPass(float seconds) { foreach (var state in receivePassStates) state.targetTime += seconds; }

    public void StartWristShot(float intensity)
    {
        if (wristShotStates.Length > 0 && IsFreeAndSteady && Begin(WRIST_SHOT_PARAMETER_ID)) SetWristShotIntensity(intensity);
    }

    public void StartSlapShot()
    {
        if (slapShotStates.Length > 0 && IsFreeAndSteady) Begin(SLAP_SHOT_PARAMETER_ID);
    }

    public void ReleaseSlapShot(float intensity)
    {
        if (slapShotStates.Length > 0 && Begin(SLAP_SHOT_RELEASE_PARAMETER_ID)) SetSlapShotIntensity(intensity);
    }

    public void CancelSlapShot()
    {
        if (slapShotStates.Length > 0) Begin(SLAP_SHOT_CANCEL_PARAMETER_ID);
    }

    public void StartOneTimerShot(float intensity)
    {
        if (Begin(PREPARE_RECEIVE_ONE_TIMER_SHOT_PARAMETER_ID)) SetWristShotIntensity(intensity);
    }

    public void TriggerOneTimerShot() => Begin(TRIGGER_ONE_TIMER_SHOT_PARAMETER_ID);

    public void StartFloatClearance()
    {
        if (IsFreeAndSteady) Begin(FLOAT_CLEARANCE_PARAMETER_ID);
    }

    public void StartHardClearance()
    {
        if (IsFreeAndSteady) Begin(HARD_CLEARANCE_PARAMETER_ID);
    }

    public void StartPokeCheck()
    {
        if (IsFreeToAct) Fire(POKE_CHECK_PARAMETER_ID);
    }

    public void StartBodyCheck()
    {
        if (IsFreeToAct) Fire(BODY_CHECK_PARAMETER_ID);
    }

    public void StartBodyCheckBounce(Vector2 bounce)
    {
        Running<PlayerStateBodyCheckBounce>()?.BounceOffVector = bounce;
        Fire(BODY_CHECK_BOUNCE_PARAMETER_ID);
    }

    public void SetWristShotVelocity(Vector3 velocity) { foreach (var shot in wristShotStates) shot.SetShotVelocity(velocity); }
    public void SetWristShotTarget(Vector2 target) { foreach (var shot in wristShotStates) shot.SetShotTarget(target); }
    public void SetWristShotIntensity(float intensity) { foreach (var shot in wristShotStates) shot.SetShotIntensity(intensity); }
    public void SetSlapShotVelocity(Vector3 velocity) { foreach (var shot in slapShotStates) shot.SetShotVelocity(velocity); }
    public void SetSlapShotTarget(Vector2 target) { foreach (var shot in slapShotStates) shot.SetShotTarget(target); }
    public void SetSlapShotIntensity(float intensity) { foreach (var shot in slapShotStates) shot.SetShotIntensity(intensity); }

    public void SetFloatClearanceVelocity(Vector3 velocity) => floatClearanceState?.SetClearanceVelocity(velocity);
    public void SetHardClearanceVelocity(Vector3 velocity) => hardClearanceState?.SetClearanceVelocity(velocity);
    public void SetFloatClearanceTargetPosition(Vector2 target) => floatClearanceState?.SetClearanceTargetPosition(target);
    public void SetHardClearanceTargetPosition(Vector2 target) => hardClearanceState?.SetClearanceTargetPosition(target);

    public Player? ChooseBestPassPlayerFromOpportunity(out float opportunity, bool tryGuarantee)
    {
        opportunity = 0;
        return BoundPassState?.ChooseBestPassPlayerFromOpportunity(out opportunity, tryGuarantee);
    }

    public Player? ChooseBestPassPlayerDirectional(bool longPass, Vector2? rinkDirection) =>
        MissingForPassChoice(rinkDirection) is { } missing
            ? ReportMissing(nameof(ChooseBestPassPlayerDirectional), missing)
            : BoundPassState!.ChooseBestPassPlayerDirectional(longPass, rinkDirection!.Value);

    public Player? ChooseBestPassPlayerCorrected(bool longPass, float intensity, Vector2? rinkDirection) =>
        (MissingForPassChoice(rinkDirection) ?? MissingOnTheWayToThePuck()) is { } missing
            ? ReportMissing(nameof(ChooseBestPassPlayerCorrected), missing)
            : BoundPassState!.ChooseBasePassPlayerCorrected(Match.Puck, rinkDirection!.Value, intensity);

    /// <summary>For whom he swings just now, if he passes.</summary>
    public Player? PassReceiver => passState?.ReceiverOfSwing;

    PlayerStatePass? BoundPassState
    {
        get
        {
            passState?.GetStateManager(Animator);
            return passState;
        }
    }

    /// <summary>Fires an action's trigger, unless the machine is off or a human takes over instead.</summary>
    bool Begin(int trigger)
    {
        if (!IsActive || RequestActiveActionOverride()) return false;
        Animator.SetTrigger(trigger);
        return true;
    }

    PlayerStatePass? BeginPass(bool admitted) =>
        admitted && passState is not null && Begin(PASS_PARAMETER_ID) ? BoundPassState : null;

    string? MissingForPassChoice(Vector2? rinkDirection) =>
        passState is null ? "_passState" : Animator is null ? "_animator" : rinkDirection is null ? "rinkDirection" : null;

    string? MissingOnTheWayToThePuck() => teamAI switch
    {
        null => "teamAI",
        { team: null } => "teamAI.team",
        { team.match: null } => "teamAI.team.match",
        { team.match.Puck: null } => "teamAI.team.match.Puck",
        _ => player is null ? "player" : null,
    };

    static Player? ReportMissing(string operation, string missing)
    {
        Metrics.GenericException($"{operation} {missing} is null");
        return null;
    }
}

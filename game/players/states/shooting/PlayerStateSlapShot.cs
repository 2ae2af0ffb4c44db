namespace ZazovaZido;

/// <summary>The wind-up of a slap shot, which charges for as long as it is held.</summary>
public sealed class PlayerStateSlapShot : PlayerStateBase
{
    public const float kPowerShotHoldDuration = 1;

    float heldDuration;

    public float HeldDurationNormalised => Maths.Clamp01(heldDuration / kPowerShotHoldDuration);

    /// <summary>The computer lets go when fully charged, hard pressed, or a second's skating from the goal line.</summary>
    public bool ShouldDoSlapShot =>
        HeldDurationNormalised >= 1
        || PlayerAttitude.pressure > 0.5f && Rng.Range(0f, 1f) < PlayerAttitude.pressure
        || MathF.Abs(AttackedGoal.Y - Player.RinkPosition.Y) < Player.GetSprintSpeed(0.5f);

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        heldDuration = 0;
        base.OnStateEnter(animator, state, layer);
        TeamAttitude.lastSlapShotActivationTime = Time.Now;
        PlayerStateStrike.Aim(PlayerMotion, AttackedGoal - Player.RinkPosition);
        PlayerMotion.SetAnimationState(AnimationState.SlapShot);
        StateManager.ResetActions();
        Match.OnSlapShotStateEnter.Raise(Player);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        if (TimeIsFrozen) return;
        heldDuration += Time.Delta;
        CoastStraight();

        // A stumble has let his stick down, but he still means to shoot.
        if (StateManager.IsAnimationStateSafe) PlayerMotion.SetAnimationState(AnimationState.SlapShot);
        Match.OnSlapShotStateUpdate.Raise(Player, HeldDurationNormalised);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        if (!StateManager.GetHasEnteredShootoutEnabled()) PlayerMotion.SetAnimationState(AnimationState.Skate);
        Match.OnSlapShotStateExit.Raise(Player, HeldDurationNormalised);
    }

    protected override void OnAIStateUpdate()
    {
        if (!Clock.inPlay && !Clock.InShootout) StateManager.StartIdle(AvoidanceOption.AllNormal);
        else if (ShouldDoSlapShot) StateManager.ReleaseSlapShot(Situation.AboutMidway(0, 1));
    }
}

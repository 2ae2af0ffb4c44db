namespace ZazovaZido;

/// <summary>What the poke check and the body check share: a swing that is decided at the moment its animation lands.</summary>
public abstract class PlayerStateCheck : PlayerStateBase
{
    internal static readonly int
        PASS_STATE_HASH = Animator.Hash(PlayerStateNames.Pass),
        WRIST_SHOT_STATE_HASH = Animator.Hash(PlayerStateNames.WristShot),
        SLAP_SHOT_STATE_HASH = Animator.Hash(PlayerStateNames.SlapShot),
        SLAP_SHOT_RELEASE_STATE_HASH = Animator.Hash(PlayerStateNames.SlapShotRelease),
        FLOAT_CLEARANCE_STATE_HASH = Animator.Hash(PlayerStateNames.FloatClearance),
        HARD_CLEARANCE_STATE_HASH = Animator.Hash(PlayerStateNames.HardClearance),
        HOWITZER_STATE_HASH = Animator.Hash(nameof(AnimationState.Howitzer));

    bool swinging;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        swinging = true;
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) => swinging = false;

    protected override void WhenBound() => PlayerMotion.onHitEvent.Add(this, HitIfSwinging);
    protected abstract void OnHitEvent(int stateHash, int tagHash);

    /// <summary>Gives a human carrier the chance to react, unless he is already playing the puck.</summary>
    protected static void Telegraph(Player carrier)
    {
        int state = carrier.stateManager.GetCurrentStateHash();
        if (!IsReleasingPuck(state) && state != SLAP_SHOT_STATE_HASH && state != HOWITZER_STATE_HASH)
            carrier.stateManager.RequestActiveActionOverride();
    }

    protected static bool IsReleasingPuck(int state) =>
        state == PASS_STATE_HASH || state == WRIST_SHOT_STATE_HASH || state == SLAP_SHOT_RELEASE_STATE_HASH
        || state == FLOAT_CLEARANCE_STATE_HASH || state == HARD_CLEARANCE_STATE_HASH;

    /// <summary>The computer doesn't see a skater who has vanished; a human still may hit him.</summary>
    protected bool IsHiddenFromUs(Player? other) => !Team.humanControl && other is { IsInvisible: true };

    protected CheckFailedInfo Failure(CheckFailedInfo.FailedReason reason) => new(Player, reason);

    void HitIfSwinging(int stateHash, int tagHash)
    {
        if (swinging) OnHitEvent(stateHash, tagHash);
    }
}

/// <summary>A check that found nobody in reach, or that lost its contest.</summary>
public readonly record struct CheckFailedInfo(Player Player, CheckFailedInfo.FailedReason Reason)
{
    public enum FailedReason { OutOfRange, Decision }
}

namespace ZazovaZido;

/// <summary>An action in which the carrier glides on until the clip's hit moment sends the puck on its way.</summary>
public abstract class PlayerStateStrike : PlayerStateBase
{
    const float DegreesPerActionDirection = 45;

    protected abstract AnimationState AnimationState { get; }

    /// <summary>Before the clip's hit moment it will be too late.</summary>
    protected virtual bool MustStrikeNow => false;

    protected bool IsSwinging { get; private set; }

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        IsSwinging = true;
        PlayerMotion.SetAnimationState(AnimationState);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        CoastStraight();
        if (MustStrikeNow && !TimeIsFrozen) StrikeIfHisToPlay();
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) => IsSwinging = false;

    /// <summary>Turns the clip towards a direction on the rink.</summary>
    internal static void Aim(HockeyPlayerMotion motion, Vector2 direction) => motion.SetActionDirection(
        Maths.DeltaAngle(motion.CurrentHeadingAngle, direction.RinkHeadingAngle()) / DegreesPerActionDirection);

    protected override void WhenBound() => PlayerMotion.onHitEvent.Add(this, OnHitEvent);
    protected abstract void Strike();

    void OnHitEvent(int stateHash, int tagHash) => StrikeIfHisToPlay();

    void StrikeIfHisToPlay()
    {
        // A puck lost during the wind-up, to a smothering goalie or a whistle, is no longer his to play.
        if (IsSwinging && Carrier == Player) Strike();
    }
}

namespace ZazovaZido;

/// <summary>Lowers the stick from a slap shot that is not taken.</summary>
public sealed class PlayerStateSlapShotCancel : PlayerStateBase
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationState(AnimationState.SlapShotCancel);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        CoastStraight();
    }
}

namespace ZazovaZido;

/// <summary>The stance of a skater who waits for the puck to drop.</summary>
public sealed class PlayerStateFaceoffReady : PlayerStateBase
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationState(AnimationState.Faceoff);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) =>
        PlayerMotion.SetAnimationState(AnimationState.Skate);
}

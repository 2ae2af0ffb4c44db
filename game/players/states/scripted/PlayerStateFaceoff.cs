namespace ZazovaZido;

/// <summary>The stance of the skater who takes the faceoff.</summary>
public sealed class PlayerStateFaceoff : PlayerStateBase
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationState(AnimationState.Faceoff);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) =>
        PlayerMotion.SetAnimationState(AnimationState.FaceoffReady);
}

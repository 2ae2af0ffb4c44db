namespace ZazovaZido;

/// <summary>Spins away from a check, to one side or the other.</summary>
public sealed class PlayerStateThreeSixtySpinDodgeAway : PlayerStateBase
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetActionDirection(Rng.Range(-1f, 1f));
        PlayerMotion.SetAnimationState(AnimationState.ThreeSixtySpinDodgeAway);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) =>
        PlayerMotion.SetAnimationState(AnimationState.Skate);
}

namespace ZazovaZido;

/// <summary>Glides to a stop in one of the poses for a goal or for a won match.</summary>
public sealed class PlayerStateCelebrate : PlayerStateBase
{
    public int VariantCount = 6;
    public float Deceleration = 5;
    public bool GoalCelebrate = true;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationVariant(Rng.Range(0, VariantCount));
        PlayerMotion.SetAnimationState(GoalCelebrate ? AnimationState.Celebrate : AnimationState.EndGameCelebrate);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        PlayerMovementAI.Coast(AvoidanceOption.AllWithWidePlayers, 8, Deceleration);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) =>
        PlayerMotion.SetAnimationState(AnimationState.Skate);
}

namespace ZazovaZido;

/// <summary>Puts a held puck back on the ice.</summary>
public sealed class GoalieStateDropPuck : GoalieStateBase
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationState(AnimationState.Skate);
    }
}

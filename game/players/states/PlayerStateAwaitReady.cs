namespace ZazovaZido;

/// <summary>Stands first on a state that "Ready" ends, so that a "Ready" left over from before can't end it at once.</summary>
public sealed class PlayerStateAwaitReady : StateBehaviour
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer) =>
        animator.ResetTrigger(PlayerStateManager.READY_PARAMETER_ID);
}

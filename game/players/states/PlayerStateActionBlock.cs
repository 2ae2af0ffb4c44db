/*
 * Sets the action-blocked flag on entering a marked state and clears it on leaving. It is one
 * shared bool and not a count, so any exit clears it.
 */
namespace ZazovaZido;

/// <summary>Marks a state during which no new action may start.</summary>
public sealed class PlayerStateActionBlock : StateBehaviour
{
    public static readonly int ACTION_BLOCKED_PARAMETER_HASH = PlayerStateManager.ACTION_BLOCKED_PARAMETER_ID;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer) =>
        animator.SetBool(ACTION_BLOCKED_PARAMETER_HASH, true);

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) =>
        animator.SetBool(ACTION_BLOCKED_PARAMETER_HASH, false);
}

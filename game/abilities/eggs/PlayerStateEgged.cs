namespace ZazovaZido;

/// <summary>The state of a skater who is shut in an opponent's egg, where there is no room for his stick.</summary>
public sealed class PlayerStateEgged : PlayerStateBase
{
    public const string StateName = "Egged";

    static readonly int EGGED_STATE_HASH = Animator.Hash(StateName);

    public static bool IsEgged(Player? player) => player?.stateManager.GetCurrentStateHash() == EGGED_STATE_HASH;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.CurrentVelocityVector = Vector2.Zero;
        PlayerMotion.SetAnimationState(AnimationState.Egged);
        Match.OnEgged.Raise(Player);

        // Last, because an ability of his own that ends on the news gives him his stick back.
        Player.Stick?.SetActive(false);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        PlayerMotion.SetAnimationState(AnimationState.Skate);
        Player.Stick?.SetActive(true);
    }
}

namespace ZazovaZido;

/// <summary>The state of a skater whom an opponent's ability has seduced: he stands and dreams.</summary>
public sealed class PlayerStateSeduced : PlayerStateBase
{
    public const string StateName = "Seduced";

    static readonly int SEDUCED_STATE_HASH = Animator.Hash(StateName);

    public static bool IsSeduced(Player? player) => player?.stateManager.GetCurrentStateHash() == SEDUCED_STATE_HASH;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.CurrentVelocityVector = Vector2.Zero;
        PlayerMotion.SetAnimationState(AnimationState.Seduced);
        Match.OnSeduced.Raise(Player);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) =>
        PlayerMotion.SetAnimationState(AnimationState.Skate);
}

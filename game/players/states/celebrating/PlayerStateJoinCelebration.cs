namespace ZazovaZido;

/// <summary>Skates over to the team-mate who scored.</summary>
public sealed class PlayerStateJoinCelebration : PlayerStateBase
{
    public Player PlayerToJoin = null!;
    public float Speed = 3;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationState(AnimationState.Skate);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        PlayerMovementAI.GoToTarget(PlayerToJoin.RinkPosition, 0, Speed, AvoidanceOption.AllNormalExceptPlayers, allowRange: 2,
            lookahead: 0.1f);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer) =>
        PlayerMotion.SetAnimationState(AnimationState.Skate);
}

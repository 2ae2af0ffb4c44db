using Decision = ZazovaZido.PlayerStateDecideMovementWithPossession.Decision;

namespace ZazovaZido;

/// <summary>Breaks for the goal by the shortest way, whoever stands in it.</summary>
public sealed class PlayerStatePossessionQuickBreak : PlayerStateCarry
{
    PlayerStateDecideMovementWithPossession? decider;

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        decider ??= animator.Behaviour<PlayerStateDecideMovementWithPossession>()!;
        if (Player.CurrentRinkZone.InOwnThird && !Team.IsShortHanded) decider.reactiveDecision = Decision.None;
    }

    protected override void OnAIStateUpdate() => RushTheSlot(AvoidanceOption.AllNormalExceptPlayers, 1);
}

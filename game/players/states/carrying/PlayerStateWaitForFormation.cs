using Decision = ZazovaZido.PlayerStateDecideMovementWithPossession.Decision;

namespace ZazovaZido;

/// <summary>Lets a power play take shape before the carrier leaves his own third.</summary>
public sealed class PlayerStateWaitForFormation : PlayerStateBase
{
    public const float MAXIMUM_FORMATION_DISTANCE = 2.5f;

    PlayerStateDecideMovementWithPossession? decider;

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        decider ??= animator.Behaviour<PlayerStateDecideMovementWithPossession>()!;
        if (!Player.CurrentRinkZone.InOwnThird || MatesAreInPlace()) decider.reactiveDecision = Decision.None;
    }

    bool MatesAreInPlace()
    {
        foreach (var mate in Team.ActiveRinkPlayers)
        {
            var spot = TeamAI.GetBlendedFormationPosition(mate.FormationPosition, true, false);
            if (mate != Player && Vector2.Distance(mate.RinkPosition, spot) > MAXIMUM_FORMATION_DISTANCE) return false;
        }
        return true;
    }
}

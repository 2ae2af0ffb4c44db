using Decision = ZazovaZido.PlayerStateDecideMovementWithPossession.Decision;

namespace ZazovaZido;

/// <summary>Lets a power play take shape before the carrier leaves his own third.</summary>
public sealed class PlayerStateWaitForFormation : PlayerStateBase
{
    public const float MAXIMUM_FORMATION_DISTANCE = 2.5f;

    const float Deceleration = 5;

    PlayerStateDecideMovementWithPossession? decider;

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        decider ??= animator.Behaviour<PlayerStateDecideMovementWithPossession>()!;
        if (!Player.CurrentRinkZone.InOwnThird || MatesAreInPlace()) decider.reactiveDecision = Decision.None;
    }

    /// <summary>Without a wish of his own he would run on as fast as he came.</summary>
    protected override void OnAIStateUpdate() =>
        PlayerMovementAI.Coast(TeamAI.TeamHeading, 1, AvoidanceOption.AllNormal, 1, Deceleration);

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

using MovementDecision = ZazovaZido.PlayerStateWithoutPossession.MovementDecision;

namespace ZazovaZido;

/// <summary>Chooses whether the goalie follows the play, stays on his line for a shootout, or rests.</summary>
public sealed class GoalieStateDecideMovementWithoutPossession : GoalieStateBase
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        if (Clock.InShootout) SetMode(Carrier is null ? MovementDecision.None : MovementDecision.CoverGoal);
        else if (GoalieStateManager.CanSmotherPuck) PlayerMotion.SetAnimationState(AnimationState.GoalieSmotherPuck);
        else if (Clock.inPlay)
            SetMode(Player.IsOut ? MovementDecision.None : MovementDecision.Mark);
    }

    void SetMode(MovementDecision mode) => StateManager.SetMovementMode((int)mode);
}

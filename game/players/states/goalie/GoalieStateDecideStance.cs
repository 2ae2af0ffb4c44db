namespace ZazovaZido;

/// <summary>The nearer the puck, the lower the goalie: upright, crouched, then down in the butterfly.</summary>
public sealed class GoalieStateDecideStance : GoalieStateBase
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        if (Player.IsDown || StateManager.puckInStealRange) return;
        bool offDuty = StateManager.GetMovementMode() == (int)PlayerStateWithoutPossession.MovementDecision.None;
        float distance = Vector2.Distance(Puck.RinkPosition, Player.RinkPosition);
        PlayerMotion.SetAnimationState(offDuty || distance > PlayerConstants.GOALIE_CROUCH_PUCK_RANGE ? AnimationState.Skate
            : distance > PlayerConstants.GOALIE_BUTTERFLY_PUCK_RANGE ? AnimationState.Crouch
            : AnimationState.Butterfly);
    }
}

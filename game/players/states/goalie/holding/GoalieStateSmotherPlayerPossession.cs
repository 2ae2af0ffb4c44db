namespace ZazovaZido;

/// <summary>Lies on the puck for as long as an opponent is near.</summary>
public sealed class GoalieStateSmotherPlayerPossession : GoalieStateBase
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationState(AnimationState.GoalieSmotherPuck);
    }

    public void DecideOnAction()
    {
        if (!Player.HasOpponentWithin(PlayerConstants.GOALIE_HOLD_OPPONENT_RANGE)) GoalieStateManager.EndSmother();
    }

    protected override void OnAIStateUpdate() => DecideOnAction();
}

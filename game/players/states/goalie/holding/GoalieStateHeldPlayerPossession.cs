namespace ZazovaZido;

/// <summary>Holds a caught puck to the chest until the opponents have gone, then passes or drops it.</summary>
public sealed class GoalieStateHeldPlayerPossession : GoalieStatePassOut
{
    protected override bool IsCrowded => Player.HasOpponentWithin(PlayerConstants.GOALIE_HOLD_OPPONENT_RANGE);

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationState(AnimationState.GoalieHoldToChest);
    }

    public void DecideOnAction() => Decide(mayPass: true, mustPass: false);

    protected override void KeepPuck(bool crowded)
    {
        if (!crowded) GoalieStateManager.EndHoldToChest();
    }

    protected override void Pass(Player? receiver)
    {
        base.Pass(receiver);
        GoalieStateManager.EndHoldToChest();
    }
}

namespace ZazovaZido;

/// <summary>The goalie stands with the puck on his stick until he finds a pass.</summary>
public sealed class GoalieStatePlayerPossession : GoalieStatePassOut
{
    protected override bool IsCrowded => !DebugConstants.kDisableOpponentProximityTriggeredGKSmothering
        && Player.HasOpponentWithin(PlayerConstants.GOALIE_HOLD_OPPONENT_RANGE);

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationState(AnimationState.Skate);
    }

    protected override void KeepPuck(bool crowded)
    {
        if (crowded) GoalieStateManager.StartSmother();
    }
}

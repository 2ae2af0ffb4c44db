namespace ZazovaZido;

/// <summary>Leaves the rink through the gate and down the tunnel.</summary>
public sealed class PlayerStateGoToGate : PlayerStateBase
{
    const float GateRange = 1.5f;
    const float Stroll = 0.4f;

    public Vector2 exitGate, exitTunnel;

    bool reachedGate;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        reachedGate = false;
        base.OnStateEnter(animator, state, layer);
    }

    protected override void OnAIStateUpdate()
    {
        PlayerMotion.SetAnimationState(AnimationState.Skate);
        StateManager.GoingToBench = true;
        reachedGate |= Vector2.Distance(Player.RinkPosition, exitGate) <= GateRange;
        var (target, avoidance) = reachedGate ? (exitTunnel, AvoidanceOption.None) : (exitGate, AvoidanceOption.AllNormal);
        PlayerMovementAI.GoToTarget(target, 0, Player.GetNonSprintSpeed(Stroll), avoidance, allowRange: 0.1f, lookahead: 1);
    }
}

namespace ZazovaZido;

/// <summary>Brings the taker to his start, just behind the puck on the centre spot.</summary>
public sealed class PlayerStateShootoutPrepare : PlayerStateBase
{
    const float RunUp = 1.8f;

    public float MaximumSpeed = 3;

    protected override void OnAIStateUpdate() => PlayerMovementAI.GoToTarget(
        -RunUp * TeamAI.TeamHeading, TeamAI.TeamHeading, MaximumSpeed, MaximumSpeed, AvoidanceOption.AllNormal, 0.1f, 1);
}

namespace ZazovaZido;

/// <summary>Glides to a stop facing up the ice; the human's stick turns him a little.</summary>
public sealed class GoalieStateIdle : PlayerStateBase
{
    const float MostStickTurn = 45;
    const float DeadZoneSquared = 0.1f;

    public float Deceleration = 3;
    public AvoidanceOption Avoidance = AvoidanceOption.AllNormal;

    protected override void OnAIStateUpdate() => PlayerMovementAI.Coast(TeamAI.TeamHeading, 1, Avoidance, 1, Deceleration);

    protected override void OnHumanStateUpdate(HumanController controller)
    {
        base.OnHumanStateUpdate(controller);
        var stick = controller.desiredVelocityIntensity;
        if (stick.LengthSquared() > DeadZoneSquared)
            PlayerMovementAI.Coast(TeamAI.TeamHeading.TurnedTowards(stick, MostStickTurn), 1, Avoidance, 1, Deceleration);
    }
}

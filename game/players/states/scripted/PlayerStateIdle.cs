namespace ZazovaZido;

/// <summary>Glides to a stop.</summary>
public sealed class PlayerStateIdle : PlayerStateBase
{
    public float Deceleration = 3;
    public AvoidanceOption Avoidance = AvoidanceOption.AllNormal;
    public bool ForceLookInHeadingDirection;

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        if (ForceLookInHeadingDirection) PlayerMovementAI.Coast(TeamAI.TeamHeading, 1, Avoidance, 1, Deceleration);
        else PlayerMovementAI.Coast(Avoidance, 1, Deceleration);
    }
}

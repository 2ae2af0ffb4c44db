namespace ZazovaZido;

/// <summary>Holds a player's velocity and heading for a while, whatever happens around him.</summary>
public sealed class PlayerStateDumbCoast : PlayerStateBase
{
    public float duration;

    Vector2 velocity;
    float heading;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        velocity = PlayerMotion.CurrentVelocityVector;
        heading = PlayerMotion.CurrentHeadingAngle;
        PlayerMotion.SetPossession(Match.PossessionPlayer == Player);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        PlayerMovementAI.GoToVelocity2D(velocity, heading, 0.5f, AvoidanceOption.None, 1);
        duration -= Time.Delta;
        if (duration < 0) StateManager.EndChecked();
    }
}

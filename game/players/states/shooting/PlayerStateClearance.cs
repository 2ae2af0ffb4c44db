namespace ZazovaZido;

/// <summary>Lobs or hammers the puck away so that it comes down at a point of the rink.</summary>
public abstract class PlayerStateClearance : PlayerStateStrike
{
    const float FullStrengthDistance = 25;

    Vector2? target;
    Vector3 velocity;

    protected override AnimationState AnimationState => AnimationState.Clearance;

    /// <summary>The corner of the rink that lies ahead of the carrier, on his side.</summary>
    protected Vector2 CornerAhead => new(
        Maths.Sign(Player.RinkPosition.X) * RinkConstants.kHalfRinkWidth, EndAhead * RinkConstants.kHalfRinkLength);

    /// <summary>
    /// A human clears up the rink, wherever he faces: who has just fetched the puck before his own goal still looks at it.
    /// </summary>
    float EndAhead => StateManager.IsSteered ? AttackSign : Maths.Sign(Player.RinkForward.Y);

    public void SetClearanceVelocity(Vector3 worldVelocity)
    {
        target = null;
        velocity = worldVelocity;
    }

    public void SetClearanceTargetPosition(Vector2 rinkPosition) => target = rinkPosition;

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateExit(animator, state, layer);
        SetClearanceVelocity(Vector3.Zero);
    }

    protected abstract float SpeedAt(float intensity);
    protected abstract Vector2 ChooseBestClearanceTarget();

    protected override void Strike()
    {
        if (velocity == Vector3.Zero) velocity = ChooseVelocity(target ?? ChooseBestClearanceTarget());
        Match.PuckGoesLoose();
        Puck.SetVelocity(velocity);
        Puck.SetAngularVelocity(new(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)));
    }

    /// <summary>From right behind his own net a human hammers it along the boards, and the corner leads it up the rink.</summary>
    Vector3 ChooseVelocity(Vector2 landing) => StateManager.IsSteered && !Puck.HasClearWayTo(landing.RinkToWorldVector(0))
        ? Vector3.UnitX * Maths.Sign(Puck.RinkPosition.X) * Player.GetHardClearanceSpeed(1)
        : ComputeClearanceVelocity(landing);

    Vector3 ComputeClearanceVelocity(Vector2 landing)
    {
        var way = landing - Puck.RinkPosition;
        float speed = SpeedAt(way.Length() / FullStrengthDistance);
        return (way.Normalized() * speed).RinkToWorldVector(way.Length() / speed * -0.5f * Physics.Gravity.Y);
    }
}

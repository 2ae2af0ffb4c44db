namespace ZazovaZido;

/// <summary>Sends a player round a circle.</summary>
public sealed class PlayerPlayableCirclePathBehaviour : PlayerPlayableSkatingBehaviour
{
    public Vector2 CircleCenter;
    public float CircleRadius = 1, CircleInitialAngle, Speed = 1;

    /// <summary>+1 runs clockwise as seen from above.</summary>
    public float CircleAngleSign = 1;

    protected override void SetOut(PlayerStateManager state) =>
        state.StartCircleMovement(CircleCenter, CircleRadius, CircleInitialAngle, CircleAngleSign, Speed);
}

/// <summary>A player skates round a circle.</summary>
public sealed class PlayerPlayableCirclePathClip : PlayerPlayableClip<PlayerPlayableCirclePathBehaviour>;

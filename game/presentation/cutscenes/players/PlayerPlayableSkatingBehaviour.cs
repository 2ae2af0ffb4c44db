namespace ZazovaZido;

/// <summary>A command that sends a player on his way, from a flying start if it has one. Its places are not mirrored.</summary>
public abstract class PlayerPlayableSkatingBehaviour : PlayerPlayableBehaviour
{
    public bool SetPositionAndHeading = true;
    public Vector2 StartPosition, StartHeading;

    /// <summary>Forwards and to his right.</summary>
    public Vector2 StartVelocity;

    protected sealed override void Command(Player player)
    {
        if (SetPositionAndHeading)
        {
            player.movementAI.WarpToTarget(StartPosition, StartHeading);
            player.Motion.ForceCurrentState(
                StartHeading.RinkHeadingAngle(), StartVelocity.X, StartVelocity.Y, 0, AnimationState.Skate);
            Settle(player);
        }
        SetOut(player.stateManager);
    }

    protected abstract void SetOut(PlayerStateManager state);
}

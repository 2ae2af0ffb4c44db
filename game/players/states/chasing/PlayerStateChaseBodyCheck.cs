namespace ZazovaZido;

/// <summary>Starts the body check just before the two bodies meet.</summary>
public sealed class PlayerStateChaseBodyCheck : PlayerStateChaseCheck
{
    public float BodyCheckTime = 0.3f;

    protected override void TimeCheck(Player carrier)
    {
        var closing = PlayerMotion.CurrentVelocityVector - carrier.Motion.CurrentVelocityVector;
        if (ClosesWithin(BodyCheckTime, carrier.RinkPosition - Player.RinkPosition, closing)
            || IsPossessionPlayerStationary || StateManager.playersInBodyCheckRange.Contains(carrier))
            StateManager.StartBodyCheck();
    }
}

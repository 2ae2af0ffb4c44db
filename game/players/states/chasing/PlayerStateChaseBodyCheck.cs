namespace ZazovaZido;

/// <summary>Starts the body check just before the two bodies meet.</summary>
public sealed class PlayerStateChaseBodyCheck : PlayerStateChaseCheck
{
    const float LungeReach = 2;

    public float BodyCheckTime = 0.3f;

    protected override void TimeCheck(Player carrier)
    {
        // Who just holds the button doesn't choose the moment, so it must not be one that sends him off.
        if (StateManager.IsSteered && BodyCheckKeeping.WouldFoul(Player)) return;

        var closing = PlayerMotion.CurrentVelocityVector - carrier.Motion.CurrentVelocityVector;
        var gap = carrier.RinkPosition - Player.RinkPosition;
        if (ClosesWithin(BodyCheckTime, gap, closing) || IsPossessionPlayerStationary && gap.Length() < LungeReach
            || StateManager.playersInBodyCheckRange.Contains(carrier))
            StateManager.StartBodyCheck();
    }
}

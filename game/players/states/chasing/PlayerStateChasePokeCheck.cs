namespace ZazovaZido;

/// <summary>Starts the poke check just before the blade reaches the puck.</summary>
public sealed class PlayerStateChasePokeCheck : PlayerStateChaseCheck
{
    public float PokeCheckTime = 0.3f;

    protected override void TimeCheck(Player carrier)
    {
        var gap = Puck.RinkPosition - (Player.RinkPosition + Player.RinkForward * StickReach);
        if (ClosesWithin(PokeCheckTime, gap, PlayerMotion.CurrentVelocityVector - Puck.GetRinkVelocity())
            || IsPossessionPlayerStationary && StateManager.puckInPokeCheckRange || gap.Length() <= StickReach / 2)
            StateManager.StartPokeCheck();
    }
}

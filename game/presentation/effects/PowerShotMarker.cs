namespace ZazovaZido;

/// <summary>Shows how far a player has charged his slap shot: a ring grows under him and sparks rise from it.</summary>
public sealed class PowerShotMarker : Component
{
    const float kMaximumScale = 2;

    public Color SlapshotChargingTint = new(0, 1, 1), SlapshotChargedTint = new(1, 0.92f, 0.016f);
    public float MaxParticleEmission = 50;

    Player player = null!;
    PlayerPowerShotMarker marker = null!;
    ParticleSystem? sparks;

    protected override void Created()
    {
        player = Owner.Get<Player>()!;
        marker = Owner.Below<PlayerPowerShotMarker>(includeInactive: true)!;
        sparks = marker.Owner.Below<ParticleSystem>(includeInactive: true);
    }

    protected override void Started()
    {
        if (!player.HasTeam) return;
        Listen(player.Match.OnSlapShotStateEnter, Begin);
        Listen(player.Match.OnSlapShotStateUpdate, Charge);
        Listen(player.Match.OnSlapShotStateExit, End);
    }

    void Begin(Player who)
    {
        if (who != player) return;
        marker.Owner.SetActive(!player.Match.Puck.Shot.DisableChargedShots);
        Charge(who, 0);
    }

    void Charge(Player who, float held)
    {
        if (who != player) return;
        marker.tint = held >= 1 ? SlapshotChargedTint : SlapshotChargingTint;
        marker.Owner.Scaled(Maths.Lerp(0, kMaximumScale, held));
        sparks?.Rate = Maths.Lerp(0, MaxParticleEmission, held);
        sparks?.StartColor = (marker.tint, Color.White);
    }

    void End(Player who, float held)
    {
        if (who == player) marker.Owner.SetActive(false);
    }
}

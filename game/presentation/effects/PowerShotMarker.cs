namespace ZazovaZido;

/// <summary>Shows how far a slap shot is charged: a ring grows under the player, sparks rise, and a glow fills him.</summary>
public sealed class PowerShotMarker : Component
{
    public const string FillValue = "_FillValue", FillColor = "_FillColor";
    const float kMaximumScale = 2;

    public Color SlapshotChargingTint = new(0, 1, 1), SlapshotChargedTint = new(1, 0.92f, 0.016f);
    public float MaxParticleEmission = 50;
    public float AllRounderHeight = 2.7f, BruiserHeight = 3, TricksterHeight = 2.3f;

    Player player = null!;
    PlayerPowerShotMarker marker = null!;
    ParticleSystem? sparks;
    FXRenderer? glow;

    float CharacterHeight => player.playerData.Class switch
    {
        ClassType.Bruiser => BruiserHeight,
        ClassType.Trickster => TricksterHeight,
        _ => AllRounderHeight,
    };

    protected override void Created()
    {
        player = Owner.Get<Player>()!;
        marker = Owner.Below<PlayerPowerShotMarker>(includeInactive: true)!;
        sparks = marker.Owner.Below<ParticleSystem>(includeInactive: true);
        glow = marker.Owner.Below<FXRenderer>(includeInactive: true);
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
        SetShown(!player.Match.Puck.Shot.DisableChargedShots);
        Charge(who, 0);
    }

    void Charge(Player who, float held)
    {
        if (who != player) return;
        marker.tint = held >= 1 ? SlapshotChargedTint : SlapshotChargingTint;
        marker.Owner.Scaled(Maths.Lerp(0, kMaximumScale, held));
        sparks?.Rate = Maths.Lerp(0, MaxParticleEmission, held);
        sparks?.StartColor = (marker.tint, Color.White);
        glow?.EffectMaterial.Set(FillValue, Maths.Lerp(0, CharacterHeight, held));
        glow?.EffectMaterial.Set(FillColor, marker.tint);
    }

    void End(Player who, float held)
    {
        if (who == player) SetShown(false);
    }

    void SetShown(bool shown)
    {
        marker.Owner.SetActive(shown);
        glow?.Enabled = shown;
    }
}

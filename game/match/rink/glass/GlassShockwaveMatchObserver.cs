namespace ZazovaZido;

/// <summary>Sends every explosion of the match through the glass.</summary>
public sealed class GlassShockwaveMatchObserver : MatchObserver
{
    const float ExplosionImpulse = 100;

    protected override void Started()
    {
        if (Match.ExplosionManager is { } explosions) Listen(explosions.OnExplosion, OnExplosion);
    }

    void OnExplosion(Explosion explosion) => Match.Stadium.glassWobble.SetShockwave(
        explosion.RinkPosition.RinkToWorldVector(0), Vector3.UnitY, ExplosionImpulse, explosion.Speed, explosion.Duration,
        explosion.GeneratingPlayer);
}

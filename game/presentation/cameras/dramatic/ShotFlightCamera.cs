namespace ZazovaZido;

/// <summary>A camera for the flight of a great shot.</summary>
public abstract class ShotFlightCamera : DramaticCamera
{
    /// <summary>The share of the way to the puck in a second: one that is stopped dead must not jerk the view.</summary>
    const float Rigidity = 36;

    Player? shootingPlayer;
    Vector3 puck;

    public sealed override void UpdateCamera(float delta)
    {
        if (shootingPlayer is null) return;
        puck = Maths.Lerp(puck, Match!.Puck.DrawnPosition, delta * Rigidity);
        FrameFlight(shootingPlayer, puck, delta);
    }

    protected abstract void FrameFlight(Player shooter, Vector3 puck, float delta);

    protected override void WhenEnabled()
    {
        shootingPlayer = Match!.Puck.Shot.ShootingPlayer;
        puck = Match.Puck.DrawnPosition;
        base.WhenEnabled();
    }
}

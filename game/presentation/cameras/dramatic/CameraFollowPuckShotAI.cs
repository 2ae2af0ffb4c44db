namespace ZazovaZido;

/// <summary>Watches the computer's great shot come, from behind the goal.</summary>
public sealed class CameraFollowPuckShotAI : DramaticCamera
{
    public GoalEndFraming Framing = new();

    Player? shootingPlayer;

    public override void UpdateCamera(float delta)
    {
        if (shootingPlayer is null) return;
        var (eye, at) = Framing.Of(shootingPlayer);
        Frame(eye, at);
    }

    protected override void WhenEnabled()
    {
        shootingPlayer = Match!.Puck.Shot.ShootingPlayer;
        base.WhenEnabled();
    }
}

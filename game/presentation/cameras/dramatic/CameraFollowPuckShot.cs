namespace ZazovaZido;

/// <summary>Flies with the human's special shot.</summary>
public sealed class CameraFollowPuckShot : PuckChasingCamera
{
    const float LeastSpeed = 0.01f;

    public ShooterFraming Framing = new();

    /// <summary>For so many seconds it stays with a super shot's blast.</summary>
    public float PauseTime = 0.25f;

    float pauseTimer;

    protected override (Vector3 From, Vector3 At) BesideShooter(Player shooter, Vector3 puck) => Framing.Of(shooter);

    protected override bool BeginsToFollow(Player shooter, float delta)
    {
        pauseTimer -= delta;
        bool pauses = pauseTimer >= 0 && shooter.playerData.SpecialAbility is ArcadeSpecialAbilitySuperPowerShot;
        return !pauses && Match!.Puck.GetVelocity().Length() > LeastSpeed;
    }

    protected override void WhenEnabled()
    {
        pauseTimer = PauseTime;
        base.WhenEnabled();
    }
}

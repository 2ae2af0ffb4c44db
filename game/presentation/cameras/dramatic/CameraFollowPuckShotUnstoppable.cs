namespace ZazovaZido;

/// <summary>Flies with the human's fully charged slap shot.</summary>
public sealed class CameraFollowPuckShotUnstoppable : PuckChasingCamera
{
    /// <summary>It takes up the chase once the view has come so near behind the shooter.</summary>
    const float CatchUpDistance = 10;

    public float PlayerCamHeight = 1.5f, LeftRightOffset = 5, FromPlayerDistance = 3, LookCamDistance = 5;

    float side;

    protected override (Vector3 From, Vector3 At) BesideShooter(Player shooter, Vector3 puck)
    {
        float forward = shooter.team.forwardZValue;
        var eye = (puck + new Vector3(side * LeftRightOffset, 0, -FromPlayerDistance * forward))
            with { Y = PlayerCamHeight };
        return (eye, eye + Vector3.UnitZ * (LookCamDistance * forward));
    }

    protected override bool BeginsToFollow(Player shooter, float delta) =>
        (shooter.Position.Z - View.Position.Z) * shooter.team.forwardZValue < CatchUpDistance;

    protected override void WhenEnabled()
    {
        side = Match!.Puck.Shot.ShootingPlayer?.Position.X > 0 ? -1 : 1;
        base.WhenEnabled();
    }
}

namespace ZazovaZido;

/// <summary>Begins beside the human's shooter, swings in behind the flying puck, and stops short of the goal.</summary>
public abstract class PuckChasingCamera : DramaticCamera
{
    public float GoalCamHeight = 1.5f, FromPuckDistance = 5;

    /// <summary>The seconds of the swing.</summary>
    public float LerpTime = 0.15f;

    Player? shootingPlayer;
    bool followPuck;
    float lerpTimer;

    protected Puck Puck => Match!.Puck;

    public override void UpdateCamera(float delta)
    {
        if (shootingPlayer is not { } shooter) return;
        var (eye, at) = BesideShooter(shooter);
        followPuck = followPuck || BeginsToFollow(shooter, delta);
        if (followPuck)
        {
            var goal = AttackedGoal(shooter, GoalCamHeight);
            var behindPuck = Puck.Position - ((goal - Puck.Position) with { Y = 0 }).Normalized() * FromPuckDistance;
            lerpTimer = MathF.Min(lerpTimer + delta, LerpTime);
            float swung = Maths.SmoothStep(0, 1, lerpTimer / LerpTime);
            eye = Maths.Lerp(eye, behindPuck with { Y = eye.Y }, swung);
            at = Maths.Lerp(at, goal, swung);
            if (eye.Z * shooter.team.forwardZValue > RinkConstants.kGoalLineOffset) eye = View.Position;
        }
        Frame(eye, at);
    }

    protected abstract (Vector3 From, Vector3 At) BesideShooter(Player shooter);
    protected abstract bool BeginsToFollow(Player shooter, float delta);

    protected override void WhenEnabled()
    {
        followPuck = false;
        lerpTimer = 0;
        shootingPlayer = Puck.Shot.ShootingPlayer;
        base.WhenEnabled();
    }
}

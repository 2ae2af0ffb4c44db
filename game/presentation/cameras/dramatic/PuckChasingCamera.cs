namespace ZazovaZido;

/// <summary>Begins beside the human's shooter, swings in behind the flying puck, and stops short of the goal.</summary>
public abstract class PuckChasingCamera : ShotFlightCamera
{
    /// <summary>
    /// The view is led to so many metres behind the goal. At the goal itself it would whirl round with every metre of the puck.
    /// </summary>
    const float BehindGoal = 5;

    public float GoalCamHeight = 1.5f, FromPuckDistance = 5;

    /// <summary>The seconds of the swing.</summary>
    public float LerpTime = 0.15f;

    bool followPuck;
    float lerpTimer;

    protected override void FrameFlight(Player shooter, Vector3 puck, float delta)
    {
        var (eye, at) = BesideShooter(shooter, puck);
        followPuck = followPuck || BeginsToFollow(shooter, delta);
        if (followPuck)
        {
            var goal = AttackedGoal(shooter, GoalCamHeight);
            var way = goal + Vector3.UnitZ * (BehindGoal * shooter.team.forwardZValue) - puck;
            var behindPuck = puck - (way with { Y = 0 }).Normalized() * FromPuckDistance;
            lerpTimer = MathF.Min(lerpTimer + delta, LerpTime);
            float swung = Maths.SmoothStep(0, 1, lerpTimer / LerpTime);
            eye = Maths.Lerp(eye, behindPuck with { Y = eye.Y }, swung);
            at = Maths.Lerp(at, goal, swung);
            if (eye.Z * shooter.team.forwardZValue > RinkConstants.kGoalLineOffset) eye = View.Position;
        }
        Frame(eye, at);
    }

    protected abstract (Vector3 From, Vector3 At) BesideShooter(Player shooter, Vector3 puck);
    protected abstract bool BeginsToFollow(Player shooter, float delta);

    protected override void WhenEnabled()
    {
        followPuck = false;
        lerpTimer = 0;
        base.WhenEnabled();
    }
}

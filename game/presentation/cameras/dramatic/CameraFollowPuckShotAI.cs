namespace ZazovaZido;

/// <summary>Watches the computer's great shot come, from behind the goal.</summary>
public sealed class CameraFollowPuckShotAI : ShotFlightCamera
{
    public GoalEndFraming Framing = new();

    protected override void FrameFlight(Player shooter, Vector3 puck, float delta)
    {
        var (eye, at) = Framing.Of(shooter, puck);
        Frame(eye, at);
    }
}

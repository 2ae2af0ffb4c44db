namespace ZazovaZido;

/// <summary>A camera for a few seconds of an ability or a great shot. It frames anew whenever it is switched on.</summary>
public abstract class DramaticCamera : GameCamera
{
    public float CameraFOV = 80;

    /// <summary>The way along the rink in which the follow camera looks; from that side no blend has to swing round.</summary>
    protected float ViewSign => (Match!.HumanTeam ?? Match.HomeTeam).forwardZValue;

    /// <summary>The object of the camera through which the match is drawn.</summary>
    protected SceneObject View => Match!.Presenter.Mixer.Camera?.Owner ?? Owner;

    public override bool IsSuitableReplayCamera(Vector3 interestPosition) => false;

    protected override void WhenEnabled() => UpdateCamera(0);

    protected void Frame(Vector3 eye, Vector3 at)
    {
        Position = eye;
        Owner.LookAt(at);
        FOV = CameraFOV;
    }

    protected static Vector3 AttackedGoal(Player player, float height) =>
        new(0, height, player.team.forwardZValue * RinkConstants.kGoalLineOffset);

    /// <summary>The metres between a place and the line of sight from the eye to its subject.</summary>
    protected static float FromSight(Vector2 place, Vector2 eye, Vector2 subject)
    {
        var sight = subject - eye;
        float share = Maths.Clamp01(Vector2.Dot(place - eye, sight) / sight.LengthSquared());
        return Vector2.Distance(place, eye + sight * share);
    }
}

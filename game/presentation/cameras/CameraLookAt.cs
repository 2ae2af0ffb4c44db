namespace ZazovaZido;

/// <summary>Stays where it is and turns and zooms after its target.</summary>
public class CameraLookAt : TrackingCamera
{
    /// <summary>So long a replay shows the puck in the net; after that, who put it there is worth more.</summary>
    const float SecondsInNet = 0.3f;

    /// <summary>The puck, if none is given.</summary>
    public SceneObject? target;

    /// <summary>Metres above the target that are looked at, so that the skaters round a puck keep their heads.</summary>
    public float LookAtHeight;

    /// <summary>By the distance to the target.</summary>
    public Curve fovCurve = Curve.Constant(50);

    MatchStateBase? replay;

    public override bool IsSuitableReplayCamera(Vector3 interestPosition) =>
        Maths.Sign(interestPosition.Z) == Maths.Sign(Position.Z);

    protected override bool UpdateTarget(Match match)
    {
        target ??= match.Puck.Owner;
        return false;
    }

    protected override void UpdatePosition(Match match, float share, float delta)
    {
        var way = (ReplayedHero(match) ?? target!).Position - Position;
        FOV = Maths.Lerp(FOV, fovCurve.Evaluate(way.Length()), share);
        Rotation = Rotations.Slerp(Rotation, Rotations.Look(way + Vector3.UnitY * LookAtHeight), share);
    }

    SceneObject? ReplayedHero(Match match)
    {
        replay ??= match.StateManager.State(StatePaths.Replay);
        if (!replay.Active) return null;
        var recording = match.RecorderManager;
        float shown = recording.MasterPlaybackStartTime + recording.PlaybackTime;
        return shown > match.StateManager.GoalTime + SecondsInNet ? match.StateManager.Hero?.Owner : null;
    }
}

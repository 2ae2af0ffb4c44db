namespace ZazovaZido;

/// <summary>Works out a shot's view in each frame: the ride, the zoom and the operator's unsteady hand.</summary>
public abstract class CameraPlayableBehaviour : ClipBehaviour
{
    public Match? Match;
    public SceneObject? StartLocation, EndLocation;
    public float StartFOV = 60, EndFOV = 60;
    public bool EnableDOF;

    /// <summary>Each axis wanders by up to half its scale: metres for the position, degrees for the rotation.</summary>
    public Vector3 PositionWobbleScale, PositionWobbleSpeed, RotationWobbleScale, RotationWobbleSpeed;

    /// <summary>From the share of the time to the share of the way.</summary>
    public Curve Curve = Curve.Linear((0, 0), (1, 1));

    public Vector3 Position { get; private set; }
    public Quaternion Rotation { get; private set; } = Quaternion.Identity;
    public float FOV { get; private set; }
    public bool DOF { get; private set; }

    public override void PrepareFrame(in ClipFrame frame)
    {
        float way = Curve.Evaluate(frame.Time / frame.Duration);
        var place = StartLocation is not null && EndLocation is not null
            ? Maths.Lerp(StartLocation.Position, EndLocation.Position, way)
            : (StartLocation ?? EndLocation)?.Position ?? Vector3.Zero;

        Position = place + Noise(PositionWobbleSpeed * frame.Time) * PositionWobbleScale;
        Rotation = Aim(place, way) * Rotations.Euler(Noise(RotationWobbleSpeed * frame.Time) * RotationWobbleScale);
        FOV = Maths.Lerp(StartFOV, EndFOV, way);
        DOF = EnableDOF;
    }

    /// <summary>Where the camera looks when it stands at this place, so much of its way along.</summary>
    protected abstract Quaternion Aim(Vector3 place, float way);

    static Vector3 Noise(Vector3 phase) =>
        new Vector3(Maths.Noise(phase.X, 0), Maths.Noise(phase.Y, 0.33f), Maths.Noise(phase.Z, 0.66f)) - new Vector3(0.5f);
}

/// <summary>One shot, which names its markers and its match and leaves it to the timeline's player to find them.</summary>
public abstract class CameraPlayableClip : TimelineClip
{
    public ExposedReference<SceneObject> StartLocation, EndLocation;
    public ExposedReference<Match> Match;

    protected T CopyAndResolve<T>(T template, TimelinePlayer owner) where T : CameraPlayableBehaviour
    {
        var shot = ClipBehaviour.Copy(template);
        shot.StartLocation = StartLocation.Resolve(owner);
        shot.EndLocation = EndLocation.Resolve(owner);
        shot.Match = Match.Resolve(owner);
        return shot;
    }
}

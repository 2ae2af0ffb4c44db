namespace ZazovaZido;

/// <summary>
/// One shot of a cut-scene: the camera rides from one place to another, aimed at a moving point or at a player.
/// </summary>
public sealed class CameraClip(CutSceneSet set, float start, float end) : TimelineClip(start, end)
{
    const float WobbleSpeed = 0.7f;

    public required Vector3 From, To;

    /// <summary>A place towards which the ride bends.</summary>
    public Vector3? Bend;

    /// <summary>Where the look begins and ends; measured from the subject, if there is one.</summary>
    public required Vector3 LookFrom, LookTo;
    public Player? Subject;
    public float StartFOV = 60, EndFOV = 60;

    /// <summary>Degrees by which the operator's hand wanders.</summary>
    public float Wobble;

    /// <summary>From the share of the time to the share of the way.</summary>
    public Curve Curve = Curve.Linear((0, 0), (1, 1));

    protected override void Process(float time)
    {
        float way = Curve.Evaluate(time / (End - Start));
        var bend = Bend ?? (From + To) / 2;
        var place = set.Turned(Maths.Lerp(Maths.Lerp(From, bend, way), Maths.Lerp(bend, To, way), way));
        var look = set.Turned(Maths.Lerp(LookFrom, LookTo, way)) + (Subject?.Owner.Position ?? default);
        var hand = new Vector3(Wander(time, 0), Wander(time, 0.33f), Wander(time, 0.66f));

        set.Camera.Position = place;
        set.Camera.Rotation = Rotations.Look(look - place) * Rotations.Euler(hand);
        set.Camera.FOV = Maths.Lerp(StartFOV, EndFOV, way);

        // The mixer has had its turn in this frame, and a cut must come with the players who were just put in place for it.
        set.Match.Presenter.Mixer.DoUpdate(0);
    }

    float Wander(float time, float axis) => (Maths.Noise(time * WobbleSpeed, axis) - 0.5f) * Wobble;
}

namespace ZazovaZido;

/// <summary>Records where its object is and how it is turned.</summary>
public class TransformRecorder : Recorder<TransformRecorder.ReplayTransform>
{
    public readonly record struct ReplayTransform(Vector3 Position, Quaternion Rotation, float Time) : IReplayFrame;

    /// <summary>What must rest while the recording is played.</summary>
    public Component[] AdditionalBehaviours = [];

    /// <summary>The object leaves its parent for the playback, and afterwards is put back where it was.</summary>
    public bool ReparentTransform = true;

    Body? body;
    Vector3 expectedPosition;
    Quaternion expectedRotation = Quaternion.Identity;
    SceneObject? parent;
    ReplayTransform localTransform;
    bool? previousIsKinematic;

    public override bool Active => Enabled;

    /// <summary>Puts the object back to where the playback had it.</summary>
    public void ForceTransformChange()
    {
        Owner.Position = expectedPosition;
        Owner.Rotation = expectedRotation;
    }

    protected override void Created() => body = Owner.Get<Body>();

    protected override ReplayTransform Capture() => new(Owner.Position, Owner.Rotation, RecordingClock.Now);

    protected override void Show(in ReplayTransform from, in ReplayTransform to, float share, int index)
    {
        expectedPosition = Vector3.Lerp(from.Position, to.Position, share);
        expectedRotation = Quaternion.Lerp(from.Rotation, to.Rotation, share);
        ForceTransformChange();
    }

    protected override void StartRecording()
    {
        if (parent is not null)
        {
            Owner.SetParent(parent);
            Owner.SetLocalPose(localTransform.Position, localTransform.Rotation);
            parent = null;
        }
        if (previousIsKinematic is { } kinematic) body?.IsKinematic = kinematic;
        previousIsKinematic = null;
        base.StartRecording();
        foreach (var behaviour in AdditionalBehaviours) behaviour.Enabled = RunsInPlay(behaviour);
    }

    // A playback may be begun again before it has ended; what is to be given back is saved only the first time.
    protected override void StartPlaying()
    {
        foreach (var behaviour in AdditionalBehaviours) behaviour.Enabled = false;
        previousIsKinematic ??= body?.IsKinematic;
        body?.IsKinematic = true;
        expectedPosition = Owner.Position;
        expectedRotation = Owner.Rotation;
        if (ReparentTransform && Owner.Parent is not null)
        {
            parent = Owner.Parent;
            localTransform = new(Owner.LocalPosition, Owner.LocalRotation, RecordingClock.Now);
            Owner.SetParent(null, keepWorldPose: true);
        }
        base.StartPlaying();
    }

    protected virtual bool RunsInPlay(Component behaviour) => true;
}

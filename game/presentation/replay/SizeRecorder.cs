namespace ZazovaZido;

/// <summary>Records how large an object is, such as a weapon that grows when it is drawn.</summary>
public sealed class SizeRecorder : Recorder<SizeRecorder.ReplaySize>
{
    public readonly record struct ReplaySize(Vector3 Scale, float Time) : IReplayFrame;

    public required SceneObject Recorded;

    Vector3? beforePlayback;

    /// <summary>Has it take part in the replays of a match, from now on.</summary>
    public static void Follow(SceneObject thing, Match match) =>
        match.RecorderManager.Join(thing.Add(new SizeRecorder { Recorded = thing }));

    protected override ReplaySize Capture() => new(Recorded.LocalScale, RecordingClock.Now);

    protected override void Show(in ReplaySize from, in ReplaySize to, float share, int index) =>
        Recorded.LocalScale = Vector3.Lerp(from.Scale, to.Scale, share);

    protected override void StartPlaying()
    {
        beforePlayback ??= Recorded.LocalScale;
        base.StartPlaying();
    }

    protected override void StartRecording()
    {
        Recorded.LocalScale = beforePlayback ?? Recorded.LocalScale;
        beforePlayback = null;
        base.StartRecording();
    }
}

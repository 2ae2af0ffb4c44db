namespace ZazovaZido;

/// <summary>
/// Records how the props, flames and sparks of powers looked, whatever it is that moves them. That rests in a playback, in which
/// they are only seen.
/// </summary>
public sealed class PropRecorder : Recorder<PropRecorder.ReplayMoment>
{
    public readonly record struct ReplayMoment(int Slot, float Time) : IReplayFrame;

    readonly List<PropRecording> props = [];
    int slot;
    float shownTime;

    public override int BufferFrameCount
    {
        set
        {
            foreach (var prop in props) prop.Reserve(value);
            base.BufferFrameCount = value;
        }
    }

    /// <summary>Has a prop take part in the replays of a match, from now on, with all that hangs on it.</summary>
    public static void Follow(SceneObject prop, Match match) => Follow(new PropRecording(prop, poseOnly: false), match);

    /// <summary>The same for the place, turn and size of one thing alone, such as a weapon that grows when it is drawn.</summary>
    public static void FollowPose(SceneObject thing, Match match) => Follow(new PropRecording(thing, poseOnly: true), match);

    static void Follow(PropRecording recording, Match match)
    {
        var recorder = match.Owner.Get<PropRecorder>()!;
        recording.Reserve(recorder.BufferFrameCount);
        recorder.props.Add(recording);
    }

    protected override ReplayMoment Capture()
    {
        slot = (slot + 1) % BufferFrameCount;
        foreach (var prop in props) prop.Capture(slot);
        return new(slot, RecordingClock.Now);
    }

    protected override void Show(in ReplayMoment from, in ReplayMoment to, float share, int index)
    {
        bool jumps = MathF.Abs(PlaybackTime - shownTime) > RecordingClock.LongestStep;
        shownTime = PlaybackTime;
        foreach (var prop in props)
        {
            if (jumps) prop.Clear();
            prop.Show(from.Slot, to.Slot, share);
        }
    }

    /// <summary>Shows nothing yet: the others have still to note where things were.</summary>
    protected override void StartPlaying()
    {
        foreach (var prop in props) prop.Rest();
    }

    protected override void StartRecording()
    {
        foreach (var prop in props) prop.Wake();
        base.StartRecording();
    }
}

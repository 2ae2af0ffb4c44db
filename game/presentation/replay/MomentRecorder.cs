namespace ZazovaZido;

/// <summary>Remembers what happened at single moments, and lets it happen again as a playback passes them forwards.</summary>
public abstract class MomentRecorder<TMoment> : Component, IRecorder
{
    /// <summary>Ten lively seconds bring about half as many sounds.</summary>
    const int MostMoments = 512;

    readonly CyclicalArray<(TMoment Moment, float Time)> moments = new(MostMoments);
    float startTime, playbackTime;

    public Mode RecordMode { get; private set; }
    public int BufferFrameCount { set { } }
    public float Duration => 0;
    public bool Active => Enabled;
    public string GameObjectName => Owner.Name;

    public float PlaybackTime
    {
        get => playbackTime;
        set
        {
            float from = startTime + playbackTime, to = startTime + value;
            playbackTime = value;
            if (to < from) BeginAgain();
            if (RecordMode != Mode.Play || to - from is <= 0 or > RecordingClock.LongestStep) return;
            for (int i = 0; i < moments.Count; i++)
                if (moments[i] is var (moment, time) && time > from && time <= to) Repeat(moment);
        }
    }

    protected override LateOrder LateOrder => LateOrder.Recorders;

    public void ResetRecording() => moments.Clear();

    public virtual void SetRecordMode(Mode mode, float masterPlaybackStartTime, float masterPlaybackEndTime)
    {
        if (mode == RecordMode) return;
        RecordMode = mode;
        startTime = masterPlaybackStartTime;
        playbackTime = 0;
        if (mode == Mode.Record) ResetRecording();
    }

    protected void Remember(TMoment moment, float time) => moments.Add((moment, time));

    protected abstract void Repeat(TMoment moment);

    /// <summary>The playback has gone back, perhaps to its beginning.</summary>
    protected virtual void BeginAgain() { }
}

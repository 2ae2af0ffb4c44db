namespace ZazovaZido;

/// <summary>What all recorders share: a ring with a frame for each picture, the three modes, and finding a moment.</summary>
public abstract class Recorder<TFrame> : Component, IRecorder where TFrame : struct, IReplayFrame
{
    /// <summary>In seconds of the match: a little less than a frame takes at full speed.</summary>
    const float ClosestFrames = 0.9f / 60;

    CyclicalArray<TFrame>? replayBuffer;
    float playbackTime;

    public Mode RecordMode { get; private set; }
    public float MasterPlaybackStartTime { get; private set; }
    public float MasterPlaybackEndTime { get; private set; }
    public float MasterPlaybackDuration => MasterPlaybackEndTime - MasterPlaybackStartTime;
    public float ReplayBufferFirstFrameTime => replayBuffer?.First.Time ?? 0;
    public float ReplayBufferLastFrameTime => replayBuffer?.Last.Time ?? 0;
    public float Duration => ReplayBufferLastFrameTime - ReplayBufferFirstFrameTime;
    public virtual bool Active => true;
    public string GameObjectName => Owner.Name;

    /// <summary>Setting it begins a new recording; 0 is ignored.</summary>
    public virtual int BufferFrameCount
    {
        get => replayBuffer?.Capacity ?? 0;
        set
        {
            if (value == 0) return;
            replayBuffer = new(value);
            ResetRecording();
        }
    }

    public float PlaybackTime
    {
        get => RecordMode == Mode.Play ? playbackTime : 0;
        set
        {
            if (RecordMode != Mode.Play) return;
            playbackTime = value;
            if (replayBuffer is not null && Duration > 0) Seek(replayBuffer, MasterPlaybackStartTime + value);
        }
    }

    protected override LateOrder LateOrder => LateOrder.Recorders;

    public virtual void ResetRecording()
    {
        replayBuffer?.Clear();
        AddFrame();
    }

    public virtual void SetRecordMode(Mode mode, float masterPlaybackStartTime, float masterPlaybackEndTime)
    {
        if (mode == RecordMode) return;
        RecordMode = mode;
        if (mode == Mode.Record) StartRecording();
        if (mode != Mode.Play) return;
        MasterPlaybackStartTime = masterPlaybackStartTime;
        MasterPlaybackEndTime = masterPlaybackEndTime;
        StartPlaying();
    }

    /// <summary>Slow motion or a pause would fill the ring with one moment.</summary>
    protected override void LateStep()
    {
        if (RecordMode == Mode.Record && RecordingClock.Now - ReplayBufferLastFrameTime > ClosestFrames) AddFrame();
    }

    protected virtual void StartRecording() => ResetRecording();
    protected virtual void StartPlaying() => PlaybackTime = 0;
    protected virtual void AddFrame() => replayBuffer?.Add(Capture());
    protected abstract TFrame Capture();

    /// <summary>Shows the moment this share of the way from one frame, which has that index in the ring, to the next.</summary>
    protected abstract void Show(in TFrame from, in TFrame to, float share, int index);

    /// <summary>A recording may have begun later than the master's, as when a player came on; all show the same moment.</summary>
    void Seek(CyclicalArray<TFrame> frames, float target)
    {
        // Frames are nearly evenly spaced, so the guess is seldom more than a few steps off.
        int last = frames.Count - 1;
        int index = (int)(Maths.Clamp01((target - frames.First.Time) / Duration) * last);
        while (index > 0 && target < frames[index].Time) index--;
        while (index < last && frames[index + 1].Time < target) index++;

        var from = frames[index];
        var to = frames[Math.Min(index + 1, last)];
        Show(from, to, Maths.InverseLerp(from.Time, to.Time, target), index);
    }
}

namespace ZazovaZido;

/// <summary>Switches all recorders of a match together and drives their playback. While disabled it changes nothing.</summary>
public sealed class RecorderManager : Component, IRecorder
{
    public readonly List<IRecorder> Recorders = [];

    /// <summary>What must rest while a recording is played.</summary>
    public readonly List<Component> AdditionalBehaviours = [];

    /// <summary>
    /// The object whose recorder runs all the time; its recording is the one that all others keep in step with.
    /// </summary>
    public string PermanentRecorderName = "";

    public bool Active => Enabled;
    public string GameObjectName => Owner.Name;
    public Mode RecordMode => PermanentRecorder?.RecordMode ?? Mode.Record;
    public float Duration => PermanentRecorder?.Duration ?? 0;
    public float MasterPlaybackStartTime => (PermanentRecorder as TransformRecorder)?.ReplayBufferFirstFrameTime ?? 0;
    public float MasterPlaybackEndTime => (PermanentRecorder as TransformRecorder)?.ReplayBufferLastFrameTime ?? 0;

    public int BufferFrameCount
    {
        set
        {
            if (!Active) return;
            foreach (var recorder in Recorders) recorder.BufferFrameCount = value;
        }
    }

    public float PlaybackTime
    {
        get => PermanentRecorder?.PlaybackTime ?? 0;
        set
        {
            if (!Active) return;
            foreach (var recorder in Recorders)
                if (recorder is { Active: true, RecordMode: Mode.Play }) recorder.PlaybackTime = value;
        }
    }

    Match? Match => field ??= Owner.Get<Match>();

    IRecorder? PermanentRecorder
    {
        get
        {
            if (Find(PermanentRecorderName) is { } permanent) return permanent;
            Log.Error(Recorders.Count == 0
                ? "Couldn't find an active recorder!"
                : $"Couldn't find the permanent recorder with GameObject name !{PermanentRecorderName}");
            return Recorders.FirstOrDefault();
        }
    }

    /// <summary>Not for players, who may bear the same name in both teams: each knows his own.</summary>
    public IRecorder? GetRecorder(string gameObjectName)
    {
        var recorder = Find(gameObjectName);
        if (recorder is null) Log.Error($"Couldn't find recorder named {gameObjectName}");
        return recorder;
    }

    public void SetRecordMode(Mode mode, float masterPlaybackStartTime, float masterPlaybackEndTime)
    {
        if (!Active) return;
        foreach (var recorder in Recorders) recorder.SetRecordMode(mode, masterPlaybackStartTime, masterPlaybackEndTime);
        foreach (var behaviour in AdditionalBehaviours) behaviour.Enabled = mode != Mode.Play;
    }

    public void ResetRecording()
    {
        if (!Active) return;
        PlaybackTime = Duration;
        foreach (var recorder in Recorders) recorder.ResetRecording();
    }

    protected override void Step()
    {
        if (Match?.SpecialAbilityManager.SomebodyWindsUp == true) RecordingClock.Rest();
    }

    IRecorder? Find(string gameObjectName)
    {
        foreach (var recorder in Recorders)
            if (recorder.GameObjectName == gameObjectName) return recorder;
        return null;
    }
}

namespace ZazovaZido;

/// <summary>Keeps the last seconds of one thing, and shows any moment of them again.</summary>
public interface IRecorder
{
    Mode RecordMode { get; }
    int BufferFrameCount { set; }

    /// <summary>Seconds from the oldest frame to the newest.</summary>
    float Duration { get; }

    /// <summary>Seconds from the oldest frame.</summary>
    float PlaybackTime { get; set; }

    /// <summary>Whether the manager is to drive its playback.</summary>
    bool Active { get; }
    string GameObjectName { get; }

    /// <summary>Forgets all but the present moment.</summary>
    void ResetRecording();

    /// <summary>The two game times, which count for playing only, span the recording that all others keep in step with.</summary>
    void SetRecordMode(Mode mode, float masterPlaybackStartTime, float masterPlaybackEndTime);
}

/// <summary>What a replay recorder is doing.</summary>
public enum Mode { Record, Stop, Play }

/// <summary>The state of one thing at one moment of a recording.</summary>
public interface IReplayFrame
{
    /// <summary>Game time.</summary>
    float Time { get; }
}

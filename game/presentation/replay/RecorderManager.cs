namespace ZazovaZido;

/// <summary>Passes the match's wishes on to all its recorders.</summary>
public sealed class RecorderManager : Component
{
    public readonly List<IRecorder> Recorders = [];

    /// <summary>What must rest while a recording is played.</summary>
    public readonly List<Component> AdditionalBehaviours = [];

    public int BufferFrameCount { get; set; }

    public void SetRecordMode(Mode mode, float playbackStart, float playbackEnd)
    {
        if (Enabled) Recorders.ForEach(recorder => recorder.SetRecordMode(mode, playbackStart, playbackEnd));
    }

    public void ResetRecording()
    {
        if (Enabled) Recorders.ForEach(recorder => recorder.ResetRecording());
    }
}

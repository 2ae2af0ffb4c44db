namespace ZazovaZido;

/// <summary>Keeps the last seconds of one thing for replays.</summary>
public interface IRecorder
{
    void SetRecordMode(Mode mode, float playbackStart, float playbackEnd);
    void ResetRecording();
}

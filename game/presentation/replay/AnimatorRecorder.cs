namespace ZazovaZido;

/// <summary>The recorder of a player's poses; it keeps nothing until there are replays.</summary>
public sealed class AnimatorRecorder : Component, IRecorder
{
    public void SetRecordMode(Mode mode, float playbackStart, float playbackEnd) { }
    public void ResetRecording() { }
}

namespace Blueline.Engine;

/// <summary>A cut-scene: tracks of clips, which get their turns in this order, and the times that a skip jumps to.</summary>
public sealed class Timeline(float duration, params TimelineClip[][] tracks)
{
    public float Duration => duration;
    public TimelineClip[] Clips { get; } = [.. tracks.SelectMany(track => track)];

    /// <summary>Earliest first.</summary>
    public float[] SkipPoints { get; init; } = [];
}

namespace Blueline.Engine;

/// <summary>A named row of clips that all act on one object.</summary>
public abstract class TimelineTrack(string name, Type? targetType, IEnumerable<TimelineClip> clips)
{
    public string Name => name;
    public Type? TargetType => targetType;
    public IReadOnlyList<TimelineClip> Clips { get; } = [.. clips];

    /// <summary>Makes what has the last word in each of the track's frames.</summary>
    public abstract TrackMixer CreateTrackMixer();
}

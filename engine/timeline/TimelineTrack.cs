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

/// <summary>Sees all clips of a track with their weights, once a frame, after each has had its turn.</summary>
public abstract class TrackMixer
{
    public virtual void ProcessFrame(ReadOnlySpan<MixerInput> inputs, object? bound) { }
}

/// <summary>One clip as its track's mixer sees it; outside its stretch a clip weighs 0.</summary>
public readonly record struct MixerInput(ClipBehaviour Behaviour, float Weight);

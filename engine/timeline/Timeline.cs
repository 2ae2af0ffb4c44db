namespace Blueline.Engine;

/// <summary>A cut-scene as it was written: named tracks, which know nothing yet of the objects that they will move.</summary>
public sealed class Timeline(params IEnumerable<TimelineTrack> tracks)
{
    /// <summary>One for each track, in the order in which the tracks get their turns.</summary>
    public IReadOnlyList<TimelineOutput> Outputs { get; } =
        [.. tracks.Select(track => new TimelineOutput(track.Name, track, track.TargetType))];

    /// <summary>Seconds until the last clip ends.</summary>
    public float Duration => Outputs.SelectMany(output => output.SourceTrack.Clips).Max(clip => (float?)clip.End) ?? 0;
}

/// <summary>What a timeline offers for binding: a track, its name, and the type of object that it moves, if any.</summary>
public sealed record TimelineOutput(string StreamName, TimelineTrack SourceTrack, Type? TargetType);

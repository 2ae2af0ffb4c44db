namespace Blueline.Engine;

/// <summary>What a timeline offers for binding: a track, its name, and the type of object that it moves, if any.</summary>
public sealed record TimelineOutput(string StreamName, TimelineTrack SourceTrack, Type? TargetType);

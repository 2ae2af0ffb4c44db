namespace Blueline.Engine;

/// <summary>A decoded clip, in mono.</summary>
public sealed record Recording(short[] Samples, int SampleRate);

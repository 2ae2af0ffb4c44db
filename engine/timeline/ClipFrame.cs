namespace Blueline.Engine;

/// <summary>Where a clip stands in this frame: seconds since its start, its length, and its weight from 0 to 1.</summary>
public readonly record struct ClipFrame(float Time, float Duration, float Weight);

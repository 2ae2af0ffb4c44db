namespace Blueline.Engine;

/// <summary>Two colours for a picture: its green becomes A, its red B, the rest white, and its blue is the shading.</summary>
public readonly record struct Recolouring(Color A, Color B);

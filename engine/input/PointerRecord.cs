namespace Blueline.Engine;

/// <summary>One change of a finger (the mouse is finger 0), in pixels from the bottom left.</summary>
public readonly record struct PointerRecord(long Milliseconds, int Finger, PointerPhase Phase, Vector2 Position);

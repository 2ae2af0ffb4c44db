namespace Blueline.Engine;

/// <summary>Where a finger or the mouse is, and where it went down, in screen pixels.</summary>
public readonly record struct PointerEvent(int Finger, Vector2 Position, Vector2 PressPosition);

namespace Blueline.Engine;

/// <summary>
/// A corner in screen pixels. For letters, the edge holds the distance value of their border and its steepness.
/// </summary>
public readonly record struct UiVertex(Vector2 Position, Vector2 Uv, Color Color, Vector2 Edge);

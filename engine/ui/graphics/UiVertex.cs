namespace Blueline.Engine;

/// <summary>A corner of a triangle. For letters, the edge holds the distance value of their border and its steepness.</summary>
public record struct UiVertex(Vector2 Position, Vector2 Uv, Color Color, Vector2 Edge = default);

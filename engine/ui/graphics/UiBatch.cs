namespace Blueline.Engine;

/// <summary>A run of vertices with one look, cut off at a rectangle of the screen if it has one.</summary>
public record struct UiBatch(UiLook Look, Rect? Clip, int First, int Count);

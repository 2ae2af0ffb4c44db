namespace Blueline.Engine;

/// <summary>How large a unit of a canvas is: a pixel, or so large that the reference size just fits the screen.</summary>
public enum ScaleMode { ConstantPixelSize, ScaleWithScreenSize }

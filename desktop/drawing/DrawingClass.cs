namespace Blueline.Desktop;

/// <summary>How much a picture may cost: Low is for a software renderer, High for a graphics card.</summary>
public enum DrawingClass { Low, High }

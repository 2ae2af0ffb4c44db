namespace Blueline.Engine;

/// <summary>
/// Cuts off all at and below its object at the edges of its box, for the eye and for the pointer. The cut is upright.
/// </summary>
public sealed class Mask : Component;

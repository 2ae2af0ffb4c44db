namespace Blueline.Engine;

/// <summary>From where an image fills: its left, right or bottom edge, or clockwise from twelve o'clock.</summary>
public enum FillMethod { FromLeft, FromRight, FromBottom, Radial }

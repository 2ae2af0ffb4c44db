namespace Blueline.Engine;

/// <summary>How a value goes on its way: gently at both ends, evenly, gathering speed, losing it, or a little too far.</summary>
public enum Ease { Smooth, Linear, In, Out, Overshoot }

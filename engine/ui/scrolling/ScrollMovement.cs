namespace Blueline.Engine;

/// <summary>What the content of a scroll view does at its ends: goes on, stretches and springs back, or stops.</summary>
public enum ScrollMovement { Unrestricted, Elastic, Clamped }

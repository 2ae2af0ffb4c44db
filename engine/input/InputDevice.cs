namespace Blueline.Engine;

/// <summary>What the player plays with.</summary>
public enum InputDevice { Keyboard, Mouse, Pad }

namespace Blueline.Engine;

/// <summary>What a finger or the mouse button did.</summary>
public enum PointerPhase { Invalid, Cancel, Down, Move, Stationary, Up }

namespace Blueline.Engine;

/// <summary>
/// The clock that drives a state machine: game time, the physics steps, or real time (which goes on in a pause).
/// </summary>
public enum AnimatorUpdateMode { Normal, Physics, Unscaled }

namespace Blueline.Engine;

/// <summary>
/// What a state machine is for. In a frame all that decide come first, then all that pose a character, then the rest.
/// </summary>
public enum MachineRole { Behaviour, Model, Prop }

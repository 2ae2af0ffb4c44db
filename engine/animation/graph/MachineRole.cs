namespace Blueline.Engine;

/// <summary>
/// What a state machine is for. In a frame all that decide come first, then all that pose a character, then the rest.
/// One of the interface plays tweens in place of clips for bones, and begins anew whenever it is enabled.
/// </summary>
public enum MachineRole { Behaviour, Model, Prop, Interface }

namespace Blueline.Engine;

/// <summary>The faders of the mix; each source goes through one.</summary>
public enum AudioGroup { Effects, Ambience, Music, Interface }

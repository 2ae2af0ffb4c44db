namespace Blueline.Engine;

/// <summary>Which textures are kept sharp at a glancing angle.</summary>
public enum Anisotropy { Off, WhereAsked, Everywhere }

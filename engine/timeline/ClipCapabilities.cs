namespace Blueline.Engine;

/// <summary>What an author may do with a clip besides placing it.</summary>
[Flags]
public enum ClipCapabilities
{
    None = 0,

    /// <summary>It may be drawn out to any length.</summary>
    Looping = 1,

    /// <summary>Its weight follows its eases and its overlaps with its neighbours; any other clip weighs 1 or 0.</summary>
    Blending = 2,
}

namespace Blueline.Engine;

/// <summary>One playing of a clip. The window follows these; without a window they simply run out.</summary>
public sealed class Voice
{
    public AudioClip Clip { get; internal set; } = null!;

    /// <summary>Different for every playing, since voices are used again.</summary>
    public long Id { get; internal set; }

    /// <summary>Seconds into the clip; negative while it waits for its start.</summary>
    public float Time { get; internal set; }

    /// <summary>Where in the clip it began.</summary>
    public float StartTime { get; internal set; }

    /// <summary>A factor on the source's volume.</summary>
    public float Volume { get; internal set; }

    /// <summary>A factor on the source's pitch.</summary>
    public float Pitch { get; internal set; }
    public bool IsOneShot { get; internal set; }
}

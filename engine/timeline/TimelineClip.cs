namespace Blueline.Engine;

/// <summary>A stretch of a track, and the recipe for what goes on during it.</summary>
public abstract class TimelineClip
{
    /// <summary>Seconds into the timeline.</summary>
    public float Start, End;

    /// <summary>Seconds in which the weight of a clip that can blend rises from 0 and falls to 0.</summary>
    public float EaseIn, EaseOut;

    public float Duration => End - Start;
    public virtual ClipCapabilities Capabilities => ClipCapabilities.None;

    /// <summary>Makes the clip's behaviour for one graph; references are looked up in the player that owns the graph.</summary>
    public abstract ClipBehaviour CreatePlayable(TimelinePlayer owner);
}

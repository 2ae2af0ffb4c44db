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

/// <summary>A clip whose behaviour is a copy of its template, so that playing never changes what was written.</summary>
public abstract class TemplateClip<TBehaviour> : TimelineClip where TBehaviour : ClipBehaviour, new()
{
    public TBehaviour Template = new();

    public override ClipBehaviour CreatePlayable(TimelinePlayer owner) => ClipBehaviour.Copy(Template);
}

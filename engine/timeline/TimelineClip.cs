namespace Blueline.Engine;

/// <summary>Something that goes on for a stretch of a cut-scene.</summary>
public abstract class TimelineClip(float start, float end)
{
    public float Start => start;
    public float End => end;

    internal bool Running { get; set; }

    protected internal virtual void Play() { }

    /// <summary>In every frame of the clip, with the seconds since its start.</summary>
    protected internal virtual void Process(float time) { }

    /// <summary>When the clip ends, and when the cut-scene pauses, stops or jumps out of it.</summary>
    protected internal virtual void Pause() { }
}

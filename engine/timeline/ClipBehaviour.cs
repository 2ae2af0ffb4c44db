namespace Blueline.Engine;

/// <summary>What a clip does while it is played. Each graph has its own.</summary>
public abstract class ClipBehaviour
{
    public static T Copy<T>(T template) where T : ClipBehaviour => (T)template.MemberwiseClone();

    /// <summary>Before the clip's first frame, and again when a paused timeline goes on within it.</summary>
    public virtual void OnPlay() { }

    /// <summary>In every frame of the clip, before any clip of its track is processed.</summary>
    public virtual void PrepareFrame(in ClipFrame frame) { }

    /// <summary>In every frame of the clip, with the object that its track is bound to.</summary>
    public virtual void ProcessFrame(in ClipFrame frame, object? bound) { }

    /// <summary>When the clip ends, and when the timeline pauses, stops or jumps out of it.</summary>
    public virtual void OnPause() { }
}

/// <summary>Where a clip stands in this frame: seconds since its start, its length, and its weight from 0 to 1.</summary>
public readonly record struct ClipFrame(float Time, float Duration, float Weight);

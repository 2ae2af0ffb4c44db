namespace ZazovaZido;

/// <summary>One film of a stadium. This one is empty: it is over as soon as it is played.</summary>
public class TimelineControlBase : Component
{
    public Match Match = null!;

    public bool Playing { get; set; }
    public virtual float Duration => 0;

    public virtual void Setup(Match match) => Match = match;
    public virtual void Play() { }
    public virtual void Stop() => Playing = false;

    /// <summary>Jumps to the next section; false when there is none.</summary>
    public virtual bool SkipNext() => false;
}

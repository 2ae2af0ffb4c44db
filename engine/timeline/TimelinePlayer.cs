namespace Blueline.Engine;

/// <summary>Plays a cut-scene on game time and says when it has stopped, by itself or by request.</summary>
public sealed class TimelinePlayer : Component
{
    /// <summary>Seconds into the cut-scene; setting it skips.</summary>
    public float Position;

    public readonly Event OnStopped = new();

    Timeline timeline = new(0);
    bool underWay;

    public bool Playing { get; private set; }

    /// <summary>The first frame is there at once.</summary>
    public void Play(Timeline cutScene)
    {
        PauseClips();
        timeline = cutScene;
        Position = 0;
        underWay = true;
        Playing = true;
        Evaluate();
    }

    public void Pause()
    {
        Playing = false;
        PauseClips();
    }

    public void Resume() => Playing = underWay;

    public void Stop()
    {
        if (!underWay) return;
        underWay = false;
        Pause();
        OnStopped.Raise();
    }

    /// <summary>False when no skip point lies ahead.</summary>
    public bool SkipNext()
    {
        if (!underWay) return false;
        foreach (float point in timeline.SkipPoints)
        {
            if (point <= Position) continue;
            Position = point;
            return true;
        }
        return false;
    }

    internal static void AdvanceAll()
    {
        // Backwards, because a listener may switch its player off.
        var players = World.Running<TimelinePlayer>();
        for (int i = players.Count - 1; i >= 0; i--)
            if (i < players.Count && players[i].Playing && Time.Delta > 0)
                players[i].Call(static c => ((TimelinePlayer)c).Advance());
    }

    void Advance()
    {
        Position = MathF.Min(Position + Time.Delta, timeline.Duration);
        if (Position >= timeline.Duration) Stop();
        else Evaluate();
    }

    void Evaluate()
    {
        foreach (var clip in timeline.Clips)
            if (!Covers(clip)) Leave(clip);
        foreach (var clip in timeline.Clips)
        {
            if (!Covers(clip)) continue;
            if (!clip.Running) clip.Play();
            clip.Running = true;
            clip.Process(Position - clip.Start);
        }
    }

    bool Covers(TimelineClip clip) => Position >= clip.Start && Position < clip.End;

    void PauseClips() => Array.ForEach(timeline.Clips, Leave);

    static void Leave(TimelineClip clip)
    {
        if (!clip.Running) return;
        clip.Running = false;
        clip.Pause();
    }
}

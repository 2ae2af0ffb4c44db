namespace Blueline.Engine;

/// <summary>
/// Plays a timeline on game time, with its tracks bound to objects. Tracks take their turns in the timeline's order,
/// so a camera track that stands last sees the actors where this frame has put them.
/// </summary>
public sealed class TimelinePlayer : Component
{
    /// <summary>Where <see cref="Play"/> begins when the timeline is not under way.</summary>
    public float InitialTime;

    /// <summary>Raised by <see cref="Stop"/> and at the timeline's own end.</summary>
    public readonly Event OnStopped = new();

    readonly Dictionary<TimelineTrack, object?> bindings = [];
    readonly Dictionary<string, object?> references = [];
    TrackPlayback[]? graph;
    bool underWay;

    /// <summary>Exchanging it stops the player.</summary>
    public Timeline Asset
    {
        get;
        set
        {
            Stop();
            graph = null;
            field = value;
            Duration = value.Duration;
        }
    } = new();

    public float Duration { get; private set; }

    /// <summary>Seconds into the timeline. After a jump the clips follow in the next frame.</summary>
    public float Position { get; set; }

    public bool Playing { get; private set; }

    /// <summary>Counts from the next frame, also while playing.</summary>
    public void SetBinding(TimelineTrack track, object? target) => bindings[track] = target;

    public object? GetBinding(TimelineTrack track) => bindings.GetValueOrDefault(track);

    /// <summary>Counts from the next graph that is built.</summary>
    public void SetReferenceValue(string exposedName, object? value) => references[exposedName] = value;

    public object? GetReferenceValue(string? exposedName) =>
        exposedName is null ? null : references.GetValueOrDefault(exposedName);

    /// <summary>Makes every clip's behaviour anew from its template.</summary>
    public void RebuildGraph()
    {
        PauseClips();
        graph = [.. Asset.Outputs.Select(output => new TrackPlayback(output.SourceTrack, this))];
    }

    /// <summary>Begins, or goes on from a pause. The first frame is there at once.</summary>
    public void Play()
    {
        if (graph is null) RebuildGraph();
        if (!underWay) Position = InitialTime;
        underWay = true;
        Playing = true;
        Evaluate();
    }

    public void Pause()
    {
        Playing = false;
        PauseClips();
    }

    /// <summary>Does nothing to a timeline that has stopped.</summary>
    public void Resume() => Playing = underWay;

    public void Stop()
    {
        if (!underWay) return;
        underWay = false;
        Pause();
        graph = null;
        OnStopped.Raise();
    }

    internal static void AdvanceAll()
    {
        // Backwards, because a listener may switch its player off.
        var players = World.Running<TimelinePlayer>();
        for (int i = players.Count - 1; i >= 0; i--)
            if (i < players.Count && players[i].Playing && Time.Delta > 0)
                players[i].Call(static player => ((TimelinePlayer)player).Advance());
    }

    void Advance()
    {
        Position = MathF.Min(Position + Time.Delta, Duration);
        if (Position >= Duration) Stop();
        else Evaluate();
    }

    // What ends goes first, so that a panel which follows itself is hidden and then shown, not the other way round.
    void Evaluate()
    {
        var tracks = graph ?? [];
        foreach (var track in tracks) track.PauseClipsThatMiss(Position);
        foreach (var track in tracks)
            if (Playing) track.Evaluate(Position);
    }

    void PauseClips()
    {
        foreach (var track in graph ?? []) track.PauseAll();
    }
}

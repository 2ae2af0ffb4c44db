namespace Blueline.Engine;

/// <summary>The clock of a cut-scene: it runs on game time and says when it has stopped, by itself or by request.</summary>
public sealed class TimelinePlayer : Component
{
    public float Duration;
    public float InitialTime;

    /// <summary>Seconds into the cut-scene; setting it skips.</summary>
    public float Position;

    public readonly Event OnStopped = new();

    bool underWay;

    public bool Playing { get; private set; }

    public void Play() => (Position, underWay, Playing) = (InitialTime, true, true);
    public void Pause() => Playing = false;
    public void Resume() => Playing = underWay;

    public void Stop()
    {
        if (!underWay) return;
        (underWay, Playing) = (false, false);
        OnStopped.Raise();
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
        Position = MathF.Min(Position + Time.Delta, Duration);
        if (Position >= Duration) Stop();
    }
}

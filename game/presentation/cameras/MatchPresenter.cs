namespace ZazovaZido;

/// <summary>The director of what is seen of a match; it holds the screen wipe and the events that films raise for the HUD.</summary>
public sealed class MatchPresenter : Component
{
    public enum FollowType { Medium, Low, High }

    public const float kSlowMotionSpeedScale = 0.33f;
    const string SlowMotionScale = "SlowMotionTimescale";

    public required GameCameraMixer Mixer;
    public required TransitionCanvas TransitionCanvas;
    public FollowType CameraFollowType;

    readonly Dictionary<string, Event<Match>> showEvents = [], hideEvents = [];
    bool slowMotionActive;

    public Match Match { get; private set; } = null!;

    public Event<Match> GetShowEvent(string eventName) => Registered(showEvents, eventName);
    public Event<Match> GetHideEvent(string eventName) => Registered(hideEvents, eventName);

    public void SetFollowCamera(FollowType type) => CameraFollowType = type;

    public void SetSlowMotionActive(bool active, float timeScale = kSlowMotionSpeedScale)
    {
        if (active == slowMotionActive) return;
        slowMotionActive = active;
        if (active) TimescaleStack.SetTimescale(SlowMotionScale, timeScale);
        else TimescaleStack.UnsetTimescale(SlowMotionScale);
    }

    protected override void Created() => Match = Owner.Above<Match>()!;
    protected override void Destroyed() => SetSlowMotionActive(false);

    static Event<Match> Registered(Dictionary<string, Event<Match>> events, string name) =>
        events.TryGetValue(name, out var known) ? known : events[name] = new();
}

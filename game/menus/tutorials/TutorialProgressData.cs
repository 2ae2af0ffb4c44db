namespace ZazovaZido;

/// <summary>The tutorial events that have happened, each once.</summary>
public sealed class TutorialProgressData
{
    readonly List<string> events = [];

    public bool HasEventFired(string name) => events.Contains(name);

    /// <summary>Says whether it is new.</summary>
    public bool AddEvent(string name)
    {
        if (HasEventFired(name)) return false;
        events.Add(name);
        return true;
    }
}

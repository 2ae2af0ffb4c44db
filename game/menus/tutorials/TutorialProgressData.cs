namespace ZazovaZido;

/// <summary>The tutorial events that have happened, each once. Whoever changes them saves the record that holds them.</summary>
[Serializable]
public sealed class TutorialProgressData
{
    public List<string> EventLog = [];

    public bool HasEventFired(string name) => EventLog.Contains(name);

    /// <summary>Says whether it is new.</summary>
    public bool AddEvent(string name)
    {
        if (HasEventFired(name)) return false;
        EventLog.Add(name);
        return true;
    }

    /// <summary>Says whether it had happened.</summary>
    public bool RemoveEvent(string name) => EventLog.Remove(name);
}

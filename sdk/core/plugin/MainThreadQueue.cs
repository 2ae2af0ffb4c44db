namespace Nimbar;

/// <summary>Actions from any thread, waiting for the main thread's next pump.</summary>
sealed class MainThreadQueue
{
    readonly Lock gate = new();
    readonly List<Action?> waiting = [];

    public void Add(Action? action)
    {
        lock (gate) waiting.Add(action);
    }

    /// <summary>All that waits now; what comes while it runs waits for the next time.</summary>
    public Action?[] Take()
    {
        lock (gate)
        {
            Action?[] taken = waiting.ToArray();
            waiting.Clear();
            return taken;
        }
    }
}

namespace Blueline.Engine;

/// <summary>
/// Listeners in order of adding. A raise goes over the list as it was, and skips those who have been removed since.
/// </summary>
public abstract class EventBase
{
    private protected sealed class Listener(object owner, Delegate call)
    {
        public readonly object Owner = owner;
        public readonly Delegate Call = call;
        public bool Removed;
    }

    private protected Listener[] listeners = [];

    public int Count => listeners.Length;

    /// <summary>Removes everything that <paramref name="owner"/> added, or only one of its methods.</summary>
    public void Remove(object owner, Delegate? call = null)
    {
        foreach (var listener in listeners)
            if (listener.Owner == owner && (call is null || listener.Call.Equals(call))) listener.Removed = true;
        listeners = Array.FindAll(listeners, listener => !listener.Removed);
    }

    public void RemoveAll()
    {
        foreach (var listener in listeners) listener.Removed = true;
        listeners = [];
    }

    private protected void Append(object owner, Delegate call) => listeners = [.. listeners, new(owner, call)];
}

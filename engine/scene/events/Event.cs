/*
 * Puts typed Add and Raise, for none to four arguments, over the untyped list in EventBase. Add
 * lets in only the delegate type that Raise casts back to, so the two must change together. Adding
 * and removing replace the array rather than alter it, so a listener may do either during a raise;
 * one added then waits for the next raise.
 */
namespace Blueline.Engine;

/// <summary>An event with no arguments.</summary>
public sealed class Event : EventBase
{
    public void Add(object owner, Action call) => Append(owner, call);

    public void Raise()
    {
        // Nothing is caught here: an exception in one listener leaves the later ones uncalled and
        // goes on to whoever raised the event.
        foreach (var listener in listeners)
            if (!listener.Removed) ((Action)listener.Call)();
    }
}

/// <summary>An event with one argument.</summary>
public class Event<T> : EventBase
{
    public void Add(object owner, Action<T> call) => Append(owner, call);

    public void Raise(T value)
    {
        foreach (var listener in listeners)
            if (!listener.Removed) ((Action<T>)listener.Call)(value);
    }
}

/// <summary>An event with two arguments.</summary>
public class Event<TA, TB> : EventBase
{
    public void Add(object owner, Action<TA, TB> call) => Append(owner, call);

    public void Raise(TA a, TB b)
    {
        foreach (var listener in listeners)
            if (!listener.Removed) ((Action<TA, TB>)listener.Call)(a, b);
    }
}

/// <summary>An event with three arguments.</summary>
public sealed class Event<TA, TB, TC> : EventBase
{
    public void Add(object owner, Action<TA, TB, TC> call) => Append(owner, call);

    public void Raise(TA a, TB b, TC c)
    {
        foreach (var listener in listeners)
            if (!listener.Removed) ((Action<TA, TB, TC>)listener.Call)(a, b, c);
    }
}

/// <summary>An event with four arguments.</summary>
public sealed class Event<TA, TB, TC, TD> : EventBase
{
    public void Add(object owner, Action<TA, TB, TC, TD> call) => Append(owner, call);

    public void Raise(TA a, TB b, TC c, TD d)
    {
        foreach (var listener in listeners)
            if (!listener.Removed) ((Action<TA, TB, TC, TD>)listener.Call)(a, b, c, d);
    }
}

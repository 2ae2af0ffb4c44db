using System.Runtime.CompilerServices;

namespace Blueline.Platform;

/// <summary>
/// The numbers by which the game knows the platform's objects. An object keeps its number, and no number is used twice.
/// A handle lives while the platform itself holds the object, or the game has retained it, and two pumps after it was lent.
/// </summary>
public sealed class HandleTable
{
    const int FirstSweep = 256;

    sealed class Entry(object thing)
    {
        public readonly nint Handle = (nint)Interlocked.Increment(ref lastHandle);
        public readonly WeakReference<object> Thing = new(thing);
        public object? Retained;
        public int References;

        public object? Target => Thing.TryGetTarget(out object? target) ? target : null;
    }

    // Counted for the whole process, so that a late release from an earlier run meets nothing.
    static long lastHandle;

    // Releases arrive on the finaliser's thread.
    readonly Lock gate = new();
    readonly Dictionary<nint, Entry> byHandle = [];
    readonly ConditionalWeakTable<object, Entry> byObject = [];
    readonly Loans loans = new();
    int nextSweep = FirstSweep;

    /// <summary>How many handles still lead to an object; exact after a garbage collection.</summary>
    public int Live
    {
        get
        {
            lock (gate) return byHandle.Values.Count(entry => entry.Target is not null);
        }
    }

    internal T? Find<T>(nint handle) where T : class
    {
        lock (gate) return byHandle.GetValueOrDefault(handle)?.Target as T;
    }

    internal nint Lend(object? thing)
    {
        if (thing is null) return 0;
        lock (gate)
        {
            loans.Add(thing);
            return EntryOf(thing).Handle;
        }
    }

    internal nint[] LendAll(IEnumerable<object> things) => [.. things.Select(Lend)];

    /// <summary>The handle with one reference, which the game gives back.</summary>
    internal nint HandOver(object? thing)
    {
        if (thing is null) return 0;
        lock (gate)
        {
            var entry = EntryOf(thing);
            entry.Retained = thing;
            entry.References++;
            return entry.Handle;
        }
    }

    [Export("nbObject_retain")]
    internal nint Retain(nint handle) => HandOver(Find<object>(handle));

    [Export("nbObject_release")]
    internal nint Release(nint handle)
    {
        lock (gate)
        {
            if (byHandle.GetValueOrDefault(handle) is not { References: > 0 } entry) return 0;
            entry.References--;
            if (entry.References == 0) entry.Retained = null;
            return handle;
        }
    }

    /// <summary>Takes back the game's reference to something that it has handed in for good.</summary>
    internal void Consume(object thing)
    {
        if (byObject.TryGetValue(thing, out var entry)) Release(entry.Handle);
    }

    [Export("nbObject_getClassType")]
    internal static int ClassTypeOf(object thing) => (thing as IClassTyped)?.ClassType ?? 0;

    internal void NextPump()
    {
        lock (gate) loans.NextPump();
    }

    Entry EntryOf(object thing)
    {
        if (byObject.TryGetValue(thing, out var known)) return known;
        if (byHandle.Count >= nextSweep) Sweep();
        var entry = new Entry(thing);
        byObject.Add(thing, entry);
        byHandle.Add(entry.Handle, entry);
        return entry;
    }

    void Sweep()
    {
        foreach (var (handle, entry) in byHandle)
            if (entry.Target is null) byHandle.Remove(handle);
        nextSweep = Math.Max(FirstSweep, 2 * byHandle.Count);
    }
}

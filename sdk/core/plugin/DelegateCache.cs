/*
 * Keeps a separate table for each delegate type in the current plugin session, so an ID is found
 * only under the type it was stored with. The lock on the table guards adding and lookup.
 */
namespace Nimbar.Helpers;

/// <summary>The handlers of one type by their IDs. The main thread adds them, any thread looks them up.</summary>
public static class DelegateCache<T> where T : Delegate
{
    readonly record struct DelegatePair(T? DelegateObject, bool OneShot);

    sealed class Table() : Dictionary<int, DelegatePair>(new IntEqualityComparer());

    static Table Delegates => PluginSession.Current.DelegateCache<Table>();

    public static int CacheDelegate(T? delegateObject, bool oneShot)
    {
        int id = DelegateIDHelper.GenerateID();
        var delegates = Delegates;
        lock (delegates) delegates[id] = new(delegateObject, oneShot);
        return id;
    }

    /// <summary>
    /// Lookup and removal share one lock, so two threads cannot both take a one-shot handler. Null
    /// means an unknown ID or a stored null.
    /// </summary>
    public static T? GetCachedDelegate(int id, bool forceRemoveDelegate)
    {
        var delegates = Delegates;
        lock (delegates)
        {
            if (!delegates.TryGetValue(id, out var pair)) return null;
            if (pair.OneShot || forceRemoveDelegate) delegates.Remove(id);
            return pair.DelegateObject;
        }
    }
}

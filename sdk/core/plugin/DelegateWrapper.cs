/*
 * Links native callbacks to managed handlers. CacheDelegate stores a handler and returns its ID; a
 * DelayCallDelegate overload later takes that ID with the arguments, finds the handler and queues
 * it. The overload and its type arguments choose the table, so they must match the stored delegate
 * type exactly: an Action<int> is not found by a call with a long.
 */
using static Nimbar.PluginInterface;

namespace Nimbar.Helpers;

/// <summary>Gives a handler an ID for the library, and queues it for the main thread when that ID is called back.</summary>
public static class DelegateWrapper
{
    public static int CacheDelegate<T>(T? delegateObject, bool oneShot) where T : Delegate =>
        DelegateCache<T>.CacheDelegate(delegateObject, oneShot);

    public static void DelayCallDelegate(int id, bool forceRemoveDelegate)
    {
        // A one-shot handler leaves the table here, on the calling thread, before it runs. A
        // second call with its ID then finds null and is dropped silently.
        var handler = DelegateCache<Action>.GetCachedDelegate(id, forceRemoveDelegate);
        if (handler is not null) QueueRunOnMainThread(handler);
    }

    public static void DelayCallDelegate<TA>(int id, TA a, bool forceRemoveDelegate)
    {
        var handler = DelegateCache<Action<TA>>.GetCachedDelegate(id, forceRemoveDelegate);
        if (handler is not null) QueueRunOnMainThread(handler, a);
    }

    public static void DelayCallDelegate<TA, TB>(int id, TA a, TB b, bool forceRemoveDelegate)
    {
        var handler = DelegateCache<Action<TA, TB>>.GetCachedDelegate(id, forceRemoveDelegate);
        if (handler is not null) QueueRunOnMainThread(handler, a, b);
    }

    public static void DelayCallDelegate<TA, TB, TC>(int id, TA a, TB b, TC c, bool forceRemoveDelegate)
    {
        var handler = DelegateCache<Action<TA, TB, TC>>.GetCachedDelegate(id, forceRemoveDelegate);
        if (handler is not null) QueueRunOnMainThread(handler, a, b, c);
    }

    public static void DelayCallDelegate<TA, TB, TC, TD>(int id, TA a, TB b, TC c, TD d, bool forceRemoveDelegate)
    {
        var handler = DelegateCache<Action<TA, TB, TC, TD>>.GetCachedDelegate(id, forceRemoveDelegate);
        if (handler is not null) QueueRunOnMainThread(handler, a, b, c, d);
    }
}

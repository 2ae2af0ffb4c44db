using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Nimbar;

/// <summary>
/// What the SDK's core keeps for one run of the program. Other threads need it too, so it cannot be one of the world's
/// shared things.
/// </summary>
sealed class PluginSession
{
    static readonly Lock Gate = new();
    static PluginSession latest = new();

    readonly World world = World.Current;
    readonly ConcurrentDictionary<Type, object> delegateCaches = [];

    public readonly Lock SetupLock = new();
    public readonly MainThreadQueue Queue = new();
    public readonly HashSet<string> KnownTexts = [];

    public volatile bool IsSetUp;
    public volatile bool IsDestroyed;
    public bool IsStarting;
    public string? OverridePlatform;
    public float LastCoreUpdate;
    public int NextCallbackID;

    /// <summary>An exception cannot pass through the library: it waits here until the call has returned.</summary>
    public ExceptionDispatchInfo? Fault;

    public static PluginSession Current => latest.world == World.Current ? latest : Renew();

    /// <summary>The session that the library serves, which may be that of a world left behind.</summary>
    public static PluginSession? Served { get; set; }

    public T DelegateCache<T>() where T : new() => (T)delegateCaches.GetOrAdd(typeof(T), static _ => new T());

    static PluginSession Renew()
    {
        lock (Gate)
        {
            if (latest.world != World.Current) latest = new();
            return latest;
        }
    }
}

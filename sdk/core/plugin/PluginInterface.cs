/*
 * Starts the native library on demand, drives it once a frame and shuts it down, keeping its state
 * in the current world's PluginSession. EnsureSetup runs DoSetup under the session's lock, Update
 * then passes each frame to DoUpdate, and Destroy ends a session on quitting, at process exit or
 * when a newer session takes over. BeforeCall sets the library up at need, and AfterCall rethrows
 * what DebugOutput had to hold back in the session's Fault. Other threads reach the main one
 * through QueueRunOnMainThread, whose actions run late in an update.
 */
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using Nimbar.Helpers;
using Nimbar.Native;
using static Nimbar.Native.Helpers.EventManager;
using static Nimbar.Native.PluginInterface;

namespace Nimbar;

/// <summary>Sets the library up at its first use, pumps it in every frame and ends it with the program.</summary>
public static class PluginInterface
{
    const float kCoreRefreshTime = 0.2f;

    // The teardown guard, for a process that ends without its world having quit.
    static PluginInterface() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Destroy(PluginSession.Served);

    /// <summary>
    /// Only DoSetup hands this to the library, so a value set after set-up waits for the next one.
    /// It belongs to the session and is null again in a new world.
    /// </summary>
    public static string? OverridePlatform
    {
        get => PluginSession.Current.OverridePlatform;
        set => PluginSession.Current.OverridePlatform = value;
    }

    /// <summary>A set-up that fails is tried again at the next use.</summary>
    public static void EnsureSetup()
    {
        var session = PluginSession.Current;
        // The lock is re-entrant, so the nested call from ThreadObject.Created reaches the IsSetUp
        // test on the same thread and returns instead of starting again.
        lock (session.SetupLock)
        {
            if (session.IsSetUp) return;
            // Set first: the thread object asks again when it is created.
            session.IsSetUp = true;
            session.IsStarting = true;
            try { DoSetup(session); }
            catch
            {
                session.IsSetUp = false;
                throw;
            }
            finally { session.IsStarting = false; }
        }
    }

    public static void EnsureDestroy() => Destroy(PluginSession.Current);

    public static void Update()
    {
        var session = PluginSession.Current;
        if (session.IsSetUp && !session.IsDestroyed) DoUpdate(session);
    }

    public static void QueueRunOnMainThread(Action? action) => PluginSession.Current.Queue.Add(action);

    public static void QueueRunOnMainThread<T1>(Action<T1>? action, T1 value1) =>
        QueueRunOnMainThread(() => action?.Invoke(value1));

    public static void QueueRunOnMainThread<T1, T2>(Action<T1, T2>? action, T1 value1, T2 value2) =>
        QueueRunOnMainThread(() => action?.Invoke(value1, value2));

    public static void QueueRunOnMainThread<T1, T2, T3>(Action<T1, T2, T3>? action, T1 value1, T2 value2, T3 value3) =>
        QueueRunOnMainThread(() => action?.Invoke(value1, value2, value3));

    public static void QueueRunOnMainThread<T1, T2, T3, T4>(
        Action<T1, T2, T3, T4>? action, T1 value1, T2 value2, T3 value3, T4 value4) =>
        QueueRunOnMainThread(() => action?.Invoke(value1, value2, value3, value4));

    /// <summary>Every service's first call sets the library up, but none wakes it once it has been ended.</summary>
    internal static void BeforeCall()
    {
        // Destroy leaves IsSetUp false and IsDestroyed true, which this pattern rejects; only a
        // direct EnsureSetup revives such a session.
        if (PluginSession.Current is { IsSetUp: false, IsDestroyed: false }) EnsureSetup();
    }

    internal static void AfterCall()
    {
        var session = PluginSession.Current;
        if (session.Fault is not { } fault) return;
        // Cleared before the throw, so that one fault isn't reported again after the next,
        // unrelated call.
        session.Fault = null;
        fault.Throw();
    }

    static unsafe void DoSetup(PluginSession session)
    {
        Destroy(PluginSession.Served);
        ThreadObject.EnsureInstance();

        string? bundleID = OperatingSystem.IsWindows() ? PCPlatformData.Instance?.bundleID : null;
        var debugOutput = (nint)(delegate* unmanaged<int, nint, void>)&DebugOutput;
        string tables = World.Current.ServicesFolder ?? Assets.ContentFolder;
        setupPlugin(AsFolder(tables), AsFolder(World.Current.DataFolder), debugOutput,
            Application.ProductName, Application.Version, bundleID ?? Application.Identifier, session.OverridePlatform);
        // A critical message from setupPlugin is thrown here, so the steps below are skipped and
        // EnsureSetup clears IsSetUp.
        AfterCall();
        NativeDelegateTypes.HandToLibrary();
        session.IsDestroyed = false;
        PluginSession.Served = session;
    }

    static void DoUpdate(PluginSession session)
    {
        // The core gets the true time since its last update, not the constant: 0.15 sends nothing
        // yet, 0.25 sends 0.25 and starts counting anew.
        float elapsed = Time.SinceStart - session.LastCoreUpdate;
        if (elapsed >= kCoreRefreshTime)
        {
            session.LastCoreUpdate = Time.SinceStart;
            eventManager_coreUpdate(elapsed);
        }
        eventManager_beginUpdate();
        AfterCall();

        var actions = session.Queue.Take();
        if (actions.Length == 0) return;
        try
        {
            foreach (var action in actions) Run(action);
        }
        finally { eventManager_endUpdate(); }
    }

    // One faulty listener must not cost the others their finished save or purchase.
    static void Run(Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception fault) when (Log.Survives(fault, "a callback of the services")) { }
    }

    static void Destroy(PluginSession? session)
    {
        if (session is null) return;
        lock (session.SetupLock)
        {
            if (!session.IsSetUp || session.IsDestroyed) return;
            // Set before the call, because NBObject.Release tests it without the lock and must
            // stop releasing objects once the library begins to go.
            session.IsDestroyed = true;
            destroyPlugin();
            session.IsSetUp = false;
        }
    }

    /// <summary>
    /// An exception must not leave a method that native code calls, so the switch runs in a try and
    /// the first fault is stored for AfterCall; later ones are dropped while it waits.
    /// </summary>
    [UnmanagedCallersOnly]
    static void DebugOutput(int errorLevel, nint debugString)
    {
        var session = PluginSession.Current;
        string text = PluginHelpers.MarshalFromUTF8Bytes(debugString) ?? "";
        try
        {
            switch ((ErrorLevel)errorLevel)
            {
                case ErrorLevel.Info: Log.Info(text); break;
                case ErrorLevel.Warning: Log.Warning(text); break;
                // The library cannot start, and without it neither can the game.
                case ErrorLevel.Critical when session.IsStarting: throw new ContentException(text);
                default: Log.Error(text); break;
            }
        }
        catch (Exception fault) { session.Fault ??= ExceptionDispatchInfo.Capture(fault); }
    }

    /// <summary>
    /// Both "data" and "data//" become "data/", while null stays null.
    /// </summary>
    static string? AsFolder(string? path) => path is null ? null : path.TrimEnd('/') + "/";
}

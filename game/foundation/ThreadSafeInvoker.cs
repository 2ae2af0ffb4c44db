namespace TollmarkThreading;

/// <summary>Takes actions from any thread and runs them on the main thread.</summary>
public sealed class ThreadSafeInvoker : Component
{
    // Other threads may not ask the world for anything, so these belong to the process.
    static readonly Lock syncLock = new();
    static readonly Queue<Action> invokeQueue = [];
    static volatile ThreadSafeInvoker? instance;

    volatile Thread? mainThread;

    public static ThreadSafeInvoker? Instance => instance;
    public bool IsMainThread => mainThread == Thread.CurrentThread;

    protected override StepOrder Order => StepOrder.Services;

    /// <summary>Runs once when the program starts.</summary>
    public static void Constructor()
    {
        instance = World.Find<ThreadSafeInvoker>() ?? new SceneObject("[ThreadSafeInvoker]").Add(new ThreadSafeInvoker());
        instance.Owner.KeepAcrossScenes();
    }

    public static void SafeInvoke(Action? action)
    {
        if (action is null) return;
        if (instance is { IsMainThread: true }) TryInvoke(action);
        else lock (syncLock) invokeQueue.Enqueue(action);
    }

    public static void TryInvoke(Action action)
    {
        try { action(); }
        catch (Exception fault)
        {
            Log.Error($"Tried to invoke an action, but it resulted in an exception: {fault.Message}, at {fault.Source}\n{fault}");
        }
    }

    protected override void Started() => mainThread = Thread.CurrentThread;

    protected override void Step()
    {
        if (invokeQueue.Count == 0) return;
        lock (syncLock)
            while (invokeQueue.TryDequeue(out var action)) TryInvoke(action);
    }
}

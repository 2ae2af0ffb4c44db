using Blueline.Platform;

namespace Nimbar.Cloud;

/// <summary>The front of the cloud services, which on a desktop are kept on this computer.</summary>
public static class CloudServices
{
    public enum SyncStatus
    {
        Idle, Startup, Synchronised, IdentityLogin, CloudSaveDataAvailable, InstallClash,
        ClientUpdateRequired, AppPaused, NetworkUnreachable, Reconnecting, ServiceFailed,
    }

    public sealed class CloudEvents
    {
        public readonly Event OnClearCloudCache = new();
    }

    public static CloudEvents Events => World.Shared<CloudEvents>();

    sealed class State
    {
        public LocalCloud? Cloud;
    }

    /// <summary>None until the services are started.</summary>
    internal static LocalCloud? Cloud => World.Shared<State>().Cloud;

    public static SyncStatus SynchroniseStatus => Cloud is null ? SyncStatus.Idle : SyncStatus.Synchronised;
    public static string DisplayUID => Cloud is null ? "" : LocalCloud.User;

    public static void Start()
    {
        var graphics = GraphicsDevice.Current;
        World.Shared<State>().Cloud ??= new(World.Current.DataFolder, () => graphics.Benchmark);
    }

    /// <summary>Progress decides which of two devices' saves is newer; with one computer there is nothing to decide.</summary>
    public static void IncrementCloudSaveMajorProgress() { }
}

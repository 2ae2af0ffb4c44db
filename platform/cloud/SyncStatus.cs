namespace Blueline.Platform.Cloud;

/// <summary>Where the cloud service stands. The numbers cross the boundary.</summary>
public enum SyncStatus
{
    Idle, Startup, Synchronised, IdentityLogin, CloudSaveDataAvailable, InstallClash,
    ClientUpdateRequired, AppPaused, NetworkUnreachable, Reconnecting, ServiceFailed,
}

namespace Blueline.Platform.Cloud;

/// <summary>Keeps the service's status and announces its changes. Left alone, it goes from start-up to synchronised.</summary>
public sealed class Synchroniser(LocalCloud cloud)
{
    const int FailureCode = 503;
    const string FailureText = "The cloud service has failed.";

    SyncStatus? held;

    [Export("cloudServices_getSynchroniseStatus")]
    public SyncStatus Status { get; private set; }

    [Export("cloudServices_getEnabled")]
    public bool IsEnabled => Status != SyncStatus.Idle;

    [Export("cloudServices_getIsStartupInProgress")]
    public bool IsStartingUp => Status == SyncStatus.Startup;

    [Export("cloudServices_getIsSynchronised")]
    public bool IsSynchronised => Status == SyncStatus.Synchronised;

    [Export("cloudServices_getIsGameInUseOnAnotherDevice")]
    public bool IsInUseElsewhere => Status == SyncStatus.InstallClash;

    [Export("cloudServices_getIsClientUpdateRequired")]
    public bool NeedsUpdate => Status == SyncStatus.ClientUpdateRequired;

    [Export("cloudServices_getIsNetworkUnreachable")]
    public bool IsUnreachable => Status == SyncStatus.NetworkUnreachable;

    [Export("cloudServices_getIsReconnecting")]
    public bool IsReconnecting => Status == SyncStatus.Reconnecting;

    [Export("cloudServices_getIsServiceSeriouslyFailed")]
    public bool HasFailed => Status == SyncStatus.ServiceFailed;

    /// <summary>It tries again in every frame.</summary>
    [Export("cloudServices_getNetworkUnreachableRetryCountdown")]
    public int SecondsToNextAttempt => 0;

    [Export("cloudServices_getLastFailureErrorCode")]
    public int LastFailureCode { get; private set; }

    [Export("cloudServices_getLastFailureErrorString")]
    public string? LastFailure { get; private set; }

    [Export("cloudServices_serviceStart")]
    public void Start(bool withOrphanedAccount)
    {
        held = null;
        Become(SyncStatus.Startup);
        if (withOrphanedAccount && cloud.Logins.Orphan is { } orphan) cloud.Logins.SwitchTo(orphan, login: null);
    }

    /// <summary>The store is where saves are uploaded to.</summary>
    [Export("cloudServices_syncImmediately")]
    public void SynchroniseNow()
    {
        var store = cloud.Machine.Store;
        store.Commit();
        if (!IsSynchronised || store.IsFailing) return;
        var profile = cloud.Profiles.Current;
        cloud.Events.Cloud_OnCloudSaveUploaded(
            cloud.Machine.Users.Current.Id, profile.SystemProgress, profile.MajorProgress, profile.MinorProgress);
    }

    internal void Hold(SyncStatus status)
    {
        held = status == SyncStatus.Synchronised ? null : status;
        Become(status);
        if (!HasFailed) return;
        LastFailureCode = FailureCode;
        LastFailure = FailureText;
        cloud.Events.Cloud_OnError(LastFailureCode, LastFailure);
    }

    internal void Update() => Become(held ?? Status switch
    {
        SyncStatus.Idle => SyncStatus.Idle,
        _ when !cloud.IsReachable => SyncStatus.NetworkUnreachable,
        SyncStatus.NetworkUnreachable => SyncStatus.Reconnecting,
        _ when cloud.Logins.IsInProgress => SyncStatus.IdentityLogin,
        _ when cloud.Saves.HasOffer => SyncStatus.CloudSaveDataAvailable,
        _ => SyncStatus.Synchronised,
    });

    void Become(SyncStatus status)
    {
        if (status == Status) return;
        Status = status;
        cloud.Events.Cloud_OnSyncStateChange(status);
    }
}

using Nimbar.Cloud;
using Nimbar.Social;
using static Nimbar.Cloud.CloudServices;

namespace ZazovaZido;

/// <summary>Starts the cloud services, and notes what they have to tell the player until a hub can show it.</summary>
public sealed class NimbarCloudController : Singleton<NimbarCloudController>
{
    sealed class DebugEvent
    {
        public readonly Event Enabled = new();
    }

    public bool UseLiveServer, OnlyEnableDebuggerIfCloudGrantsDebugAccess;

    /// <summary>The page on which the player finds a newer version.</summary>
    public required string StoreURL;

    public static Event DebugEnabledEvent => World.Shared<DebugEvent>().Enabled;

    public bool DebuggerEnabled { get; private set; }
    public bool NewCloudDataAvailable { get; set; }
    public bool InstallClash { get; set; }
    public bool UpdateRequired { get; set; }

    /// <summary>The player knows that nothing can be saved, and has yet to hear that it works again.</summary>
    public bool HasToldOfFailure { get; set; }

    /// <summary>Takes the game over from the other device.</summary>
    public void InstallClashContinue() => ServiceStart(withOrphanedAccount: false);

    public void GoStorePage() => Browser.Open(StoreURL);

    protected override void Established()
    {
        Listen(CloudServices.Events.OnSynchroniseStatusChange, CheckCloudServicesState);
        URL = UseLiveServer ? CloudServicesUrl.Live : CloudServicesUrl.Stage;
        IdentityLoginProcessingAllowed = false;
        ServiceStart(withOrphanedAccount: false);
        if (SocialServices.PrimaryScoresService is { IsAuthenticated: false } scores) scores.Authenticate(userInitiated: false);
    }

    protected override void Step()
    {
        if (DebuggerEnabled || OnlyEnableDebuggerIfCloudGrantsDebugAccess && !HasDebugAccess) return;
        DebuggerEnabled = true;
        Assets.Require<Template>(DebugPanel.TemplateName).Copy();
        DebugEnabledEvent.Raise();
    }

    void CheckCloudServicesState(SyncStatus status)
    {
        NewCloudDataAvailable |= status == SyncStatus.CloudSaveDataAvailable;
        InstallClash |= status == SyncStatus.InstallClash;
        UpdateRequired |= status == SyncStatus.ClientUpdateRequired;
    }
}

/*
 * Gives typed access to the state of the native cloud service, its server address, its start and
 * its mail functions. Calls go straight to the native functions, with enums cast to and from int.
 * State can be polled through the properties or followed through Events, where changes of the sync
 * status and the outcome of mail requests are announced. Other parts of the class deal with
 * identities, saves and the user.
 */
using static Nimbar.Native.Cloud.CloudServices;

namespace Nimbar.Cloud;

/// <summary>The front of the cloud service. It keeps nothing itself: every property asks the platform.</summary>
public static partial class CloudServices
{
    /// <summary>
    /// The native side gives these as numbers, so the order is part of the contract: 2 is read as
    /// Synchronised and 10 as ServiceFailed. Inserting a name in the middle would shift the meaning
    /// of those after it.
    /// </summary>
    public enum SyncStatus
    {
        Idle, Startup, Synchronised, IdentityLogin, CloudSaveDataAvailable, InstallClash,
        ClientUpdateRequired, AppPaused, NetworkUnreachable, Reconnecting, ServiceFailed,
    }

    /// <summary>
    /// Crosses the border in both directions as a number, from Live as 0 to AlternativeDebug as 5,
    /// so the order has to stay.
    /// </summary>
    public enum CloudServicesUrl { Live, AlternativeLive, Stage, AlternativeStage, Debug, AlternativeDebug }

    /// <summary>
    /// The native handlers are registered by the constructor of the shared object. Creating a
    /// CloudCache also comes through here, as it subscribes to OnClearCloudCache.
    /// </summary>
    public static CloudEvents Events => World.Shared<CloudEvents>();

    public static bool Enabled => cloudServices_getEnabled();
    public static SyncStatus SynchroniseStatus => (SyncStatus)cloudServices_getSynchroniseStatus();
    public static bool StartupInProgress => cloudServices_getIsStartupInProgress();
    public static bool Synchronised => cloudServices_getIsSynchronised();
    public static bool GameInUseOnAnotherDevice => cloudServices_getIsGameInUseOnAnotherDevice();
    public static bool ClientUpdateRequired => cloudServices_getIsClientUpdateRequired();
    public static bool NetworkUnreachable => cloudServices_getIsNetworkUnreachable();
    public static int NetworkUnreachableRetryCountdown => cloudServices_getNetworkUnreachableRetryCountdown();
    public static bool Reconnecting => cloudServices_getIsReconnecting();
    public static bool ServiceSeriouslyFailed => cloudServices_getIsServiceSeriouslyFailed();
    public static int LastFailureErrorCode => cloudServices_getLastFailureErrorCode();
    public static string? LastFailureErrorString => cloudServices_getLastFailureErrorString();

    public static string? AppID => cloudServices_getAppID();
    public static bool HasDebugAccess => cloudServices_hasDebugAccess();
    public static string? URLName => cloudServices_getUrlName();

    public static CloudServicesUrl URL
    {
        get => (CloudServicesUrl)cloudServices_getUrl();
        set => cloudServices_setUrl((int)value);
    }

    /// <summary>
    /// Looks up the path of the given choice and leaves the current URL as it is.
    /// </summary>
    public static string? GetURLPath(CloudServicesUrl url) => cloudServices_getUrlPath((int)url);

    /// <param name="withOrphanedAccount">Go back to the account that no identity leads to.</param>
    public static void ServiceStart(bool withOrphanedAccount) => cloudServices_serviceStart(withOrphanedAccount);

    public static void SyncImmediately() => cloudServices_syncImmediately();
    public static bool NetworkUnreachableForceRetry() => cloudServices_forceNetworkUnreachableRetry();

    /// <summary>
    /// Returns nothing; the outcome is announced by OnEmailRegistered or OnEmailRegisterFailed, so
    /// subscribe before calling.
    /// </summary>
    public static void RegisterEmailAddress(string? emailAddress, bool userAgreesAllowContact) =>
        cloudServices_registerEmailAddress(emailAddress, userAgreesAllowContact);

    public static void SendEmailAsText(string? fromEmailAddress, string? subject, string? message) =>
        cloudServices_sendEmailAsText(fromEmailAddress, subject, message);

    /// <summary>The service knows only plain text, so the markup is sent as that.</summary>
    public static void SendEmailAsHtml(string? fromEmailAddress, string? subject, string? message) =>
        SendEmailAsText(fromEmailAddress, subject, message);
}

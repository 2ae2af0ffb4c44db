/*
 * Turns the native cloud events into typed ones. The constructor registers a handler for each
 * native event ID; the handler casts numbers to enums, converts text pointers to strings and
 * raises the matching public event. Texts come in two kinds: those of identity events are freed
 * after conversion, the others are left alone. A reload of the cloud data raises two events in a
 * fixed order, so that the CloudCache objects are emptied before listeners look at the new data.
 */
using Nimbar.Types;
using static Nimbar.Cloud.CloudServices;
using static Nimbar.Helpers.EventManager;

namespace Nimbar.Cloud;

/// <summary>What the cloud service announces; reached as <see cref="CloudServices.Events"/>.</summary>
public sealed class CloudEvents
{
    public readonly Event<SyncStatus> OnSynchroniseStatusChange = new();

    /// <summary>With the provider and the identity's ID.</summary>
    public readonly Event<IdentityProvider, string?> OnIdentityLoginStarted = new(), OnIdentityLoginFinished = new(),
        OnAccountSwitchRequired = new(), OnAccountSwitchCompleted = new(), OnIdentityForcedLogout = new();

    /// <summary>
    /// Besides the provider and the identity's ID it carries the code, which tells the failed step,
    /// such as SwitchingUserAccountErrored.
    /// </summary>
    public readonly Event<IdentityProvider, string?, IdentityLoginErrorCode> OnIdentityLoginErrored = new();

    /// <summary>Comes just before a reload: wrappers that were cached for the old data are to be forgotten.</summary>
    public readonly Event OnClearCloudCache = new();

    /// <summary>With the ID of the user whose data it is.</summary>
    public readonly Event<CloudDataChangeReason, string?> OnCloudSaveReloadAllData = new(), OnCloudSaveReloadCompleted = new();

    /// <summary>With the user's ID and the system, major and minor progress.</summary>
    public readonly Event<string?, int, int, int> OnCloudSaveUploaded = new();

    public readonly Event<UserIDChangeReason, string?> OnUserIDChange = new();

    public readonly Event OnEmailRegistered = new(), OnEmailRegisterFailed = new(),
        OnEmailSent = new(), OnEmailSendFailed = new();

    /// <summary>With a code and a text.</summary>
    public readonly Event<int, string?> OnError = new();

    public CloudEvents()
    {
        RegisterEvent<int>(EventID.Cloud_OnSyncStateChange, status => OnSynchroniseStatusChange.Raise((SyncStatus)status));
        RegisterIdentityEvent(EventID.Cloud_OnIdentityLoginStarted, OnIdentityLoginStarted);
        RegisterIdentityEvent(EventID.Cloud_OnIdentityLoginFinished, OnIdentityLoginFinished);
        // Written out because of the third value, the error code, which RegisterIdentityEvent has
        // no place for. The identity is still an owned text.
        RegisterEvent<int, nint, int>(EventID.Cloud_OnIdentityLoginErrored, (provider, identity, code) =>
            OnIdentityLoginErrored.Raise((IdentityProvider)provider, Owned(identity), (IdentityLoginErrorCode)code));
        RegisterIdentityEvent(EventID.Cloud_OnAccountSwitchRequired, OnAccountSwitchRequired);
        RegisterIdentityEvent(EventID.Cloud_OnAccountSwitchCompleted, OnAccountSwitchCompleted);
        RegisterIdentityEvent(EventID.Cloud_OnIdentityForcedLogout, OnIdentityForcedLogout);
        // Goes to a method and not straight to the event, as the caches have to be cleared first.
        RegisterEvent<int, nint>(EventID.Cloud_OnCloudSaveReloadAllData, Reload);
        RegisterEvent<int, nint>(EventID.Cloud_OnCloudSaveReloadCompleted, (reason, user) =>
            OnCloudSaveReloadCompleted.Raise((CloudDataChangeReason)reason, Borrowed(user)));
        RegisterEvent<nint, int, int, int>(EventID.Cloud_OnCloudSaveUploaded, (user, system, major, minor) =>
            OnCloudSaveUploaded.Raise(Borrowed(user), system, major, minor));
        RegisterEvent<int, nint>(EventID.Cloud_OnUserIDChange, (reason, user) =>
            OnUserIDChange.Raise((UserIDChangeReason)reason, Borrowed(user)));
        RegisterEvent(EventID.Cloud_OnEmailRegistered, OnEmailRegistered.Raise);
        RegisterEvent(EventID.Cloud_OnEmailRegisterFailed, OnEmailRegisterFailed.Raise);
        RegisterEvent(EventID.Cloud_OnEmailSent, OnEmailSent.Raise);
        RegisterEvent(EventID.Cloud_OnEmailSendFailed, OnEmailSendFailed.Raise);
        RegisterEvent<int, nint>(EventID.Cloud_OnError, (code, text) => OnError.Raise(code, Borrowed(text)));
    }

    /// <summary>
    /// For text that is handed over to this side. The pointer is dead after the call, so convert it
    /// once and keep only the string.
    /// </summary>
    static string? Owned(nint text) => NativeUTF8String.ConvertFromNativeUTF8(text, freeOnReturn: true);
    /// <summary>
    /// For text that stays with the native side: freeing it here would pull it away from its owner.
    /// </summary>
    static string? Borrowed(nint text) => NativeUTF8String.ConvertFromNativeUTF8(text, freeOnReturn: false);

    /// <summary>
    /// Owned runs before Raise, as its argument, so the native text is freed even when nobody
    /// listens to the event.
    /// </summary>
    static void RegisterIdentityEvent(EventID id, Event<IdentityProvider, string?> raised) =>
        RegisterEvent<int, nint>(id, (provider, identity) => raised.Raise((IdentityProvider)provider, Owned(identity)));

    void Reload(int reason, nint user)
    {
        // Must come first. A listener of the next event may ask for friends or gifts again, and
        // would otherwise get wrappers that still hold values read from the old data.
        OnClearCloudCache.Raise();
        OnCloudSaveReloadAllData.Raise((CloudDataChangeReason)reason, Borrowed(user));
    }
}

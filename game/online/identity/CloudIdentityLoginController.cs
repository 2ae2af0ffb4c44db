using Nimbar.Cloud;
using static Nimbar.Cloud.CloudServices;

namespace ZazovaZido;

/// <summary>Follows the cloud while it looks into an identity that has logged in, and opens the popup for each turn of it.</summary>
public sealed partial class CloudIdentityLoginController : Component
{
    public required MenuNavigation MenuNavigation;
    public required CloudIdentityLoginPleaseWait IdentityLoginPleaseWaitPopup;
    public required CloudIdentityLoginSwitchAccount AccountSwitchRequiredPopup;
    public required CloudIdentityLoginMessagePopup IdentityLoginAccountSwitchedPopup, IdentityLoginErrorPopup;

    bool _loginInProgress;

    public void ShowCheckingLoginWaitPopup()
    {
        IdentityLoginPleaseWaitPopup.SetDisplayCheckingLoginContent();
        IdentityLoginPleaseWaitPopup.Owner.SetActive(true);
    }

    public void ShowSwitchingAccountWaitPopup()
    {
        IdentityLoginPleaseWaitPopup.SetDisplaySwitchingAccountContent();
        IdentityLoginPleaseWaitPopup.Owner.SetActive(true);
    }

    public void HidePleaseWaitPopups() => IdentityLoginPleaseWaitPopup.Owner.SetActive(false);

    /// <summary>A login may have gone on while no menus were there.</summary>
    protected override void Started()
    {
        if (IdentityLoginInProgress)
        {
            _loginInProgress = true;
            var provider = IdentityLoginProviderBeingProcessed;
            string? identity = IdentityLoginIdentityIDBeingProcessed;
            if (AccountSwitchRequired) OnAccountSwitchRequired(provider, identity);
            else if (IdentityLoginErrorOccurred) OnIdentityLoginErrored(provider, identity, IdentityLoginErrorCodeOccurred);
            else ShowCheckingLoginWaitPopup();
        }
        Listen(CloudServices.Events.OnIdentityLoginStarted, OnIdentityLoginStarted);
        Listen(CloudServices.Events.OnIdentityLoginFinished, OnIdentityLoginFinished);
        Listen(CloudServices.Events.OnIdentityLoginErrored, OnIdentityLoginErrored);
        Listen(CloudServices.Events.OnAccountSwitchRequired, OnAccountSwitchRequired);
        Listen(CloudServices.Events.OnAccountSwitchCompleted, OnAccountSwitchSuccessful);
        Listen(CloudServices.Events.OnIdentityForcedLogout, OnIdentityForcedLogout);
    }

    protected override void Destroyed() => IdentityLoginProcessingAllowed = false;

    static void Note(string handler, IdentityProvider provider, string? identity) =>
        Log.Info($"{handler} Provider:{provider} ID:{identity}");

    static string Describe(IdentityProvider provider, string? identity) => $"{provider}ID: {identity ?? "null"} ";

    void OnIdentityLoginStarted(IdentityProvider provider, string? identityID)
    {
        Note(nameof(OnIdentityLoginStarted), provider, identityID ?? "null");
        if (_loginInProgress) return;
        ShowCheckingLoginWaitPopup();
        _loginInProgress = true;
    }

    void OnIdentityLoginFinished(IdentityProvider provider, string? identityID)
    {
        Note(nameof(OnIdentityLoginFinished), provider, identityID ?? "null");
        if (!_loginInProgress) return;
        HidePleaseWaitPopups();
        _loginInProgress = false;
    }

    void OnIdentityLoginErrored(IdentityProvider provider, string? identityID, IdentityLoginErrorCode errorCode)
    {
        Note(nameof(OnIdentityLoginErrored), provider, identityID ?? "null");
        Tell(IdentityLoginErrorPopup, $"{Describe(provider, identityID)}{errorCode} {CurrentUserID}");
    }

    void OnAccountSwitchRequired(IdentityProvider provider, string? identityID)
    {
        Note(nameof(OnAccountSwitchRequired), provider, identityID ?? "null");
        if (!_loginInProgress) return;
        string? target = AccountSwitchWillCreateNewUser ? "new user" : AccountSwitchCloudUser.UserID;
        HidePleaseWaitPopups();
        AccountSwitchRequiredPopup.SetDebugText($"{Describe(provider, identityID)}{CurrentUserID} -> {target}");
        MenuNavigation.PopupShow(AccountSwitchRequiredPopup.Owner);
    }

    void OnAccountSwitchSuccessful(IdentityProvider provider, string? identityID)
    {
        Note(nameof(OnAccountSwitchSuccessful), provider, identityID ?? "null");
        Tell(IdentityLoginAccountSwitchedPopup, Describe(provider, identityID) + CurrentUserID);
    }

    void Tell(CloudIdentityLoginMessagePopup popup, string details)
    {
        if (!_loginInProgress) return;
        HidePleaseWaitPopups();
        popup.SetDebugText(details);
        MenuNavigation.PopupShow(popup.Owner);
    }
}

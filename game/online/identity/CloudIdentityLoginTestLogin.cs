using Nimbar.Cloud;
using static Nimbar.Cloud.CloudServices;

namespace ZazovaZido;

/// <summary>Logs developers in with fixed identities. The cloud takes them only from those who have debug access.</summary>
public sealed class CloudIdentityLoginTestLogin : Component
{
    const string DisplayName = "Tollmark";

    public MenuNavigation? MenuNavigation;
    public required CloudIdentityLoginController IdentityController;
    public required Button FacebookLogin1Button, FacebookLogin2Button, AppleLogin1Button, AppleLogin2Button;
    public required Button SwitchToOrphanButton;

    /// <summary>One press for each showing.</summary>
    bool _loginTriggered;

    public void OnPressedFacebookLogin1() => LogIn(IdentityProvider.Facebook,
        CloudIdentityLoginController.FacebookTestAccount1ID, () => IdentityController.FacebookTestAccount1LoggedIn = true);

    public void OnPressedFacebookLogin2() => LogIn(IdentityProvider.Facebook,
        CloudIdentityLoginController.FacebookTestAccount2ID, () => IdentityController.FacebookTestAccount2LoggedIn = true);

    public void OnPressedAppleLogin1() => LogIn(IdentityProvider.Apple,
        CloudIdentityLoginController.AppleTestAccount1ID, () => IdentityController.AppleTestAccount1LoggedIn = true);

    public void OnPressedAppleLogin2() => LogIn(IdentityProvider.Apple,
        CloudIdentityLoginController.AppleTestAccount2ID, () => IdentityController.AppleTestAccount2LoggedIn = true);

    public void OnPressedSwitchToOrphan() => Trigger(() => ServiceStart(withOrphanedAccount: true));

    public void OnPressedClose() => MenuNavigation?.ClosePopup();

    public void SetButtonInteractivityBasedOnCloudServices()
    {
        bool isReady = SynchroniseStatus == SyncStatus.Synchronised && IdentityLoginProcessingAllowed;
        FacebookLogin1Button.Interactable = isReady && !IdentityController.FacebookTestAccount1LoggedIn;
        FacebookLogin2Button.Interactable = isReady && !IdentityController.FacebookTestAccount2LoggedIn;
        AppleLogin1Button.Interactable = isReady && !IdentityController.AppleTestAccount1LoggedIn;
        AppleLogin2Button.Interactable = isReady && !IdentityController.AppleTestAccount2LoggedIn;
        SwitchToOrphanButton.Interactable = isReady && OrphanedUserAccountExists;
    }

    protected override void Created()
    {
        Listen(CloudServices.Events.OnSynchroniseStatusChange, _ => SetButtonInteractivityBasedOnCloudServices());
        Listen(FacebookLogin1Button.OnClick, OnPressedFacebookLogin1);
        Listen(FacebookLogin2Button.OnClick, OnPressedFacebookLogin2);
        Listen(AppleLogin1Button.OnClick, OnPressedAppleLogin1);
        Listen(AppleLogin2Button.OnClick, OnPressedAppleLogin2);
        Listen(SwitchToOrphanButton.OnClick, OnPressedSwitchToOrphan);
    }

    protected override void WhenEnabled()
    {
        SetButtonInteractivityBasedOnCloudServices();
        _loginTriggered = false;
    }

    void LogIn(IdentityProvider provider, string identity, Action mark) => Trigger(() =>
    {
        mark();
        SignalIdentityProviderLogin(provider, identity, DisplayName);
    });

    void Trigger(Action login)
    {
        if (_loginTriggered) return;
        _loginTriggered = true;
        login();
        OnPressedClose();
    }
}

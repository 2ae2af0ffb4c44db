using Nimbar.Cloud;
using Nimbar.Identity;

namespace ZazovaZido;

/// <summary>Invites the player to sign in, so that his saves are his own, and lets him sign out.</summary>
public sealed class CloudIdentityLoginPopup : Component
{
    /// <summary>A provider's button, with its looks for when it can be used and when it can't.</summary>
    public sealed class ButtonSetup
    {
        public required Button Button;
        public required SceneObject[] EnabledObjects, DisabledObjects;
        public required Text EnabledText, DisabledText;

        /// <summary>Terms of what it says.</summary>
        public required string SignInString, SignedInString, DisabledString;

        /// <summary>Whether it lets those who are signed in sign out.</summary>
        public bool CanSignOut;

        public void ShowSignIn() => Show(EnabledText, SignInString, interactable: true);
        public void ShowSignInProgress()
        {
            ShowSignIn();
            Button.Interactable = false;
            Show(enabled: false);
        }

        public void ShowSignOut() => Show(CanSignOut ? EnabledText : DisabledText, SignedInString, CanSignOut);
        public void ShowDisabled() => Show(DisabledText, DisabledString, interactable: false);

        public void Show(bool enabled)
        {
            foreach (var thing in EnabledObjects) thing.SetActive(enabled);
            foreach (var thing in DisabledObjects) thing.SetActive(!enabled);
            EnabledText.Owner.SetActive(enabled);
            DisabledText.Owner.SetActive(!enabled);
        }

        void Show(Text label, string term, bool interactable)
        {
            Button.Interactable = interactable;
            label.Value = Localisation.Get(term);
            Show(enabled: interactable);
        }
    }

    public MenuNavigation? MenuNavigation;
    public required ButtonSetup FacebookLoginButton, AppleLoginButton, SwitchToOrphanButton;
    public readonly Event OnShow = new();

    /// <summary>Whose game it is at present.</summary>
    public Text? Player;

    /// <summary>What signing in does: a game that has no account yet goes to the first who comes.</summary>
    public Text? Message;

    /// <summary>
    /// Names the account whose game is open, and says whether its player is signed in. Signing out leaves his game open, and
    /// whoever takes that for nobody's would play on in it.
    /// </summary>
    public static string WhoPlays => TestAccounts.PlayerName is { } name
        ? Localisation.Get(Facebook is { IsLoggedIn: true } ? "Identity/PlayingAs" : "Identity/SignedOut").Replace("{NAME}", name)
        : Localisation.Get("Identity/NobodySignedIn");

    static FacebookManager? Facebook => FacebookManager.Instance;

    public void OnFacebookLogin()
    {
        if (Facebook is not { } facebook) return;
        if (!facebook.IsLoggedIn)
        {
            facebook.LoginDefaultPermissions();
            return;
        }
        facebook.Logout();
        SetButtonInteractivityBasedOnCloudServices();
    }

    public void OnAppleSignInLogin() => AppleSignInManager.Instance.StartUserInitiatedLogin();

    public void OnSwitchToOrphan()
    {
        CloudServices.ServiceStart(withOrphanedAccount: true);
        OnPressedClose();
    }

    public void OnPressedClose() => MenuNavigation?.ClosePopup();

    public void SetButtonInteractivityBasedOnCloudServices()
    {
        ShowPlayer();
        bool isReady = CloudServices.SynchroniseStatus == CloudServices.SyncStatus.Synchronised
            && CloudServices.IdentityLoginProcessingAllowed;
        bool canReturn = isReady && CloudServices.OrphanedUserAccountExists;
        SwitchToOrphanButton.Button.Owner.SetActive(canReturn);
        if (canReturn) SwitchToOrphanButton.ShowSignIn();

        if (!isReady) FacebookLoginButton.ShowDisabled();
        else if (Facebook is { IsLoggedIn: true }) FacebookLoginButton.ShowSignOut();
        else FacebookLoginButton.ShowSignIn();
        ShowAppleState(isReady ? AppleSignInManager.Instance.CurrentState : AppleSignInManager.State.NotSupported);
    }

    protected override void Created()
    {
        Listen(CloudServices.Events.OnSynchroniseStatusChange, _ => SetButtonInteractivityBasedOnCloudServices());
        Listen(CloudServices.Events.OnIdentityLoginFinished, (_, _) => ShowPlayer());
        Listen(FacebookManager.LoginSucceededEvent, _ => RefreshAndClose());
        Listen(AppleSignInManager.Instance.OnStateChange, _ => RefreshAndClose());
        Listen(FacebookLoginButton.Button.OnClick, OnFacebookLogin);
        Listen(AppleLoginButton.Button.OnClick, OnAppleSignInLogin);
        Listen(SwitchToOrphanButton.Button.OnClick, OnSwitchToOrphan);
        AppleLoginButton.Button.Owner.SetActive(false);
    }

    protected override void WhenEnabled()
    {
        SetButtonInteractivityBasedOnCloudServices();
        OnShow.Raise();
    }

    void ShowPlayer()
    {
        Player?.Value = WhoPlays;
        Message?.Value = Localisation.Get(TestAccounts.PlayerName is null ? "Identity/GuestMessage" : "Identity/SignInMessage");
    }

    /// <summary>Whoever logs in elsewhere has his own popups open.</summary>
    void RefreshAndClose()
    {
        if (!ActiveAndEnabled) return;
        SetButtonInteractivityBasedOnCloudServices();
        OnPressedClose();
    }

    void ShowAppleState(AppleSignInManager.State state)
    {
        switch (state)
        {
            case AppleSignInManager.State.NotLoggedIn: AppleLoginButton.ShowSignIn(); break;
            case AppleSignInManager.State.LoginInProgress: AppleLoginButton.ShowSignInProgress(); break;
            case AppleSignInManager.State.LoggedIn: AppleLoginButton.ShowSignOut(); break;
            default: AppleLoginButton.ShowDisabled(); break;
        }
    }
}

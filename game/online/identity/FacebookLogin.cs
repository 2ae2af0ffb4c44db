namespace ZazovaZido;

/// <summary>A button to log in and one to log out, of which the one that makes sense is shown.</summary>
public sealed class FacebookLogin : Component
{
    public SceneObject? LogInButton, LogOutButton;

    bool _loginFromPopup;

    static FacebookManager? Facebook => FacebookManager.Instance;

    public void LogInFromAccounts() => LogIn(fromPopup: false);
    public void LogInFromPopup() => LogIn(fromPopup: true);

    public void LogOut()
    {
        LogOutButton?.Get<Button>()?.Interactable = false;
        Facebook?.Logout();
    }

    public void Close() => ContinueStartup();

    protected override void WhenEnabled()
    {
        LogInButton?.Get<Button>()?.Interactable = true;
        LogOutButton?.Get<Button>()?.Interactable = true;
        FacebookManager.LoginSucceededEvent.Add(this, LoginSucceeded);
        RefreshButtons();
    }

    protected override void Step() => RefreshButtons();
    protected override void WhenDisabled() => FacebookManager.LoginSucceededEvent.Remove(this);

    static void ContinueStartup() => FranchiseTeamManager.Instance?.MenuNavigation?.PopupHideAll();

    void LogIn(bool fromPopup)
    {
        _loginFromPopup = fromPopup;
        if (Facebook is { ShouldAllowLogin: true } facebook) facebook.LoginDefaultPermissions();
    }

    void LoginSucceeded(string userID)
    {
        LogInButton?.Get<Button>()?.Interactable = false;
        if (!_loginFromPopup) return;
        _loginFromPopup = false;
        ContinueStartup();
    }

    void RefreshButtons()
    {
        if (LogInButton is null || LogOutButton is null) return;
        bool isLoggedIn = Facebook is { IsLoggedIn: true };
        LogInButton.SetActive(!isLoggedIn);
        LogOutButton.SetActive(isLoggedIn);
    }
}

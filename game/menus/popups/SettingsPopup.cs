/*
 * Ties the toggles, buttons and texts of the settings to the stored user settings, the graphics
 * device, the scores service and the cloud login. Created attaches the listeners, and WhenEnabled
 * brings the controls in line with the present values each time the popup is shown. While it is
 * open, Step follows what can change elsewhere: full screen and the sign-in. Texts are written by
 * Localize, which runs again after a language change or a finished login.
 */
using Nimbar;
using Nimbar.Cloud;
using Nimbar.Social;
using Nimbar.Social.Services;

namespace ZazovaZido;

/// <summary>Sound, statistics, language, the player's account with its trophies, and the credits.</summary>
public sealed class SettingsPopup : Component
{
    /// <summary>Which of the <see cref="Tabs"/> holds the account.</summary>
    public const int AccountTab = 2;

    /// <summary>
    /// The first two stand in the translated texts and are replaced in Localize.
    /// </summary>
    const string UserIdToken = "{UserID}", VersionToken = "{VersionNumber}", MoreGamesPath = "/zadevezivar";

    public MenuNavigation? MenuNavigation;
    public Text? Player, UserId;
    public required Text Credits;
    public required Toggle SendStats, Sound, FullScreen;
    public Button? MoreGames, Achievements, Leaderboards;
    public SceneObject? PrivacyPolicyContainer, SendStatsContainer, GooglePlayButton;
    public Text? GooglePlayText;
    public List<Toggle> Tabs = [];

    /// <summary>One toggle for each name.</summary>
    public List<SimpleToggleCG> LanguageToggles = [];
    public List<string> LanguageNames = [];

    /// <summary>Makes the language of that name the present one.</summary>
    public required Action<string> SwitchLanguage;

    /// <summary>The host of the short link to the maker's other games.</summary>
    public string MoreGamesHost = "";

    /// <summary>
    /// Can be null, so each use checks for a service first.
    /// </summary>
    static ScoresService? Scores => SocialServices.PrimaryScoresService;

    public void OnCloseButton() => MenuNavigation?.ClosePopup();

    public void OnSendStats(bool on)
    {
        // Writes only a real change, so bringing the toggle in line with the setting stores
        // nothing.
        if (on != UserSettingsAccessor.SendStats) UserSettingsAccessor.SendStats = on;
    }

    public void OnEnableSound(bool on)
    {
        if (on == UserSettingsAccessor.SoundOn) return;
        UserSettingsAccessor.SoundOn = on;
        // The mixer holds the opposite of the setting. Without a mixer the choice is still stored.
        MixerController.Instance?.Muted = !on;
    }

    public void OnFillScreen(bool on)
    {
        // Step sets this toggle from the device every frame; the comparison keeps that from
        // setting the device again.
        if (on != GraphicsDevice.Current.FillsScreen) GraphicsDevice.Current.FillsScreen = on;
    }

    public void ToggleLanguage(int index)
    {
        // The index counts in LanguageNames, whose order must be that of LanguageToggles.
        if (LanguageNames[index] != Localisation.CurrentLanguage) SwitchLanguage(LanguageNames[index]);
    }

    public void OnPrivacyPolicyPressed() => GDPRConsentController.Instance?.ShowPromptForConsent();

    public void OnLogInOut()
    {
        // Without a scores service this falls to SignIn, which then does nothing either.
        if (Scores is { IsAuthenticated: true } scores) scores.Unauthenticate();
        else SignIn();
    }

    public void GoToAchievements()
    {
        // Does nothing for a player who is signed in already.
        SignIn();
        Scores?.DisplayAchievements();
    }

    public void GoToLeaderboards()
    {
        SignIn();
        Scores?.DisplayLeaderboards();
    }

    public void SwitchAccount(CloudIdentityLoginPopup invitation) => Run(InviteAtHome(invitation));

    public void GoToMoreGames() => Browser.Open($"https://{MoreGamesHost}{MoreGamesPath}");

    protected override void Created()
    {
        Listen(Localisation.OnLanguageChanged, Localize);
        Listen(CloudServices.Events.OnIdentityLoginFinished, (_, _) => Localize());
        Listen(Sound.OnChanged, toggle => OnEnableSound(toggle.IsOn));
        Listen(FullScreen.OnChanged, toggle => OnFillScreen(toggle.IsOn));
        Listen(SendStats.OnChanged, toggle => OnSendStats(toggle.IsOn));
        if (MoreGames is not null) Listen(MoreGames.OnClick, GoToMoreGames);
        if (Achievements is not null) Listen(Achievements.OnClick, GoToAchievements);
        if (Leaderboards is not null) Listen(Leaderboards.OnClick, GoToLeaderboards);
    }

    protected override void WhenEnabled()
    {
        // A language that isn't listed gives index -1, for which ElementAtOrDefault returns null,
        // and no toggle is switched on.
        LanguageToggles.ElementAtOrDefault(LanguageNames.IndexOf(Localisation.CurrentLanguage))?.IsOn = true;
        if (SendStatsContainer is not null && PrivacyPolicyContainer is not null)
        {
            // Without a consent controller this is false, so the statistics toggle is shown. Only
            // one of the two containers is active at a time.
            bool inEU = GDPRConsentController.Instance?.InEU == GDPRConsentController.InEUStatus.kInEU;
            SendStatsContainer.SetActive(!inEU);
            PrivacyPolicyContainer.SetActive(inEU);
        }
        Localize();
        SendStats.IsOn = UserSettingsAccessor.SendStats;
        Sound.IsOn = UserSettingsAccessor.SoundOn;
        FullScreen.IsOn = GraphicsDevice.Current.FillsScreen;
    }

    protected override void Step()
    {
        // A key changes it too.
        FullScreen.IsOn = GraphicsDevice.Current.FillsScreen;
        // Asked every frame, so the label follows a sign-in or sign-out however it came about.
        RefreshSignIn();
    }

    static void SignIn()
    {
        if (Scores is { IsAuthenticated: false } scores) scores.Authenticate(userInitiated: true);
    }

    /// <summary>The cloud looks into a login only there, and a newcomer's steps may have left no other way home.</summary>
    IEnumerator<Wait> InviteAtHome(CloudIdentityLoginPopup invitation)
    {
        // Without navigation there is nowhere to show the invitation, and the routine ends at
        // once.
        if (MenuNavigation is not { } navigation) yield break;
        if (navigation.GetCurrentMenu() != navigation.HomeMenu) MenuNavigation.GoHome();
        while (navigation.IsChangingMenu) yield return Wait.NextFrame;
        // Only after the menu change is over, so that the popup opens on the home menu and not
        // during the move there. The login button is selected once its popup has been opened.
        navigation.PopupNavigateForward(invitation.Owner);
        invitation.FacebookLoginButton.Button.Select();
    }

    void Localize()
    {
        // May be null; Replace then takes the token out, so "ID: {UserID}" would become "ID: ".
        string? user = CloudServices.DisplayUID;
        Credits.Value = Localisation.Get("Settings/CreditList").Replace(UserIdToken, user)
            .Replace(VersionToken, Application.Version);
        UserId?.Value = Localisation.Get("Settings/UserID").Replace(UserIdToken, user);
        Player?.Value = CloudIdentityLoginPopup.WhoPlays;
        RefreshSignIn();
    }

    void RefreshSignIn()
    {
        // Without a service or a button nothing is touched, and the button stays as the scene has
        // it.
        if (Scores is not { } scores || GooglePlayButton is null) return;
        GooglePlayButton.SetActive(true);
        // The label names what a press will do, not the present state: a signed-in player reads
        // the text for signing out.
        GooglePlayText?.Value = Localisation.Get(scores.IsAuthenticated ? "Generic/SignOut" : "Generic/SignIn");
    }
}

/*
 * Builds the four pages first, taking out each control on the way, then the tabs and the
 * SettingsPopup that receives them all. Handlers that need the popup's component are attached
 * after it exists. The small methods at the end make the lines: Switch and Language both go
 * through Line, so they share one height and layout. The pages lie in one box of fixed height, and
 * the popup keeps its size when the tab changes.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The settings on four tabs.</summary>
static class SettingsScreen
{
    /// <summary>
    /// Four lines of 60 already take 240 of the page's 250, before any gaps.
    /// </summary>
    const float Width = 720, PageHeight = 250, LineHeight = 60, SwitchWidth = 96, ButtonWidth = 400;

    public static void Add(FrontEnd front)
    {
        var languages = TextTable.Languages;
        // The privacy button starts hidden, and the whole line of the statistics switch is kept,
        // so that SettingsPopup can show or hide either.
        var game = Column(Gap.Small,
            Switch("Settings/Sound", out var sound),
            Switch("Settings/FullScreen", out var fullScreen),
            Switch("Settings/SendStats", out var stats).Keep(out var statsLine),
            Wide("Settings/Privacy", Blue, out var privacy).Inactive(),
            Label(Term("Settings/StatsNote"), TextSize.Small, Steel).Wrapping());
        var language = Column(Gap.Small, [new ToggleGroup { Selectable = false }, .. languages.Select(Language)]);
        var account = Column(Gap.Small,
            Headline("", color: Gold).Take(out Text player),
            Wide("Settings/Players", Green, out var players),
            Row(Gap.Medium,
                Wide("Settings/Achievements", Blue, out var achievements).Growing(),
                Wide("Settings/Leaderboards", Blue, out var leaderboards).Growing()),
            Row(Gap.Medium,
                Label(Term("Settings/Scores"), align: Anchor.Right).Growing(),
                PushButton("", Blue, size: TextSize.Body).Take(out Button signIn).Take(out Text signInText).Growing()),
            Label("", TextSize.Small, Steel).Take(out Text userId));
        var about = Column(Gap.Small,
            Picture("logo").Sized(260, 90),
            Label("", TextSize.Small, Palette.Ice).Wrapping().Take(out Text credits),
            Wide("Settings/MoreGames", Blue, out var moreGames));
        // Without a host there is nothing to open, so the button is left out of the page.
        moreGames.Owner.SetActive(OnlineSettings.Current.MoreGamesHost != "");

        var tabs = TabBar(
            (Term("Settings/Game"), game), (Term("Settings/Language"), language),
            (Term("Settings/Account"), account), (Term("Settings/About"), about));
        // LanguageToggles and LanguageNames must run in the same order, as a language is chosen by
        // index. They do, since the lines are made from the same list. The sign-in button is
        // hidden here until something shows it.
        var settings = new SettingsPopup
        {
            MenuNavigation = front.Navigation, Player = player, UserId = userId, Credits = credits,
            Sound = sound, FullScreen = fullScreen, SendStats = stats,
            MoreGames = moreGames, Achievements = achievements, Leaderboards = leaderboards, MoreGamesHost = OnlineSettings.Current.MoreGamesHost,
            SendStatsContainer = statsLine, PrivacyPolicyContainer = privacy.Owner,
            GooglePlayButton = signIn.Owner.Inactive(), GooglePlayText = signInText, Tabs = tabs.AllBelow<Toggle>(),
            LanguageToggles = language.AllBelow<SimpleToggleCG>(), LanguageNames = [.. languages], SwitchLanguage = TextTable.Choose,
        };
        privacy.OnClick.Add(settings, settings.OnPrivacyPolicyPressed);
        signIn.OnClick.Add(settings, settings.OnLogInOut);
        // The login popup is looked up at the press, so it needn't exist when the settings are
        // built.
        players.OnClick.Add(settings, () => settings.SwitchAccount(front.Get<CloudIdentityLoginPopup>()));
        foreach (var (index, toggle) in settings.LanguageToggles.Index())
        {
            toggle.OnChanged.Add(settings, _ =>
            {
                // A choice changes two toggles, the old one going off and the new one on; only the
                // latter may switch the language.
                if (toggle.IsOn) settings.ToggleLanguage(index);
            });
        }

        var pages = Box("Pages", game.Aligned(Anchor.Top), language.Aligned(Anchor.Top), account, about).High(PageHeight);
        front.AddPopup("Settings", Popup(Term("Settings/Title"), Width, settings.OnCloseButton, tabs, pages), settings);
    }

    static SceneObject Wide(string term, Color color, out Button button) =>
        PushButton(Term(term), color, size: TextSize.Body).Wide(ButtonWidth).Take(out button);

    /// <summary>
    /// The green plate lies over the word for off and covers it when shown, so the toggle has just
    /// one object to switch.
    /// </summary>
    static SceneObject Switch(string term, out Toggle toggle)
    {
        var on = Plate(Green, Color.Lerp(Green, Night, 0.3f), Headline(Term("Generic/On"), TextSize.Body)).Inactive();
        toggle = new() { OnMark = on };
        var state = Plate(Night, null, Label(Term("Generic/Off"), color: Steel), on).Sized(SwitchWidth, LineHeight - Gap.Medium);
        return Line(term, toggle, Label(Term(term), TextSize.Large, align: Anchor.Left), state);
    }

    /// <summary>
    /// The toggle and the picture share one CanvasGroup, through which the toggle can reach the
    /// tick.
    /// </summary>
    static SceneObject Language(string name)
    {
        var tick = new CanvasGroup();
        return Line(name, new SimpleToggleCG { canvasGroup = tick }, Label(TextTable.OwnNameOf(name), TextSize.Large, align: Anchor.Left),
            Picture("Menu/tick").With(tick).Sized(Gap.Huge, Gap.Huge));
    }

    /// <summary>
    /// The label takes the spare width and so pushes the state to the right edge.
    /// </summary>
    static SceneObject Line(string name, Toggle toggle, SceneObject label, SceneObject state) =>
        MenuLine(name, toggle, Row(Gap.Small, label.Growing(), state).Padded(Gap.Medium, 0, Gap.Small, 0)).High(LineHeight);
}

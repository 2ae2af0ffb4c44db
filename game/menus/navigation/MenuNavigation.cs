namespace ZazovaZido;

/// <summary>
/// Leads from menu to menu and opens popups over them. Both are tagged objects below it, of which it keeps the way back.
/// </summary>
public sealed partial class MenuNavigation : Component
{
    public enum NavigationType
    {
        Direct, Forwards, Backwards, Sideways, Popup, PopupForwards, PopupBackwards, PopupSideways, PopupHide,
    }

    /// <summary>An errand that leads through several menus.</summary>
    public enum FlowType { None, PreMatch, PostMatch, FirstTime }

    /// <summary>What outlasts a navigator.</summary>
    sealed class Lasting
    {
        public MenuNavigation? Instance;
        public NavigationType LastOperation;
        public FlowType Flow;
    }

    public SceneObject? StartMenu, HomeMenu, InitialPopupMenu, FirstTimeMenu, ExitAppPopupMenu;
    public CanvasGroup? MenuBackgroundCanvas, BlackBackgroundCanvas, CreatePlayerCanvas, EnergyCanvas, LogoCanvas;

    /// <summary>The scenery that the <see cref="TeamSelectMenus"/> show in place of the menus' background.</summary>
    public SceneObject? TeamSelectPitch;
    public readonly List<SceneObject> TeamSelectMenus = [], LogoVisibleMenus = [];

    /// <summary>Menus and popups that answer the back key themselves. Any other object here blocks it while active.</summary>
    public readonly List<SceneObject> CustomBackMenus = [];
    public string MenuTag = "Menu", PopupTag = "Popup";
    public required Canvas MenuCanvas;

    /// <summary>The change of alpha in a second, and the seconds between one menu and the next.</summary>
    public float FadeTimeMultiplier = 1, FadePauseDuration = 0.2f;

    /// <summary>Leaves menus and popups as they were built, instead of hiding them at the start.</summary>
    public bool DebugMenus = true;

    /// <summary>Raised in place of the first menu for a player who has not played the tutorial match.</summary>
    public readonly Event TutorialMatchSetup = new();
    public readonly Event AllPopupsClosedEvent = new(), MenuShownEvent = new(), PopupShownEvent = new();

    /// <summary>For the screens that change the squad to tell those that show it.</summary>
    public readonly Event OnSquadChanged = new();

    readonly Stack<SceneObject> menuStack = [];
    SceneObject? flowStartMenu;
    string? currentMenuName;

    public static MenuNavigation? Instance => Shared.Instance;
    public static NavigationType LastOperation => Shared.LastOperation;
    public static FlowType Flow => Shared.Flow;

    public GenericErrorPopup GenericErrorPopup => field ??= Owner.Below<GenericErrorPopup>(includeInactive: true)
        ?? throw new ContentException("The menus have no message popup.");

    /// <summary>Whether the menus answer pointer and keys. An animation that must not be interrupted switches it off.</summary>
    public bool MenuCanvasGraphicRaycaster
    {
        get => MenuCanvas.ReceivesPointer;
        set => MenuCanvas.ReceivesPointer = value;
    }

    static Lasting Shared => World.Shared<Lasting>();
    static TutorialProgressData? Tutorials => FranchiseTeamManager.Instance?.GetFranchise().Tutorials;

    /// <summary>None while one menu has begun to fade and the next is not yet there.</summary>
    public SceneObject? GetCurrentMenu() => LastActive(Owner, MenuTag);

    /// <summary>A menu is named only from the end of its fade-in to the beginning of its fade-out.</summary>
    public string? GetCurrentMenuName() => currentMenuName;

    /// <param name="backStackMenus">Going back leads through these, last first, before it reaches the present menu.</param>
    public void NavigateForward(SceneObject nextMenu, IReadOnlyList<SceneObject>? backStackMenus = null) =>
        NavigateForwardNoFade(nextMenu, doFadeOut: true, backStackMenus);

    public void NavigateForwardNoFade(SceneObject nextMenu, bool doFadeOut, IReadOnlyList<SceneObject>? backStackMenus = null) =>
        InTurn(() =>
        {
            if (GetCurrentMenu() is not { } shown) return;
            PopupHideAll();
            Shared.LastOperation = NavigationType.Forwards;
            menuStack.Push(shown);
            foreach (var menu in backStackMenus ?? []) menuStack.Push(menu);
            Change(doFadeOut ? TransitionFadeFromTo(shown, nextMenu) : TransitionNoFadeOut(shown, nextMenu));
        });

    public void NavigateBack() => InTurn(() =>
    {
        if (!menuStack.TryPop(out var previous)) return;
        Shared.LastOperation = NavigationType.Backwards;
        if (previous == flowStartMenu) EndFlow();
        ReturnTo(previous);
        PopupHideAll();
    });

    /// <summary>Replaces the present menu, and leaves the way back as it is.</summary>
    public void NavigateSideways(SceneObject nextMenu, bool newMenu = false) => InTurn(() =>
    {
        Shared.LastOperation = newMenu ? NavigationType.Forwards : NavigationType.Sideways;
        PopupHideAll();
        FadeTo(nextMenu);
    });

    public void NavigateHome() => InTurn(() =>
    {
        if (menuStack.Count == 0) return;
        FadeHome();
        PopupHideAll();
    });

    /// <summary>Leads home also where there is no way back, and leaves popups open.</summary>
    public static void GoHome()
    {
        if (Instance is { } navigation) navigation.InTurn(navigation.FadeHome);
    }

    /// <summary>Lets the present menu fill itself again.</summary>
    public void RefreshCurrentMenu()
    {
        if (GetCurrentMenu() is not { } shown) return;
        shown.SetActive(false);
        shown.SetActive(true);
    }

    public void SelectStartingMenu(bool transition) => InTurn(() =>
    {
        Input.SwallowAll();
        bool foundsClub = IsFirstTime() && FirstTimeMenu is not null;
        if (foundsClub) BeginFlow(FlowType.FirstTime);
        else if (StartMenu is not { ActiveInHierarchy: false }) return;

        var target = foundsClub ? FirstTimeMenu! : StartMenu!;
        if (transition && currentMenuName is not null) FadeTo(target);
        else ShowAtOnce(target);
    });

    public void MenuHideAll()
    {
        foreach (var menu in World.FindTagged(MenuTag))
            if (menu != StartMenu) menu.SetActive(false);
        currentMenuName = StartMenu?.Name;
    }

    public void CloseApp() => World.Current.Quit();

    /// <summary>For content to call when play is left. The menus have nothing to do then.</summary>
    public void OnExitPlayGame(int exitCode) { }

    public void BeginFlow(FlowType flowType)
    {
        Shared.Flow = flowType;
        flowStartMenu = GetCurrentMenu();
    }

    public void BeginPreMatchFlow() => BeginFlow(FlowType.PreMatch);
    public void EndFlow() => EndFlow(Flow);

    public void EndFlow(FlowType flowType)
    {
        if (flowType != Flow) return;
        Shared.Flow = FlowType.None;
        flowStartMenu = null;
    }

    /// <summary>The club has yet to be founded.</summary>
    public bool IsFirstTime() => Tutorials?.HasEventFired(TutorialConstants.kFranchiseCreated) == false;

    /// <summary>The club's record may have been lost, but nobody comes to a match without it.</summary>
    public bool HasPlayedTutorialMatch() => UserStatsAccessor.MatchesCompleted > 0
        || Tutorials is { } tutorials && (tutorials.HasEventFired(TutorialConstants.kMatchPlayed) || !IsFirstTime());

    public bool IsMenuTeamSelect(string? name) => HasNamed(TeamSelectMenus, name);
    public bool IsMenuLogoVisible(string? name) => HasNamed(LogoVisibleMenus, name);
    public bool IsMenuCustomBack(string? name) => HasNamed(CustomBackMenus, name);

    protected override void Created()
    {
        if (Instance is not null)
        {
            Enabled = false;
            Owner.Destroy();
            return;
        }
        Shared.Instance = this;
        EnergyCanvas?.Owner.SetActive(false);
        if (StartMenu is null) Log.Error("No start menu has been assigned.");
        else if (!DebugMenus) HideEverything();
    }

    protected override void Started()
    {
        if (HasPlayedTutorialMatch()) EnterMenus();
        else Run(OfferTutorialMatch());
    }

    /// <summary>Whose club was lost reads that before he plays the tutorial again.</summary>
    IEnumerator<Wait> OfferTutorialMatch()
    {
        var lostGames = World.Find<LostGamesDialog>();
        while (lostGames?.HasNews == true) yield return Wait.NextFrame;
        TutorialMatchSetup.Raise();
    }

    /// <summary>Starts the menus' music and shows the first of them.</summary>
    public void EnterMenus()
    {
        MixerController.Instance?.SetInMenu();
        SelectStartingMenu(transition: false);
    }

    protected override void Step()
    {
        closingPopups.RemoveAll(static popup => !popup.ActiveSelf);
        UpdateAndroidBackKey();
    }

    protected override void WhenDisabled()
    {
        waiting.Clear();
        if (IsChangingMenu) EndChange();
    }

    protected override void Destroyed()
    {
        if (Instance != this) return;
        Shared.Instance = null;
        Input.MultiTouch = true;
    }

    void HideEverything()
    {
        PopupHideAll();
        MenuHideAll();
        Shared.LastOperation = NavigationType.Direct;

        // Or two fingers could press two buttons in one frame.
        Input.MultiTouch = false;
    }

    void FadeHome()
    {
        Shared.LastOperation = NavigationType.Direct;
        EndFlow();
        menuStack.Clear();
        ReturnTo(HomeMenu);
    }

    /// <summary>The player finds the button by which he left.</summary>
    void ReturnTo(SceneObject? menu)
    {
        menu?.Below<FocusScope>(includeInactive: true)?.Resume();
        FadeTo(menu);
    }

    static bool HasNamed(List<SceneObject> things, string? name)
    {
        foreach (var thing in things)
            if (thing.Name == name) return true;
        return false;
    }

    /// <summary>The topmost active object with a tag that is not on its way out. Menus and popups are not looked into.</summary>
    SceneObject? LastActive(SceneObject parent, string tag)
    {
        for (int i = parent.Children.Count - 1; i >= 0; i--)
        {
            var child = parent.Children[i];
            if (!child.ActiveInHierarchy || child == leavingMenu || closingPopups.Contains(child)) continue;
            if (child.Tag == tag) return child;
            if (!IsMenuOrPopup(child) && LastActive(child, tag) is { } found) return found;
        }
        return null;
    }

    bool IsMenuOrPopup(SceneObject thing) => thing.Tag == MenuTag || thing.Tag == PopupTag;
}

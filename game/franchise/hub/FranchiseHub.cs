using Championship;
using Nimbar.Cloud;
using Nimbar.Economy;
using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

/// <summary>The home of the user's club, from which he goes to its next match, its roster, its table and its stores.</summary>
public sealed partial class FranchiseHub : Component
{
    const float RefreshSeconds = 1;
    const int MatchesBeforeStoreStep = 5, MatchesBeforeArenaStep = 6;

    public required Text[] TeamName;
    public required SceneObject ObjectiveNotification, FreeRewardsNotification;

    /// <summary>It is locked, and a note says why, while a newcomer's matches count towards none.</summary>
    public required Button ObjectivesButton;
    public required SceneObject ObjectivesLockedNote;
    public required MenuNavigation MenuNavigation;
    public required CloudNotices CloudNotices;
    public required Store Store;
    public required CurrencyOverlay Overlay;
    public required HubButton[] HubButtons;
    public StoreArena? ArenaStore;
    public TeamManagement? TeamManagement;
    public TutorialCollection? Tutorials;

    BaseTutorial? _currentTutorial;
    bool _forceRefresh = true;

    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    /// <summary>The coach has promised packs, and the club hasn't been to the store for them.</summary>
    static bool IsStoreStepDue => Club.Tutorials.HasEventFired(kStoreReady) && !Club.Tutorials.HasEventFired(kStoreSeen);

    /// <summary>It isn't fading in or out.</summary>
    bool IsAtHand => !MenuNavigation.IsChangingMenu && MenuNavigation.GetCurrentMenu() == Owner;

    public void Refresh()
    {
        // While the hub fades in it shows no popups, so it looks again as soon as it stands.
        _forceRefresh = !IsAtHand;
        foreach (var text in TeamName) text.Value = Club.TeamInfo.TeamName ?? "";
        bool counts = ObjectiveManager.Instance is { Data.TrackingActive: true };
        ObjectivesButton.Interactable = counts;
        ObjectivesLockedNote.SetActive(!counts);
        ObjectiveNotification.SetActive(
            counts && (ObjectiveManager.Instance!.HasItemsToCollect() || ObjectiveManager.Instance.HasNewItems()));
        FreeRewardsNotification.SetActive(
            FreeRewardsController.Instance is { HasRewardsAvailable: true } or { HasShortTermRewardAvailable: true });
        RewardPackSlotsManager.RefreshSlots();
        EconomyController.Instance?.UpdateDynamicEconomyDerivedMatchDataValues();
        foreach (var button in HubButtons) button.Refresh();
        if (Tutorials is not null) RunTutorialSteps(Tutorials);
        ShowNextPopup();
    }

    /// <summary>Between two seasons it begins the next; otherwise it leads to the roster, and that to the ice.</summary>
    public void OnNextMatchButtonPressed()
    {
        if (FranchiseLeague.Active?.IsNonMatchStage() == true)
        {
            ChampionshipManager.Instance!.AdvanceTournament();
            _forceRefresh = true;
        }
        else if (TeamManagement is not null)
        {
            MenuNavigation.BeginFlow(MenuNavigation.FlowType.PreMatch);
            MenuNavigation.NavigateForward(TeamManagement.Owner);
        }
    }

    public void OnStoreButtonPressed(Store.Tab tab)
    {
        Store.TargetTab = tab;
        Store.Visit(MenuNavigation, sourceSuffix: "");
    }

    /// <summary>Whoever is short of pucks is shown those, and everybody else the players.</summary>
    public void OnStoreButtonPressedChooseTab()
    {
        int fewPucks = KeyValues.GetKeyValue("storeLinkPuckThreshold", 0);
        bool isShort = EconomyController.Instance!.GetPucksCurrency()?.Balance < fewPucks;
        OnStoreButtonPressed(isShort && !IsStoreStepDue ? Store.Tab.Pucks : Store.Tab.Players);
    }

    public void OnArenaStoreButtonPressed()
    {
        if (ArenaStore is null) return;
        var building = EconomyController.Instance!.GetUndeliveredItemInArenaStore();

        // The coach sends a club there as soon as it can afford its first building, which is rarely an arena.
        ArenaStore.TargetTab = building is not null ? ArenaStore.GetItemTab(building.Info!.ID)
            : ArenaStore.HasBoughtAnything() ? null
            : ArenaStore.GetAffordableTab();
        MenuNavigation.PopupHideAll();
        Metrics.StoreAction(
            Metrics.StoreActionType.VisitStore, MenuNavigation.GetCurrentMenuName() ?? "", $"{ArenaStore.TargetTab}");
        MenuNavigation.NavigateForward(ArenaStore.Owner);
    }

    protected override void Created()
    {
        Listen(CloudServices.Events.OnCloudSaveReloadCompleted, (_, _) => _forceRefresh = true);
        Listen(MenuNavigation.AllPopupsClosedEvent, () => _forceRefresh = true);
        Listen(PackOpening.PackOpeningCompleteEvent, () => _forceRefresh = true);
        Listen(AdProvider.AdShowCompleted, _ => _forceRefresh = true);
    }

    protected override void WhenEnabled()
    {
        TeamManagement?.PreCacheThumbnails();
        MenuNavigation.EndFlow(MenuNavigation.FlowType.PreMatch);
        Overlay.Owner.SetActive(true);
        Repeat(Refresh, delay: 0, RefreshSeconds).UntilHidden();
    }

    protected override void WhenDisabled() => DropTutorialStep();

    // After a match the menus begin here, so there may be no way back for the navigator to take.
    protected override void Step()
    {
        if (MenuNavigation.TakeBackKey(Owner)) MenuNavigation.GoHome();
        if (IsFree) CloudNotices.ShowNext();
        if (_forceRefresh && IsAtHand) Refresh();
    }

    void RunTutorialSteps(TutorialCollection steps)
    {
        EvaluateArenaTutorial();
        if (UserStatsAccessor.MatchesCompleted >= MatchesBeforeStoreStep) Club.NoteTutorialEvent(kStoreReady);
        if (steps.GetActiveTutorial() != _currentTutorial) DropTutorialStep();
        _currentTutorial = steps.RunStepsAfter(_currentTutorial);
    }

    /// <summary>One that still waits comes back whenever it is due, which it may no longer be after a visit elsewhere.</summary>
    void DropTutorialStep()
    {
        if (_currentTutorial?.IsActive() == true) _currentTutorial.ReverseUIActions();
        _currentTutorial = null;
    }

    void EvaluateArenaTutorial()
    {
        if (ArenaStore is null || Club.Tutorials.HasEventFired(kArenaIntroReady)) return;
        if (ArenaStore.HasBoughtAnything())
        {
            Club.Tutorials.AddEvent(kArenaItemBought);
            Club.Tutorials.AddEvent(kArenaIntroSeen);
        }
        else if (UserStatsAccessor.MatchesCompleted < MatchesBeforeArenaStep || !ArenaStore.CanBuySomething()) return;
        Club.NoteTutorialEvent(kArenaIntroReady);
        ObjectiveManager.Instance?.NoteProgress(ObjectiveManager.kArenaEvent);
    }
}

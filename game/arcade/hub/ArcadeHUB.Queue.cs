using Nimbar.Cloud;

namespace ZazovaZido;

// What waits for the player is shown one at a time: the providers are asked in turn, and again when an offer is gone.
public sealed partial class ArcadeHUB
{
    /// <summary>A provider's offer: what opens it, and whether it is still up.</summary>
    public sealed record PopupAction(Action? ShowPopupAction, Func<bool> PopupActiveAction);

    const float RefreshSeconds = 1;

    /// <summary>After so many popups, the rest of what can wait is kept for after the next match.</summary>
    const int EnoughPopups = 2;

    public required CloudNotices CloudNotices;

    /// <summary>The queue waits while one of these is shown.</summary>
    public SceneObject? CurrencyReceivedPopup, RewardReceivedPopup;

    BaseTutorial? _currentTutorial;
    PopupAction? _pendingPopupAction, _currentPopupAction;
    bool _forceRefresh = true, _showingPopup, _wasRewarding;

    /// <summary>With the rewards that came of them. Every match begins the count anew, as it does the menus.</summary>
    int _popupsBroughtUp;

    /// <summary>Whose hub this is. When the account changes, the menus are about to open afresh for the other player.</summary>
    string? _userID;

    Func<PopupAction?>[] Providers => field ??=
    [
        ProcessRewardsAwarded,
        ProcessLadderWon,
        ProcessGDPR,
        ProcessCharacterUnlockAvailable,
        ProcessCharacterUpgradeAvailable,
        CanWait(ProcessNotificationRequest),
        ProcessObjectiveComplete,
        ProcessTierChange,
        ProcessSeasonComplete,
        ProcessSeasonStart,
        CanWait(ProcessSeasonPassPurchase),
        CanWait(CheckAndShowIdentityLoginPopup),
        CheckAndShowDailyRewards,
        CanWait(CheckAndShowRateAndShare),
        CheckAndShowSpecialOffer,
        CheckAndShowLevelProgress,
    ];

    static bool IsAdvertShowing => AdvertisementController.Instance is { IsAdShowing: true };
    bool HasShownEnough => _popupsBroughtUp >= EnoughPopups;

    static bool MatchPlayed
    {
        get => MatchLoader.Instance is { MatchPlayed: true };
        set => MatchLoader.Instance?.MatchPlayed = value;
    }

    public bool IsShowingStandardPopup() => _showingPopup;
    public void OnPopupShown() => _showingPopup = true;

    public void OnPopupsClosed()
    {
        _showingPopup = false;
        _forceRefresh = true;
    }

    public bool CheckForPendingPopup()
    {
        _pendingPopupAction = GetPendingPopupAction();
        return _pendingPopupAction is not null;
    }

    public PopupAction? GetPendingPopupAction()
    {
        if (CloudServices.SynchroniseStatus == CloudServices.SyncStatus.IdentityLogin) return null;
        foreach (var provider in Providers)
        {
            if (provider() is { } offer) return offer;
        }
        return null;
    }

    public void Refresh()
    {
        _forceRefresh = false;
        if (CloudServices.CurrentUserID != _userID) return;
        if (GuidesNewcomers) _currentTutorial = Tutorials!.RunStepsAfter(_currentTutorial);
        ObjectiveManager.Instance?.Data.TrackingActive = HasTutorialFinished();
        bool isRewarding = CurrencyReceivedPopup is { ActiveInHierarchy: true }
            || RewardReceivedPopup is { ActiveInHierarchy: true };
        if (isRewarding && !_wasRewarding) _popupsBroughtUp++;
        _wasRewarding = isRewarding;
        if (isRewarding) return;
        if (_currentPopupAction?.PopupActiveAction() == true) return;
        _currentPopupAction = null;

        // An offer must neither cover a popup that the player has opened, nor open under an advert, nor follow him to the next
        // menu.
        if (_showingPopup || IsAdvertShowing || MenuNavigation.GetCurrentMenu() != Owner) return;
        if (_pendingPopupAction is null && !CheckForPendingPopup()) return;
        _currentPopupAction = _pendingPopupAction;
        _pendingPopupAction = null;
        _currentPopupAction!.ShowPopupAction?.Invoke();

        // Behind the cards of a win waits the ladder, as it does after a defeat. All else keeps the player here.
        MatchPlayed &= ActiveMode.HasRewardToPick;
        bool isMenu = _currentPopupAction.PopupActiveAction == IsAway;
        if (isMenu) return;
        _popupsBroughtUp++;

        // He may have been about to press PLAY.
        UiInput.Current.LetRead();
    }

    protected override void Step()
    {
        if (!IsAway() && !IsAdvertShowing) CloudNotices.ShowNext();
    }

    protected override void LateStep()
    {
        if (_forceRefresh) Refresh();
    }

    /// <summary>The hub is fading in or out.</summary>
    bool IsAway() => MenuNavigation.IsChangingMenu || MenuNavigation.GetCurrentMenu() != Owner;

    Func<PopupAction?> CanWait(Func<PopupAction?> provider) => () => HasShownEnough ? null : provider();

    void StartQueue()
    {
        _userID = CloudServices.CurrentUserID;
        _showingPopup = MenuNavigation.ShownPopup is not null;
        _currentPopupAction = null;
        _pendingPopupAction = MatchPlayed ? GetPendingPopupAction() : null;
        Repeat(Refresh, delay: RefreshSeconds, RefreshSeconds).UntilHidden();
        MenuNavigation.PopupShownEvent.Add(this, OnPopupShown);
        MenuNavigation.AllPopupsClosedEvent.Add(this, OnPopupsClosed);
    }

    void StopQueue()
    {
        MenuNavigation.PopupShownEvent.Remove(this);
        MenuNavigation.AllPopupsClosedEvent.Remove(this);
    }
}

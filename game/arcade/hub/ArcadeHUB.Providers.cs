using Nimbar.Cloud;
using Nimbar.Economy;
using TollmarkGames.RateAndShare;
using static ZazovaZido.PlayerCollectionController;
using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

// Each provider offers one thing that may wait for the player. One whose popup or manager is absent offers nothing.
public sealed partial class ArcadeHUB
{
    const int MatchesBeforeConsent = 2, NewcomersMatchesBeforeConsent = 4, MatchesBeforeLogin = 3, MatchesBeforePassOffer = 3;
    const int NotCounting = -1;

    public required SceneObject ArcadeRewardSelect, ArcadePlayerReadyPopup;
    public SceneObject? ArcadeTierChangePopup;
    public ChampionsCeremony? ChampionsCeremony;
    public SceneObject? ArcadeObjectiveCompletePopup, ArcadeLongTermObjectiveCompletePopup, ArcadeSeasonStartPopup;
    public ArcadeSeasonCompletePopup? ArcadeSeasonCompletePopup;
    public ArcadeSeasonPassPurchasePopup? ArcadeSeasonPassPurchasePopup;
    public CloudIdentityLoginPopup? IdentityLogInPopup;
    public NotificationRequestPopup? NotificationPopup;
    public DailyRewardsController? DailyRewardsController;
    public SceneObject? SpecialOfferPopup;

    /// <summary>Seasons are kept from a newcomer.</summary>
    SeasonPassController? Seasons => HasTutorialFinished() ? SeasonPassController.Instance : null;

    public void OnShowIdentityLoginPopup() => UserStatsAccessor.SeenFacebookPopup = true;

    PopupAction? ProcessRewardsAwarded() => ActiveMode.HasRewardToPick ? OfferMenu(ArcadeRewardSelect) : null;

    PopupAction? ProcessLadderWon()
    {
        var won = GameModeController.Modes.FirstOrDefault(static mode => mode.HasJustBeenWon);
        if (ChampionsCeremony is not { } ceremony || won is not { } ladder) return null;
        return OfferMenu(ceremony.Owner, before: () => ceremony.CelebrateLadder(ladder));
    }

    PopupAction? ProcessGDPR()
    {
        if (GDPRConsentController.Instance is not { } consent || !consent.NeedToPromptForConsent()) return null;
        int matches = kFrontEndTutorialActive ? NewcomersMatchesBeforeConsent : MatchesBeforeConsent;
        return UserStatsAccessor.MatchesCompleted >= matches ? new(consent.ShowPromptForConsent, consent.IsPromptActive) : null;
    }

    PopupAction? ProcessCharacterUnlockAvailable()
    {
        if (kFrontEndTutorialActive && HasFired(kForceUnlock) && Club.Tutorials.AddEvent(kCharacterUnlocked))
        {
            Club.Save();
            Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_EarnReward);
        }
        return OfferCharacter(Collection.GetLatestUnlockedPlayerID(), toUpgrade: false);
    }

    PopupAction? ProcessCharacterUpgradeAvailable()
    {
        bool isForced = GuidesNewcomers && HasFired(kForceUpgrade) && !HasFired(kCharacterUnlockedViewed2);
        if (!isForced)
        {
            // The badge of the characters tells of it too.
            bool waits = HasShownEnough || ObjectiveManager.Instance?.HasItemsToCollect() == true;
            return waits ? null : OfferCharacter(Collection.GetLatestUpgradePlayerID(), toUpgrade: true);
        }
        Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_EarnReward2);
        return OfferCharacter(Collection.GetLastUnlockedOnTheListPlayerID(), toUpgrade: true);
    }

    PopupAction? ProcessNotificationRequest() =>
        NotificationPopup?.ShouldShow() == true && !EnergyController.Instance!.FullyCharged
            ? OfferPopup(NotificationPopup.Owner)
            : null;

    PopupAction? ProcessObjectiveComplete()
    {
        if (SeasonPassController.Instance is not { CurrentSeasonPassEntry: not null } seasons) return null;
        if (ObjectiveManager.Instance?.HasItemsToCollect() == true) return OfferPopup(ArcadeObjectiveCompletePopup);
        if (ObjectiveManager.Instance?.HasLongTermItemsToCollect() == true)
        {
            // Their stars have been paid, so the news follows the day's objectives and their reward if it can.
            return _popupsBroughtUp > EnoughPopups ? null : OfferPopup(ArcadeLongTermObjectiveCompletePopup);
        }
        if (seasons.GetNumberOfCurrentSeasonUnclaimedRewards() > 0) seasons.ClaimCurrentSeasonUnclaimedRewards();
        return null;
    }

    PopupAction? ProcessTierChange() =>
        GameModeController.Modes.Any(static mode => mode.Data.TierChange) ? OfferPopup(ArcadeTierChangePopup) : null;

    PopupAction? ProcessSeasonComplete()
    {
        if (Seasons is not { Data.PreviousSeasonID: { Length: > 0 } ended } seasons) return null;
        ArcadeSeasonCompletePopup?.SeasonPassEntry = seasons.SeasonCollection?[ended];
        return OfferPopup(ArcadeSeasonCompletePopup?.Owner);
    }

    PopupAction? ProcessSeasonStart()
    {
        if (Seasons?.Data is not { } record || record.CurrentSeasonID == UserStatsAccessor.CurrentSeasonID) return null;
        UserStatsAccessor.CurrentSeasonID = record.CurrentSeasonID;
        if (record.CurrentSeasonID is null) return null;
        UserStatsAccessor.SeasonPurchasePlayCounter = KeyValues.GetKeyValue("goEliteNumMatches", MatchesBeforePassOffer);
        return OfferPopup(ArcadeSeasonStartPopup);
    }

    PopupAction? ProcessSeasonPassPurchase()
    {
        if (Seasons is not { Data.CurrentSeasonID: not null } seasons) return null;
        if (UserStatsAccessor.SeasonPurchasePlayCounter != 0) return null;
        UserStatsAccessor.SeasonPurchasePlayCounter = NotCounting;
        if (seasons.CurrentSeasonProgressData is { EliteTrackUnlocked: true }) return null;
        ArcadeSeasonPassPurchasePopup?.SeasonPassEntry = seasons.CurrentSeasonPassEntry;
        return OfferPopup(ArcadeSeasonPassPurchasePopup?.Owner);
    }

    PopupAction? CheckAndShowIdentityLoginPopup()
    {
        bool isDue = IdentityLogInPopup is not null
            && FacebookManager.Instance is { IsLoggedIn: false }
            && AppleSignInManager.Instance.CurrentState != AppleSignInManager.State.LoggedIn
            && CloudServices.SynchroniseStatus == CloudServices.SyncStatus.Synchronised
            && !UserStatsAccessor.SeenFacebookPopup
            && UserStatsAccessor.MatchesCompleted >= MatchesBeforeLogin;
        return isDue ? OfferPopup(IdentityLogInPopup!.Owner, before: OnShowIdentityLoginPopup) : null;
    }

    PopupAction? CheckAndShowDailyRewards() =>
        DailyRewardsController?.CheckForShow() is { } show ? new(show, IsShowingStandardPopup) : null;

    static PopupAction? CheckAndShowRateAndShare() =>
        RateAndShareManager.Instance is { } rating && rating.CriteriaMet()
            ? new(rating.AllowShowPromptThisFrame, rating.IsPromptActive)
            : null;

    PopupAction? CheckAndShowSpecialOffer()
    {
        // Asking ends an offer whose time is up, which makes room for the next. That one waits for a quiet visit.
        if (!HasTutorialFinished() || SpecialOfferController.Instance is not { OfferActive: false } offers) return null;
        return _popupsBroughtUp == 0 && offers.ShouldShowPopup ? OfferPopup(SpecialOfferPopup) : null;
    }

    /// <summary>A match that has brought nothing to look at but its cards leads straight back to the ladder.</summary>
    PopupAction? CheckAndShowLevelProgress()
    {
        if (!MatchPlayed || !HasTutorialFinished()) return null;
        var menus = GameModeController;
        return OfferMenu(menus.NewOpponentSelectMenu, backStack: [menus.ArcadeModeSelectMenu, menus.TeamSelectMenu]);
    }

    PopupAction? OfferCharacter(int playerID, bool toUpgrade)
    {
        if (playerID == NoPlayer) return null;
        return OfferPopup(ArcadePlayerReadyPopup, before: () =>
        {
            if (toUpgrade) Collection.SetUpgradePlayerSeen(playerID);
            Collection.SelectedPlayerID = playerID;
            Collection.SelectedToUpgrade = toUpgrade;
        });
    }

    PopupAction? OfferPopup(SceneObject? popup, Action? before = null) =>
        popup is null ? null : new(before + (() => MenuNavigation.PopupShow(popup)), IsShowingStandardPopup);

    /// <summary>Menus are only offered as the hub comes up, which is not to be seen for a mere moment.</summary>
    PopupAction OfferMenu(SceneObject menu, SceneObject[]? backStack = null, Action? before = null) =>
        new(before + (() => MenuNavigation.NavigateForwardNoFade(menu, doFadeOut: false, backStack)), IsAway);
}

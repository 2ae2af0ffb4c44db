using Nimbar.Cloud;
using Nimbar.Economy;
using TollmarkGames.RateAndShare;
using static ZazovaZido.RewardPackSlotsManager;

namespace ZazovaZido;

// What the club's situation calls for is brought up one thing at a time, the most pressing first.
public sealed partial class FranchiseHub
{
    const int MatchesBeforeConsent = 2, MatchesBeforeLogin = 3;

    public required PackOpening PackOpening;
    public required CardPackAwardedPopup CardPackAwardedPopup;
    public required CardPackNotAwardedPopup CardPackNotAwardedPopup;
    public required TrophyAwardedPopup TrophyPopup;

    /// <summary>In place of that popup, for a title of the highest tier.</summary>
    public required ChampionsCeremony ChampionsCeremony;
    public required BuildingCompletePopup BuildCompletedPopup;
    public required FreeRewardsPopup FreeRewardsPopup;
    public required DailySpecialPackPopup DailySpecialPopup;
    public required DailyBonusReadyPopup DailyBonusPopup;
    public SceneObject? TooManyPlayersPopup, SpecialOfferPopup, FacebookLogInPopup;

    /// <summary>Of the popups that only advertise something, one is enough for a visit.</summary>
    bool _deferOtherPopups;

    /// <summary>Nothing lies over the hub.</summary>
    bool IsFree => IsAtHand && MenuNavigation.ShownPopup is null && !PackOpening.Owner.ActiveSelf
        && GDPRConsentController.Instance?.IsPromptActive() != true && AdvertisementController.Instance?.IsAdShowing != true
        && RateAndShareManager.Instance?.IsPromptActive() != true;

    /// <summary>A step that waits for a button is not to be covered by what can wait too.</summary>
    bool MayAdvertise => !_deferOtherPopups && Tutorials?.GetActiveTutorial() is null;

    public static Pack.PackType PromotionPack(int tier) => tier switch
    {
        <= 2 => Pack.PackType.Bronze,
        <= 4 => Pack.PackType.Silver,
        _ => Pack.PackType.Gold,
    };

    public void CheckForShowSpecialOfferPackPopup()
    {
        if (MayAdvertise && SpecialOfferPopup is not null && SpecialOfferController.Instance?.ShouldShowPopup == true)
            MenuNavigation.PopupShow(Deferring(SpecialOfferPopup));
    }

    void ShowNextPopup()
    {
        if (!IsFree || AskForConsent()) return;
        var popup = CheckForTooManyPlayers() ?? ProcessRewardPacksAwarded() ?? CheckForTrophies()
            ?? CheckForSpecialDailyPackReady() ?? CheckForBuildsCompleted() ?? CheckForShowFreeRewardsPopup()
            ?? CheckForDailyBonus() ?? CheckAndShowFacebookPopup();
        if (popup == ChampionsCeremony.Owner) MenuNavigation.NavigateForward(popup);
        else if (popup is not null)
        {
            MenuNavigation.PopupShow(popup);
            UiInput.Current.LetRead();
        }
        else RateAndShareManager.Instance?.AllowShowPromptThisFrame();
    }

    /// <summary>The question lies over everything, so it comes alone.</summary>
    bool AskForConsent()
    {
        if (Tutorials?.GetActiveTutorial() is not null || UserStatsAccessor.MatchesCompleted < MatchesBeforeConsent) return false;
        if (GDPRConsentController.Instance is not { } consent || !consent.NeedToPromptForConsent()) return false;
        consent.ShowPromptForConsent();
        return true;
    }

    SceneObject? CheckForTooManyPlayers() => Club.HasTooManyPlayers() ? TooManyPlayersPopup : null;

    /// <summary>Hands over all packs that find a slot. One popup is enough for them, and best for a promotion.</summary>
    SceneObject? ProcessRewardPacksAwarded()
    {
        if (RewardPackAwardsManager.Instance is not { DuePacks.Count: > 0 } awards) return null;
        SceneObject? news = null;
        RewardPackAwardsManager.DuePack[] due = [.. awards.DuePacks.OrderBy(pack => pack.ForWin)];
        foreach (var pack in due)
        {
            if (AddPack(pack.Type, pack.Tier) is not { } slot) continue;
            awards.Settle(pack.ForWin, pack.Type, pack.Tier);
            if (news is not null || pack.Announced) continue;
            CardPackAwardedPopup.SetPackDetails(pack.ForWin, slot, pack.Type);
            news = CardPackAwardedPopup.Owner;
        }
        return news ?? AnnounceWaitingPack(awards);
    }

    /// <summary>Each once. It then goes into a slot without a word.</summary>
    SceneObject? AnnounceWaitingPack(RewardPackAwardsManager awards)
    {
        foreach (var pack in awards.DuePacks.Where(pack => !pack.Announced).OrderBy(pack => pack.ForWin))
            if (CardPackNotAwardedPopup.SetPackDetails(pack.ForWin, pack.Type, pack.Tier)) return CardPackNotAwardedPopup.Owner;
        return null;
    }

    SceneObject? CheckForTrophies()
    {
        if (UserStatsAccessor.GetUnseenTrophy() is not { } title) return null;
        if (title is { Type: UserStats.TrophyType.Champions, Tier: >= HockeyConstants.kNumberOfTiers - 1 })
        {
            // Whoever leaves the game before he goes on sees it again, as with a ladder's.
            ChampionsCeremony.CelebrateLeague(NoteSeen);
            return ChampionsCeremony.Owner;
        }
        NoteSeen();
        return TrophyPopup.SetTrophy(title) ? TrophyPopup.Owner : null;

        void NoteSeen()
        {
            title.Seen = true;
            UserStatsAccessor.UpdateSeenTrophies();
        }
    }

    SceneObject? CheckForBuildsCompleted()
    {
        if (!Club.StadiumInfo.IsItemComplete()) return null;
        string item = Club.StadiumInfo.GetBuildItem()!;
        ObjectiveManager.Instance?.OnItemDelivered(item);
        BuildCompletedPopup.SetCompletedItem(item, showStoreButton: true);
        Club.StadiumInfo.ClearBuildItem(item);
        Club.Save();
        return BuildCompletedPopup.Owner;
    }

    SceneObject? CheckForSpecialDailyPackReady() =>
        MayAdvertise && DailySpecialPopup.DailySpecialPackReadyToUnlockViaAd
        && UserStatsAccessor.MatchesCompleted >= KeyValues.GetKeyValue("minMatchesForSpecialDaily", 0)
            ? Deferring(DailySpecialPopup.Owner)
            : null;

    SceneObject? CheckForShowFreeRewardsPopup() =>
        MayAdvertise && FreeRewardsController.Instance is { HasAllRewardsAvailable: true } free
        && free.Progress.DaysSinceInstallWhenPopupLastShown < CloudServices.DaysSinceInstall
        && FreeRewardsPopup.FreeRewardShortTerm.AdAvailable ? Deferring(FreeRewardsPopup.Owner) : null;

    SceneObject? CheckForDailyBonus() => MayAdvertise && DailyBonusReadyPopup.IsDue ? Deferring(DailyBonusPopup.Owner) : null;

    /// <summary>Once for each player, in this hub or in the arcade's.</summary>
    SceneObject? CheckAndShowFacebookPopup()
    {
        bool isDue = MayAdvertise && FacebookLogInPopup is not null && !UserStatsAccessor.SeenFacebookPopup
            && UserStatsAccessor.MatchesCompleted >= MatchesBeforeLogin
            && FacebookManager.Instance is { ShouldAllowLogin: true }
            && AppleSignInManager.Instance.CurrentState != AppleSignInManager.State.LoggedIn;
        if (!isDue) return null;
        UserStatsAccessor.SeenFacebookPopup = true;
        return Deferring(FacebookLogInPopup!);
    }

    SceneObject Deferring(SceneObject popup)
    {
        _deferOtherPopups = true;
        return popup;
    }
}

using Nimbar.Cloud;
using Nimbar.Economy;
using TollmarkGames.RateAndShare;
using static ZazovaZido.RewardPackSlotsManager;

namespace ZazovaZido;

// What the club's situation calls for is brought up one thing at a time, the most pressing first.
public sealed partial class FranchiseHub
{
    const int FewGoodCards = 3, ManyGoodCards = 8, UsualClubPackPercent = 50, MatchesBeforeLogin = 3;

    public required PackOpening PackOpening;
    public required CardPackAwardedPopup CardPackAwardedPopup;
    public required CardPackNotAwardedPopup CardPackNotAwardedPopup;
    public required TrophyAwardedPopup TrophyPopup;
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

    static Pack.PackType DrawWinPack()
    {
        string key = Club.CountGoodPlayers() switch
        {
            <= FewGoodCards => "matchRewardClubPack4Bronze",
            >= ManyGoodCards => "matchPackRewardClubPercentage",
            _ => "matchRewardClubPack8Bronze",
        };
        return Rng.Value * 100 < KeyValues.GetKeyValue(key, UsualClubPackPercent) ? Pack.PackType.Club : Pack.PackType.Free;
    }

    void ShowNextPopup()
    {
        if (!IsFree) return;
        var popup = CheckForTooManyPlayers() ?? ProcessRewardPacksAwarded() ?? CheckForTrophies()
            ?? CheckForSpecialDailyPackReady() ?? CheckForBuildsCompleted() ?? CheckForShowFreeRewardsPopup()
            ?? CheckForDailyBonus() ?? CheckAndShowFacebookPopup();
        if (popup is not null) MenuNavigation.PopupShow(popup);
        else RateAndShareManager.Instance?.AllowShowPromptThisFrame();
    }

    SceneObject? CheckForTooManyPlayers() => Club.HasTooManyPlayers() ? TooManyPlayersPopup : null;

    SceneObject? ProcessRewardPacksAwarded()
    {
        if (RewardPackAwardsManager.Instance is not { } awards) return null;
        bool isPromoted = awards.AwardPackDueForUserPromotion, hasWon = awards.AwardPackDueForWinningMatch;
        awards.AwardPackDueForUserPromotion = awards.AwardPackDueForWinningMatch = false;
        if (!isPromoted) return hasWon ? Award(isForAWin: true, DrawWinPack(), Club.Data.Tier) : null;

        var popup = Award(isForAWin: false, PromotionPack(Club.Data.PreviousTier), Club.Data.PreviousTier);
        if (hasWon && HasEmptyMatchWinSlot()) AddPack(DrawWinPack(), Club.Data.Tier);
        return popup;
    }

    SceneObject? Award(bool isForAWin, Pack.PackType type, int tier)
    {
        bool hasRoom = isForAWin ? HasEmptyMatchWinSlot() : HasEmptySeasonPromotionSlot();
        if (!hasRoom || AddPack(type, tier) is not { } slot)
            return CardPackNotAwardedPopup.SetPackDetails(isForAWin, type, tier) ? CardPackNotAwardedPopup.Owner : null;
        CardPackAwardedPopup.SetPackDetails(isForAWin, slot, type);
        return CardPackAwardedPopup.Owner;
    }

    SceneObject? CheckForTrophies()
    {
        if (UserStatsAccessor.GetUnseenTrophy() is not { } title) return null;
        title.Seen = true;
        UserStatsAccessor.UpdateSeenTrophies();
        return TrophyPopup.SetTrophy(title) ? TrophyPopup.Owner : null;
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
        MayAdvertise && FreeRewardsController.Instance?.Progress.DailySpecialPackPopupLastShown < CloudServices.DaysSinceInstall
        && UserStatsAccessor.MatchesCompleted >= KeyValues.GetKeyValue("minMatchesForSpecialDaily", 0)
        && DailySpecialPopup.DailySpecialPackReadyToUnlockViaAd ? Deferring(DailySpecialPopup.Owner) : null;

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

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

    /// <summary>In place of that popup, for a title of the highest tier.</summary>
    public required ChampionsCeremony ChampionsCeremony;
    public required BuildingCompletePopup BuildCompletedPopup;
    public required FreeRewardsPopup FreeRewardsPopup;
    public required DailySpecialPackPopup DailySpecialPopup;
    public required DailyBonusReadyPopup DailyBonusPopup;
    public SceneObject? TooManyPlayersPopup, SpecialOfferPopup, FacebookLogInPopup;

    /// <summary>Of the popups that only advertise something, one is enough for a visit.</summary>
    bool _deferOtherPopups;

    /// <summary>What the pack for the last win is, once that has been drawn.</summary>
    Pack.PackType? _winPack;

    /// <summary>
    /// The packs without a slot that have been offered in this visit. One that is put off goes into a slot as soon as one is
    /// free, and is offered again at the next visit.
    /// </summary>
    bool _hasOfferedWinPack, _hasOfferedPromotionPack;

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
        if (popup == ChampionsCeremony.Owner) MenuNavigation.NavigateForward(popup);
        else if (popup is not null) MenuNavigation.PopupShow(popup);
        else RateAndShareManager.Instance?.AllowShowPromptThisFrame();
    }

    SceneObject? CheckForTooManyPlayers() => Club.HasTooManyPlayers() ? TooManyPlayersPopup : null;

    SceneObject? ProcessRewardPacksAwarded()
    {
        if (RewardPackAwardsManager.Instance is not { } awards) return null;
        int tier = Club.Data.Tier, oldTier = Club.Data.PreviousTier;
        SceneObject? news = null;
        if (awards.AwardPackDueForUserPromotion)
            news = Award(isForAWin: false, PromotionPack(oldTier), oldTier, ref _hasOfferedPromotionPack);
        if (!awards.AwardPackDueForWinningMatch) return news;

        _winPack ??= DrawWinPack();
        if (news is null) return Award(isForAWin: true, _winPack.Value, tier, ref _hasOfferedWinPack);

        // One popup is enough if there is room for both.
        if (AddPack(_winPack.Value, tier) is not null) awards.Settle(forWin: true);
        return news;
    }

    SceneObject? Award(bool isForAWin, Pack.PackType type, int tier, ref bool hasOffered)
    {
        if (AddPack(type, tier) is { } slot)
        {
            RewardPackAwardsManager.Instance!.Settle(isForAWin);
            CardPackAwardedPopup.SetPackDetails(isForAWin, slot, type);
            return CardPackAwardedPopup.Owner;
        }
        if (hasOffered) return null;
        hasOffered = true;
        return CardPackNotAwardedPopup.SetPackDetails(isForAWin, type, tier) ? CardPackNotAwardedPopup.Owner : null;
    }

    SceneObject? CheckForTrophies()
    {
        if (UserStatsAccessor.GetUnseenTrophy() is not { } title) return null;
        title.Seen = true;
        UserStatsAccessor.UpdateSeenTrophies();
        if (title is { Type: UserStats.TrophyType.Champions, Tier: >= HockeyConstants.kNumberOfTiers - 1 })
        {
            ChampionsCeremony.CelebrateLeague();
            return ChampionsCeremony.Owner;
        }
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

using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>The tab of the store that sells packs of cards for the club.</summary>
public sealed partial class StorePlayers : Component
{
    public const string kAdPlacementNameDailyFreePack = DailyBonusReadyPopup.PlacementName;

    const string AdLocation = "PlayerStore";
    const float RefreshSeconds = 1;

    public required MenuNavigation MenuNavigation;
    public SceneObject? TooManyPlayersPopup;

    /// <summary>Without one, packs are bought with no question.</summary>
    public CardPackPopup? ConfirmPackPopup;
    /// <summary>A shelf that fits the screen has none.</summary>
    public ScrollRectEnsureVisible? ScrollRectEnsureVisible;

    /// <summary>The next time that the tab is shown, it scrolls to the daily pack.</summary>
    public bool CenterOnDailyPack;

    public required PlayerPackBronzeSilverGold PlayerPackBronze, PlayerPackSilver, PlayerPackGold;
    public required PlayerPackClub PackClub;
    public required PlayerPackDaily PackDaily;
    public required PlayerPackSpecialOffer PackSpecialOffer;

    public static bool DailyBonusReadyToUnlockViaAd =>
        FreeRewardsController.IsAdAvailable(kAdPlacementNameDailyFreePack) && SecondsToDailyPack == 0;

    static int SecondsToDailyPack =>
        (int)(AdvertisementController.Instance?.SecondsUntilAdCanBeShown(kAdPlacementNameDailyFreePack) ?? 0);

    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    public void OnButtonClickBronzePack() => Offer(PlayerPackBronze);
    public void OnButtonClickSilverPack() => Offer(PlayerPackSilver);
    public void OnButtonClickGoldPack() => Offer(PlayerPackGold);
    public void OnButtonClickClubPack() => Offer(PackClub);

    public void OnButtonClickDailyPack()
    {
        ReportTap("DailyPack");
        if (!FreeRewardsController.IsAdAvailable(kAdPlacementNameDailyFreePack)) return;
        DailyBonusReadyPopup.ShowDailyBonusReadyPopupWhenReady = true;
        AdvertisementController.Instance!.ShowAd(kAdPlacementNameDailyFreePack, AdLocation, allowConsentPrompt: true);
    }

    public void OnButtonClickSpecialOfferPack()
    {
        ReportTap("PackSpecialOffer");
        PackSpecialOffer.OnBuyButtonClick();
    }

    public void OnPackOpened()
    {
        if (TooManyPlayersPopup is not null && Club.HasTooManyPlayers()) MenuNavigation.PopupShow(TooManyPlayersPopup);
        Refresh();
    }

    public void Refresh()
    {
        PlayerPackBronze.Refresh();
        PlayerPackSilver.Refresh();
        PlayerPackGold.Refresh();
        PackDaily.Refresh();
        PackClub.Refresh();
        PackSpecialOffer.Refresh();
    }

    protected override void WhenEnabled()
    {
        Listen(PlayerPackBronze.PackOpening.PackOpeningCompleteEvent, OnPackOpened);
        Listen(AdvertisementPlacement.RewardGivenEvent, OnAdvertWatched);
        Repeat(Refresh, RefreshSeconds, RefreshSeconds).UntilHidden();
        Refresh();
        if (CenterOnDailyPack) Run(ScrollToDailyPack());
        CenterOnDailyPack = false;
    }

    protected override void WhenDisabled() => StopListening();

    IEnumerator<Wait> ScrollToDailyPack()
    {
        // The shelf is laid out at the end of the frame.
        yield return Wait.NextFrame;
        if (PackDaily.Button is { } pack) ScrollRectEnsureVisible?.CenterOnItem(pack.Owner.Rect);
    }

    static void ReportTap(string item) => StoreAction(StoreActionType.TapOnItem, nameof(Store.Tab.Players), item);

    void OnAdvertWatched(AdvertisementPlacement placement, AdvertisementPlacement.AdRewardType type, string id, int amount)
    {
        if (placement.PlacementName == kAdPlacementNameDailyFreePack) PackDaily.Open(daily: true);
    }

    void Offer(PlayerPackBase pack)
    {
        ReportTap(pack.VirtualItemName);
        if (ConfirmPackPopup is null) pack.OnBuyButtonClick();
        else
        {
            ConfirmPackPopup.SetStorePack(pack);
            MenuNavigation.PopupShow(ConfirmPackPopup.Owner);
        }
    }
}

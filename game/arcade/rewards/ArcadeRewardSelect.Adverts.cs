namespace ZazovaZido;

// An advert that is watched to its end earns a second card, and spares the player the one on his way out.
public sealed partial class ArcadeRewardSelect
{
    public const string kAdvertisementPlacementName = "PostMatchDoubleRewards";
    public const string kInterstitialPlacementName = "Interstitial", kLocationName = "RewardSelect";

    const float RetrySeconds = 1;

    /// <summary>It is shown and hidden with its parent.</summary>
    public Button? WatchAdButton;

    bool _rewardDoubled;

    SceneObject? WatchAdGroup => WatchAdButton?.Owner.Parent;

    public void WatchADPressed()
    {
        if (TryToShow(kAdvertisementPlacementName, progress: 0, allowConsentPrompt: true)) Run(WaitForAdvert());
    }

    public void OnRewardGivenEvent(AdvertisementPlacement placement, AdvertisementPlacement.AdRewardType rewardType,
        string rewardIdentifier, int rewardAmount)
    {
        if (rewardType != AdvertisementPlacement.AdRewardType.GameCustom) return;
        if (placement.PlacementName != kAdvertisementPlacementName) return;
        _rewardDoubled = true;
        ContinueGroup.SetActive(false);
        OfferCards();
    }

    void OfferSecondPick()
    {
        if (!IsDue(kAdvertisementPlacementName, progress: 0, allowConsentPrompt: true)) return;
        WatchAdButton?.Interactable = true;
        WatchAdGroup?.SetActive(true);
    }

    IEnumerator<Wait> WaitForAdvert()
    {
        WatchAdButton?.Interactable = false;
        WatchAdButton?.Owner.Below<Text>()?.Value = Localisation.Get("FreeRewards/FetchingAd");
        if (AdvertisementController.Instance is { IsAdShowing: false })
        {
            while (!TryToShow(kAdvertisementPlacementName, progress: 0, allowConsentPrompt: false))
                yield return Wait.Seconds(RetrySeconds);
        }
        WatchAdGroup?.SetActive(false);
    }

    static void ShowInterstitial() =>
        TryToShow(kInterstitialPlacementName, UserStatsAccessor.MatchesCompleted, allowConsentPrompt: false);

    static bool TryToShow(string placement, float progress, bool allowConsentPrompt) =>
        IsDue(placement, progress, allowConsentPrompt)
        && AdvertisementController.Instance!.ShowAd(placement, kLocationName, allowConsentPrompt);

    static bool IsDue(string placement, float progress, bool allowConsentPrompt)
    {
        if (AdvertisementController.Instance is not { } adverts) return false;
        adverts.EvaluateAdAvailable(placement, progress);
        return adverts.ShouldShowAd(placement, progress, allowConsentPrompt);
    }
}

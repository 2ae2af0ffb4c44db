namespace ZazovaZido;

// An advert that is watched to its end earns a second card, and spares the player the one on his way out.
public sealed partial class ArcadeRewardSelect
{
    public const string kAdvertisementPlacementName = "PostMatchDoubleRewards";
    public const string kLocationName = "RewardSelect";

    const float RetrySeconds = 1;

    /// <summary>It is shown and hidden with its parent.</summary>
    public required Button WatchAdButton;

    bool _rewardDoubled;

    SceneObject WatchAdGroup => WatchAdButton.Owner.Parent!;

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

        // Whoever leaves the game before he picks again finds the cards at the next start.
        Mode.Data.NewOpponentsRequired = true;
        Mode.Save();
        ContinueGroup.SetActive(false);
        OfferCards();
    }

    void OfferSecondPick()
    {
        if (!IsDue(kAdvertisementPlacementName, progress: 0, allowConsentPrompt: true)) return;
        WatchAdButton.Interactable = true;
        WatchAdButton.Owner.Below<Text>()?.Value = Localisation.Get("Adverts/SecondCard");
        WatchAdGroup.SetActive(true);
    }

    /// <summary>Tries until the network has an advert.</summary>
    IEnumerator<Wait> WaitForAdvert()
    {
        WatchAdButton.Interactable = false;
        WatchAdButton.Owner.Below<Text>()?.Value = Localisation.Get("FreeRewards/FetchingAd");
        if (GDPRConsentController.Instance is { } consent && consent.IsPromptActive())
        {
            // The question for consent shows the advert itself, if one is ready by then.
            // A press on the way out before that would give up the card that the player has asked for.
            ContinueGroup.SetActive(false);
            yield return Wait.Until(() => !consent.IsPromptActive());
            yield return Wait.RealSeconds(GDPRConsentController.SecondsBeforeAdvert);
            ContinueGroup.SetActive(true);
            ContinueButton.Select();
        }
        while (AdvertisementController.Instance is { IsAdShowing: false }
            && !TryToShow(kAdvertisementPlacementName, progress: 0, allowConsentPrompt: false))
        {
            yield return Wait.Seconds(RetrySeconds);
        }
        WatchAdGroup.SetActive(false);
    }

    static void ShowInterstitial() =>
        TryToShow(MatchLoader.kInterstitialPlacementName, UserStatsAccessor.MatchesCompleted, allowConsentPrompt: false);

    static bool TryToShow(string placement, float progress, bool allowConsentPrompt) =>
        AdvertisementController.Instance?.ShowAdIfDue(placement, progress, kLocationName, allowConsentPrompt) == true;

    static bool IsDue(string placement, float progress, bool allowConsentPrompt)
    {
        if (AdvertisementController.Instance is not { } adverts) return false;
        adverts.EvaluateAdAvailable(placement, progress);
        return adverts.ShouldShowAd(placement, progress, allowConsentPrompt);
    }
}

namespace ZazovaZido;

/// <summary>The game's one way to adverts, which it asks for by the name of a placement. An unknown name answers no.</summary>
public sealed class AdvertisementController : Singleton<AdvertisementController>
{
    Dictionary<string, AdvertisementPlacement> _adPlacementList = [];

    public bool IsAdShowing => Provider.IsAdShowing();
    public bool IsPerformingInitialFetch => Provider.IsPerformingInitialFetch();
    public bool IsFetchingRewardedAd => Provider.IsRewardedAdBeingFetched();
    public bool IsFetchingInterstitialAd => Provider.IsInterstitialAdBeingFetched();
    public bool WatchingInterstitialAd => Provider.IsInterstitialAdShowing();

    AdProvider Provider =>
        field ??= Owner.Get<AdProvider>() ?? throw new ContentException($"{Owner.Path} has no provider of adverts.");

    public AdvertisementPlacement? Placement(string placementName) => _adPlacementList.GetValueOrDefault(placementName);

    public void OverrideRewardIdentifierNextWatch(string placementName, string newRewardIdentifier) =>
        Placement(placementName)?.OverrideRewardIdentifierNextWatch(newRewardIdentifier);

    public void OverrideRewardAmountNextWatch(string placementName, int newRewardAmount) =>
        Placement(placementName)?.OverrideRewardAmountNextWatch(newRewardAmount);

    public void EvaluateAdAvailable(string placementName, float progress) =>
        Placement(placementName)?.EvaluateAdAvailability(progress);

    public bool HasReachedAdWatchLimit(string placementName) => Placement(placementName)?.HasReachedAdWatchLimit() ?? false;

    public float SecondsUntilAdCanBeShown(string placementName) =>
        Placement(placementName) is { IsRewarded: true, RewardedAdWatchLimiter: { } limiter }
            ? limiter.SecondsUntilAdCanBeShown()
            : 0;

    /// <param name="allowConsentPrompt">The player has asked for the advert, so he may be asked for his consent first.</param>
    public bool ShouldShowAd(string placementName, float progress, bool allowConsentPrompt) =>
        Placement(placementName) is { } placement
        && (AsksFirst(allowConsentPrompt) || placement.ShouldShowAd(Provider, progress));

    /// <summary>Says whether an advert has begun, or the question that leads to it.</summary>
    public bool ShowAd(string placementName, string location, bool allowConsentPrompt)
    {
        if (Placement(placementName) is not { } placement) return false;
        return AsksFirst(allowConsentPrompt)
            ? GDPRConsentController.Instance!.ShowPromptForConsentThenWatchAd(Provider, placement, location)
            : placement.ShowAdvert(Provider, location);
    }

    /// <summary>Evaluates a placement, and shows its advert if one is due.</summary>
    public bool ShowAdIfDue(string placementName, float progress, string location, bool allowConsentPrompt)
    {
        EvaluateAdAvailable(placementName, progress);
        return ShouldShowAd(placementName, progress, allowConsentPrompt) && ShowAd(placementName, location, allowConsentPrompt);
    }

    protected override void Established() =>
        _adPlacementList = Owner.AllBelow<AdvertisementPlacement>(includeInactive: true).ToDictionary(one => one.PlacementName);

    bool AsksFirst(bool allowed) =>
        allowed && Provider.IsWaitingForGDPRConsent && GDPRConsentController.Instance?.NeedToPromptForConsent() == true;
}

/*
 * Ties a named placement to its limiter, its reward and the provider that shows its advert.
 * ShouldShowAd asks the provider and the limiter, ShowAdvert starts the advert and records the
 * watch, and AdShowCompleted pays the reward if the showing succeeded. Overrides set before a
 * watch take the place of the configured reward until AdShowCompleted clears them, so they last
 * for one completed showing.
 */
using Nimbar.Analytics;
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>A place in the game at which an advert is offered for a reward, or shown between two screens.</summary>
public sealed class AdvertisementPlacement : Component
{
    /// <summary>What the game gives itself is paid by whoever listens to <see cref="RewardGivenEvent"/>.</summary>
    public enum AdRewardType { EconomyCurrency, EconomyItem, GameCustom }

    sealed class Events
    {
        public readonly Event<AdvertisementPlacement, string, bool> Attempted = new();
        public readonly Event<AdvertisementPlacement, AdRewardType, string, int> RewardGiven = new();
    }

    public required string PlacementName;
    public bool IsRewarded;
    public AdRewardType RewardType = AdRewardType.GameCustom;
    public string RewardIdentifier = "";
    public int RewardAmount;
    public AdWatchLimiterInterstitial? InterstitialAdWatchLimiter;
    public AdWatchLimiterRewarded? RewardedAdWatchLimiter;

    string? _overriddenRewardIdentifier;
    /// <summary>
    /// Null means no override, so an amount of 0 can itself be an override.
    /// </summary>
    int? _overriddenRewardAmount;

    /// <summary>An advert was asked for: where, and whether it began.</summary>
    public static Event<AdvertisementPlacement, string, bool> AttemptedStartAdvertEvent => World.Shared<Events>().Attempted;

    /// <summary>A watched advert has paid its reward: of which type, what, and how much.</summary>
    public static Event<AdvertisementPlacement, AdRewardType, string, int> RewardGivenEvent => World.Shared<Events>().RewardGiven;

    public string CurrentRewardIdentifier => _overriddenRewardIdentifier ?? RewardIdentifier;
    public int CurrentRewardAmount => _overriddenRewardAmount ?? RewardAmount;

    public void OverrideRewardIdentifierNextWatch(string identifier) => _overriddenRewardIdentifier = identifier;
    public void OverrideRewardAmountNextWatch(int amount) => _overriddenRewardAmount = amount;
    public bool HasReachedAdWatchLimit() => IsRewarded && RewardedAdWatchLimiter?.HasReachedWatchLimit() == true;

    public Currency? GetCurrencyGiven() =>
        IsRewarded && RewardType == AdRewardType.EconomyCurrency ? CurrencyCollection.GetCurrency(CurrentRewardIdentifier) : null;

    public VirtualItemInfo? GetItemGiven() => IsRewarded && RewardType == AdRewardType.EconomyItem
        ? VirtualItemInfoCollection.GetVirtualItemInfo(CurrentRewardIdentifier)
        : null;

    /// <summary>
    /// A rewarded limiter stores this answer, and ShouldShowAd reads it back when availability is
    /// random. An interstitial's answer is dropped here and worked out again when it is asked for.
    /// </summary>
    public void EvaluateAdAvailability(float progressMeasure)
    {
        if (IsRewarded) RewardedAdWatchLimiter?.EvaluateAvailability();
        else InterstitialAdWatchLimiter?.ShouldShowAd(progressMeasure);
    }

    /// <summary>
    /// The provider comes first, which may start a fetch, and the limiter is asked only if an
    /// advert is ready. A missing limiter yields null, which is not false, and so allows the
    /// advert.
    /// </summary>
    public bool ShouldShowAd(AdProvider provider, float progressMeasure) => IsRewarded
        ? provider.IsRewardedAdAvailable() && RewardedAdWatchLimiter?.ShouldShowAd() != false
        : provider.IsInterstitialAdAvailable() && InterstitialAdWatchLimiter?.ShouldShowAd(progressMeasure) != false;

    /// <summary>Says whether one was ready. It counts as watched from its start.</summary>
    public bool ShowAdvert(AdProvider provider, string? location)
    {
        location ??= "unknown";
        var type = IsRewarded ? Beaconry.AdvertType.Rewarded : Beaconry.AdvertType.Interstitial;
        // Only the provider is asked here. The limits are checked in ShouldShowAd, which a caller
        // has to ask beforehand.
        bool isReady = IsRewarded ? provider.IsRewardedAdAvailable() : provider.IsInterstitialAdAvailable();
        if (isReady)
        {
            Start(provider);
            Beaconry.LogMonetisationAdvertViewed(type, location, GetCurrencyGiven());
        }
        else Beaconry.LogMonetisationAdvertUnavailable(type, location, GetCurrencyGiven());
        AttemptedStartAdvertEvent.Raise(this, location, isReady);
        return isReady;
    }

    public void AdShowCompleted(bool success)
    {
        if (success && IsRewarded)
        {
            GetCurrencyGiven()?.AwardCurrency(CurrentRewardAmount, applyMultiplier: false);
            if (GetItemGiven() is { } item) Give(item);
            // Raised before the overrides are cleared, so that listeners are told what this watch
            // really paid.
            RewardGivenEvent.Raise(this, RewardType, CurrentRewardIdentifier, CurrentRewardAmount);
        }
        // Cleared after a failed showing too, so an unpaid override does not carry over to the
        // next watch.
        _overriddenRewardIdentifier = null;
        _overriddenRewardAmount = null;
    }

    void Start(AdProvider provider)
    {
        if (IsRewarded)
        {
            provider.ShowRewardedAd(this);
            RewardedAdWatchLimiter?.AdWatched();
            ClientSideMetricsController.Expected?.RewardedAdWatched();
        }
        else
        {
            provider.ShowInterstitialAd(this);
            // The interstitial limiter keeps no count of its own and reads its history from these
            // metrics, so only they are told.
            ClientSideMetricsController.Expected?.InterstitialAdWatched();
        }
    }

    void Give(VirtualItemInfo item)
    {
        // With an amount of 5, an item that may be owned several times is gifted 5 times and any
        // other once. An amount of 0 or less gifts nothing.
        int copies = item.IsMultipleOwnershipAllowed ? CurrentRewardAmount : Math.Min(CurrentRewardAmount, 1);
        for (int copy = 0; copy < copies; copy++)
            item.Gift(InventoryCollection.Root!, overwrite: true, autoEquip: true, overrideDependency: false);
    }
}

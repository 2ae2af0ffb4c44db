/*
 * Fetches, holds and shows one rewarded and one interstitial advert from a LocalAdNetwork, and
 * reports each step to its base class through the Trigger calls. Fetching waits for Initialise,
 * which runs from Started or when a consent status arrives. From then on, asking whether an advert
 * is available starts a fetch if none is ready, and the end of a showing forces the next fetch.
 * Load gives each advert a callback that carries the network's answers through ThreadSafeInvoker
 * to OnRewardedNews or OnInterstitialNews. Both kinds obey IsIdle: neither a fetch nor a showing
 * begins while an advert is showing.
 */
using TollmarkThreading;
using static ZazovaZido.GDPRConsentController;
using static ZazovaZido.LocalAdNetwork;

namespace ZazovaZido;

/// <summary>Talks to the advert network: passes the player's consent on, paces the fetches, and takes its answers.</summary>
public sealed class AdProviderAdMob : AdProvider
{
    /// <summary>The advert of one kind, and when the next may be asked for.</summary>
    sealed class Slot
    {
        /// <summary>
        /// Null until the first load, then replaced by each later one. A shown advert stays here
        /// with IsLoaded false until that happens.
        /// </summary>
        public Advert? Advert;
        public float TimeLastFetchRequested, SecondsBetweenFetches;
    }

    public const string kErrorReasonInternalError = "Internal error", kErrorReasonInvalidRequest = "Invalid request";
    public const string kErrorReasonNetworkError = "Network error", kErrorReasonNoFill = "No fill";

    public required LocalAdNetwork Network;
    public int MinSecondsBetweenFetches = 2, MaxSecondsBetweenFetches = 15;
    public bool WaitForGdprBeforeInitialising = true;

    readonly Slot _rewardedAd = new(), _interstitialAd = new();
    ConsentStatus _consent = ConsentStatus.kNotGiven;

    bool IsIdle => InitialiseState == AdInitialiseState.kFullyInitialised && !IsAdShowing();

    /// <summary>
    /// The texts must match exactly, so the network has to pass these same constants. Null or any
    /// other text becomes Unknown.
    /// </summary>
    public static FetchReason ConvertToFetchReason(string? errorMessage) => errorMessage switch
    {
        kErrorReasonInternalError => FetchReason.InternalError,
        kErrorReasonInvalidRequest => FetchReason.InvalidRequest,
        kErrorReasonNetworkError => FetchReason.NetworkError,
        kErrorReasonNoFill => FetchReason.NoFill,
        _ => FetchReason.Unknown,
    };

    public override bool IsRewardedAdAvailable()
    {
        if (IsReady(_rewardedAd)) return true;
        FetchRewardedAdvert(forceFetch: false);
        return false;
    }

    public override bool IsInterstitialAdAvailable()
    {
        if (IsReady(_interstitialAd)) return true;
        FetchInterstitialAdvert(forceFetch: false);
        return false;
    }

    public override void FetchRewardedAdvert(bool forceFetch)
    {
        if (IsRewardedAdBeingFetched() || !MayFetch(_rewardedAd, forceFetch)) return;
        TriggerRewardedFetchStarted();
        Load(_rewardedAd, isRewarded: true, OnRewardedNews);
    }

    public override void FetchInterstitialAdvert(bool forceFetch)
    {
        if (IsInterstitialAdBeingFetched() || !MayFetch(_interstitialAd, forceFetch)) return;
        TriggerInterstitialFetchStarted();
        Load(_interstitialAd, isRewarded: false, OnInterstitialNews);
    }

    public override void ShowRewardedAd(AdvertisementPlacement placement)
    {
        // An advert that is not loaded gets past this check. The network answers it with
        // FailedToShow, which ends the showing without success and asks for a new advert.
        if (!IsIdle || _rewardedAd.Advert is not { } advert) return;
        base.ShowRewardedAd(placement);
        Network.Show(advert);
    }

    public override void ShowInterstitialAd(AdvertisementPlacement placement)
    {
        if (!IsIdle || _interstitialAd.Advert is not { } advert) return;
        base.ShowInterstitialAd(placement);
        Network.Show(advert);
    }

    protected override void Created()
    {
        _rewardedAd.SecondsBetweenFetches = _interstitialAd.SecondsBetweenFetches = MinSecondsBetweenFetches;
        InitialiseState = AdInitialiseState.kWaitingForGDPRConsent;
        Listen(ConsentChangedEvent, OnConsentStatusChanged);
    }

    protected override void Started()
    {
        if (!WaitForGdprBeforeInitialising) Initialise();
        else if (GDPRConsentController.Instance?.CurrentConsentStatus is { } status) OnConsentStatusChanged(status);
    }

    void OnConsentStatusChanged(ConsentStatus status)
    {
        _consent = status;
        Initialise();
    }

    void Initialise()
    {
        // Has to come before the fetches: IsIdle demands this state, and without it even a forced
        // fetch is refused.
        InitialiseState = AdInitialiseState.kFullyInitialised;
        TriggerInitialFetchStarted();
        FetchRewardedAdvert(forceFetch: true);
        FetchInterstitialAdvert(forceFetch: true);
    }

    bool IsReady(Slot slot) => IsIdle && slot.Advert is { IsLoaded: true };

    /// <summary>
    /// Force skips the pause but not IsIdle. The pause runs from the last request, not from its
    /// answer: with 2 seconds, a request at 10.0 allows the next only after 12.0.
    /// </summary>
    bool MayFetch(Slot slot, bool forced) =>
        IsIdle && (forced || Time.RealNow - slot.TimeLastFetchRequested > slot.SecondsBetweenFetches);

    // The network answers on threads of its own.
    void Load(Slot slot, bool isRewarded, Action<News, string?> handle)
    {
        slot.TimeLastFetchRequested = Time.RealNow;
        slot.Advert = new(isRewarded, personalised: _consent != ConsentStatus.kNotGiven, (news, error) =>
            ThreadSafeInvoker.SafeInvoke(() =>
            {
                // An answer can arrive when this provider is no longer the one in the world, and
                // is then dropped.
                if (World.Find<AdProviderAdMob>() == this) handle(news, error);
            }));
        Network.Load(slot.Advert);
    }

    void OnRewardedNews(News news, string? error)
    {
        switch (news)
        {
            case News.Loaded:
                _rewardedAd.SecondsBetweenFetches = MinSecondsBetweenFetches;
                TriggerRewardedFetchCompleted(FetchReason.Success);
                break;
            case News.FailedToLoad:
                // With the defaults this is Min(2 * 2, 15) = 4 seconds, and a load that succeeds
                // brings it back to 2.
                _rewardedAd.SecondsBetweenFetches = Math.Min(2 * MinSecondsBetweenFetches, MaxSecondsBetweenFetches);
                TriggerRewardedFetchCompleted(ConvertToFetchReason(error));
                break;
            case News.Opening:
                AdAudioStarting.Raise();
                break;
            case News.EarnedReward or News.FailedToShow:
                EndRewarded(success: news == News.EarnedReward);
                break;
            case News.Closed:
                AdAudioFinishing.Raise();
                // A spot seen to the end sends EarnedReward before Closed, so its showing is
                // already over by now. The check keeps Closed from reporting a second end; a spot
                // closed early ends here, without a reward.
                if (IsRewardedAdShowing()) EndRewarded(success: false);
                break;
        }
    }

    void OnInterstitialNews(News news, string? error)
    {
        switch (news)
        {
            case News.Loaded or News.FailedToLoad:
                TriggerInterstitialFetchCompleted(news == News.Loaded ? FetchReason.Success : ConvertToFetchReason(error));
                break;
            case News.Opening:
                AdAudioStarting.Raise();
                break;
            case News.Closed or News.FailedToShow:
                // FailedToShow comes without an Opening before it, so there is no start of audio
                // to undo.
                if (news == News.Closed) AdAudioFinishing.Raise();
                TriggerIntersitialAdShownCompleted(success: news == News.Closed);
                FetchInterstitialAdvert(forceFetch: true);
                break;
        }
    }

    void EndRewarded(bool success)
    {
        // Reported first, because MayFetch refuses even a forced fetch while an advert counts as
        // showing.
        TriggerRewardedAdShownCompleted(success);
        FetchRewardedAdvert(forceFetch: true);
    }
}

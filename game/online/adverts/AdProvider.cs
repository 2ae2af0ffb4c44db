/*
 * Holds the state that advert networks share, while derived classes do the actual fetching and
 * showing. A derived class reports the start and the end of each fetch and the end of each show
 * through the Trigger methods; showing begins in the Show methods here. Step runs each frame and
 * drops a show or a fetch that has lasted too long. Results go to the placement being watched and
 * to events that belong to the world and not to a provider.
 */
using Nimbar.Analytics;

namespace ZazovaZido;

/// <summary>Keeps an advert of each kind ready, shows it, and tells the game how that went.</summary>
public abstract class AdProvider : Component
{
    public enum AdShowingState { kNoAdShowing, kRewardedAdShowing, kInterstitialAdShowing }

    public enum AdInitialiseState { kNotInitialised, kWaitingForGDPRConsent, kFullyInitialised }

    public enum FetchReason { Success, InternalError, NoFill, InvalidRequest, NetworkError, Unknown }

    /// <summary>
    /// Kept with the world, so that listeners can subscribe through the static properties without
    /// having a provider at hand.
    /// </summary>
    sealed class Events
    {
        public readonly Event AudioStarting = new(), AudioFinishing = new();
        public readonly Event<bool> Rewarded = new(), Interstitial = new(), Any = new();
    }

    /// <summary>After so many seconds a network that hasn't answered is given up.</summary>
    public const float kAdvertShowStateTimeout = 60, kAdvertFetchStateTimeout = 10;

    AdShowingState _currentShowingState;
    float _timeSetAdShowing;

    /// <summary>None while that fetch isn't under way.</summary>
    float? _timeInitialFetchStarted, _timeFetchRewardedStarted, _timeFetchInterstitialStarted;

    public static Event AdAudioStarting => World.Shared<Events>().AudioStarting;
    public static Event AdAudioFinishing => World.Shared<Events>().AudioFinishing;

    // Each says whether the advert was seen to its end; a reward has been paid by then.
    public static Event<bool> RewardedAdShowCompleted => World.Shared<Events>().Rewarded;
    public static Event<bool> InterstitialAdShowCompleted => World.Shared<Events>().Interstitial;
    public static Event<bool> AdShowCompleted => World.Shared<Events>().Any;

    public AdvertisementPlacement? PlacementBeingWatched { get; private set; }
    /// <summary>
    /// Starts as kNotInitialised, the zero value, and is moved on only by derived classes.
    /// </summary>
    public AdInitialiseState InitialiseState { get; protected set; }
    public bool IsWaitingForGDPRConsent => InitialiseState == AdInitialiseState.kWaitingForGDPRConsent;

    public bool IsAdShowing() => _currentShowingState != AdShowingState.kNoAdShowing;
    public bool IsRewardedAdShowing() => _currentShowingState == AdShowingState.kRewardedAdShowing;
    public bool IsInterstitialAdShowing() => _currentShowingState == AdShowingState.kInterstitialAdShowing;
    public bool IsPerformingInitialFetch() => _timeInitialFetchStarted is not null;
    public bool IsRewardedAdBeingFetched() => _timeFetchRewardedStarted is not null;
    public bool IsInterstitialAdBeingFetched() => _timeFetchInterstitialStarted is not null;

    public abstract bool IsRewardedAdAvailable();
    public abstract bool IsInterstitialAdAvailable();
    public abstract void FetchRewardedAdvert(bool forceFetch);
    public abstract void FetchInterstitialAdvert(bool forceFetch);

    /// <summary>
    /// An override has to call this, or neither the showing state nor the placement to be told of
    /// the result is set.
    /// </summary>
    public virtual void ShowRewardedAd(AdvertisementPlacement placement) => Begin(AdShowingState.kRewardedAdShowing, placement);

    public virtual void ShowInterstitialAd(AdvertisementPlacement placement) =>
        Begin(AdShowingState.kInterstitialAdShowing, placement);

    protected override void Step()
    {
        // Giving up changes the state alone; the completion events are raised only by EndShow.
        if (Time.RealNow - _timeSetAdShowing >= kAdvertShowStateTimeout) _currentShowingState = AdShowingState.kNoAdShowing;
        GiveUp(ref _timeInitialFetchStarted);
        GiveUp(ref _timeFetchRewardedStarted);
        GiveUp(ref _timeFetchInterstitialStarted);

        static void GiveUp(ref float? started)
        {
            // With no fetch under way the difference is null and the comparison false, so nothing
            // happens. A fetch begun at second 5 is dropped from second 15 on.
            if (Time.RealNow - started >= kAdvertFetchStateTimeout) started = null;
        }
    }

    /// <summary>
    /// A repeated call keeps the first start time, so asking again does not put off the timeout.
    /// </summary>
    protected void TriggerInitialFetchStarted() => _timeInitialFetchStarted ??= Time.RealNow;
    protected void TriggerRewardedFetchStarted() => _timeFetchRewardedStarted ??= Time.RealNow;
    protected void TriggerInterstitialFetchStarted() => _timeFetchInterstitialStarted ??= Time.RealNow;

    protected void TriggerRewardedFetchCompleted(FetchReason reason)
    {
        _timeFetchRewardedStarted = null;
        EndFetch(Beaconry.AdvertType.Rewarded, reason);
    }

    protected void TriggerInterstitialFetchCompleted(FetchReason reason)
    {
        _timeFetchInterstitialStarted = null;
        EndFetch(Beaconry.AdvertType.Interstitial, reason);
    }

    protected void TriggerRewardedAdShownCompleted(bool success) => EndShow(RewardedAdShowCompleted, success);
    protected void TriggerIntersitialAdShownCompleted(bool success) => EndShow(InterstitialAdShowCompleted, success);

    void Begin(AdShowingState state, AdvertisementPlacement placement)
    {
        _currentShowingState = state;
        _timeSetAdShowing = Time.RealNow;
        PlacementBeingWatched = placement;
    }

    void EndFetch(Beaconry.AdvertType type, FetchReason reason)
    {
        // The end of a fetch of either kind also ends the initial one, whatever the reason.
        _timeInitialFetchStarted = null;
        // A network error is left out of the report, as success is. Other reasons are logged under
        // the derived class's name, an underscore and the reason, ending for example in _NoFill.
        if (reason is not (FetchReason.Success or FetchReason.NetworkError))
            Beaconry.LogMonetisationAdvertUnavailable(type, $"{GetType().Name}_{reason}", currency: null);
    }

    void EndShow(Event<bool> completed, bool success)
    {
        // The placement comes first, so that listeners find its result already dealt with. The
        // event of the kind follows, then the common one, and the state is cleared only after
        // both.
        PlacementBeingWatched?.AdShowCompleted(success);
        completed.Raise(success);
        AdShowCompleted.Raise(success);
        _currentShowingState = AdShowingState.kNoAdShowing;
    }
}

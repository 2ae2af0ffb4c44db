/*
 * Holds the current user's play record, fetched from the managed store on first need and dropped
 * at each write or reload. Step adds play time to it and, in the menus, writes it from time to
 * time; matches and adverts go through Change, which writes at once. The reading methods hand out
 * single figures, and offers are chosen and logged against the same record.
 */
using Nimbar.Analytics;
using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Keeps the record of how much the user plays, by which adverts are rationed. Without a user all is 0.</summary>
public sealed class ClientSideMetricsController : Singleton<ClientSideMetricsController>
{
    public const string kPersistentFileName = "ClientSideMetricsSave";
    /// <summary>
    /// HasSeenOfferID and ClientSideOfferShown refuse numbers below 1, so handing this to the log
    /// methods does nothing.
    /// </summary>
    public const int NoOffer = -1;

    /// <summary>
    /// 15900 seconds of play are 4 hours and 25 minutes.
    /// </summary>
    const int FirstOffer = 1, SecondsBeforeFirstOffer = 15900;
    const float SecondsBetweenLooksAtTheClock = 1;

    /// <summary>
    /// Null until fetched, and while there is no user; each use of Record then tries again.
    /// </summary>
    ClientSideMetricsData? record;
    float nextLook;

    /// <summary>The instance, for those to whom its absence is worth a line in the log.</summary>
    public static ClientSideMetricsController? Expected
    {
        get
        {
            if (Instance is null) Log.Info("ERROR: Client Side Metrics are not initialised!");
            return Instance;
        }
    }

    /// <summary>Kept between writes and reloads, since asking the store for it allocates.</summary>
    ClientSideMetricsData? Record => record ??= CloudServices.CurrentUserID is null
        ? null
        : DataObjectManager.GetOrCreateFullyManagedDataObject<ClientSideMetricsData>(kPersistentFileName, this);

    public double GameUsageTime() => Record?.GameUsageTime ?? 0;
    public int CoreLoopsTotal() => Record?.CoreLoopsPlayedAllTime ?? 0;
    public int CoreLoopsToday() => Record?.CoreLoopsPlayedToday ?? 0;
    public double InterstitialAdGameTimeLastWatched() => Record?.InterstitialAdGameTimeLastWatched ?? 0;
    public int InterstitialAdCoreLoopsLastWatched() => Record?.InterstitialAdCoreLoopsLastWatched ?? 0;
    public double RewardedAdGameTimeLastWatched() => Record?.RewardedAdGameTimeLastWatched ?? 0;
    public int RewardedAdWatchesInLast24Hours() => InLastDay(ClientSideMetricsEventData.Rewarded);
    public int InterstitialAdWatchesInLast24Hours() => InLastDay(ClientSideMetricsEventData.Interstitial);
    public int RewardedAdWatchesInTotal() => Record?.RewardedAdWatchedAlltime ?? 0;
    public int InterstitialAdWatchesInTotal() => Record?.InterstitialAdWatchedAlltime ?? 0;

    public void CoreLoopPlayed() => Change(data => data.CoreLoopPlayed());
    public void RewardedAdWatched() => Change(data => data.RewardedAdWatched());
    public void InterstitialAdWatched() => Change(data => data.InterstitialAdWatched());
    public void DebugSetGameUsageTime(int seconds) => Record?.GameUsageTime = seconds;

    public int CheckForClientSideOffers() =>
        Record is { GameUsageTime: >= SecondsBeforeFirstOffer } data && !data.HasSeenOfferID(FirstOffer)
        && !InAppPurchase.HasCompletedAnyPurchase ? FirstOffer : NoOffer;

    public void LogClientSideOfferShown(int offerID, string locationShown)
    {
        // Only the first showing of an offer is new, so a second one is neither reported nor
        // saved.
        if (Record?.ClientSideOfferShown(offerID) != true) return;
        Beaconry.LogClientSideOfferViewed(offerID, locationShown);
        SaveData();
    }

    public void LogClientSideOfferAccepted(int offerID, string locationShown)
    {
        if (Record?.HasSeenOfferID(offerID) == true) Beaconry.LogClientSideOfferAccepted(offerID, locationShown);
    }

    public bool SaveData()
    {
        // Dropped before the write, so the next reader fetches the record anew; don't hold on to
        // one across this call.
        record = null;
        return DataObjectManager.SetModifiedFullyManagedDataObject<ClientSideMetricsData>(kPersistentFileName)
            == CloudServices.WriteCloudSaveDataObjectStatus.SaveSuccessful;
    }

    protected override void Established() => Listen(DataObjectManager.OnDataObjectsReloaded, () => record = null);

    protected override void Step()
    {
        // Comes before the early return, since otherwise just one step's time in each second would
        // count.
        Record?.UpdateGameUsageTime(Time.Delta);
        if (Time.RealNow < nextLook || Record is not { } data) return;
        nextLook = Time.RealNow + SecondsBetweenLooksAtTheClock;

        // Outside the menus a write would be felt; the end of a match catches up with it.
        if (MenuNavigation.Instance is null) return;
        data.CheckForNewDay();
        if (data.UpdateCloudSaveTime()) SaveData();
    }

    /// <summary>
    /// The day is measured in play time. If yesterday began at 1000 seconds, today at 1600, and
    /// 1800 are reached, 200 are played today, so events from 1000 + 200 = 1200 on count.
    /// </summary>
    int InLastDay(string eventType) => Record?.GetEventsInLast24HoursUsageOfType(eventType) ?? 0;

    void Change(Action<ClientSideMetricsData> change)
    {
        if (Record is not { } data) return;
        // Must come before the change: a new day sets today's counts to 0 and would wipe it. After
        // 5 matches yesterday, today's first gives 1.
        data.CheckForNewDay();
        change(data);
        SaveData();
    }
}

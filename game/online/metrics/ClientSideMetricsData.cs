using Nimbar.Cloud.CloudSaveData;
using Nimbar.Cloud;
using Nimbar.Device;
using static ClientSideMetricsEventData;

/// <summary>
/// How much a user plays, and when he has seen adverts. Its name, which has no namespace, and its members are a format.
/// </summary>
[Serializable]
public sealed class ClientSideMetricsData : IDataObject
{
    public const double kGameTimeSaveIntervalSeconds = 60, kCloudSaveIntervalSeconds = 240;
    public const int kMaxDaysOfWatchData = 7;

    /// <summary>The oldest first.</summary>
    public List<ClientSideMetricsEventData> AdWatchEvents = [];
    public List<int> ClientSideOffersShown = [];

    public double GameUsageTime { get; set; }
    public double LastSavedGameUsageTime { get; private set; }
    public long LastCloudSaveSecondsSince2001 { get; private set; }
    public int CurrentDayNumber { get; private set; } = -1;
    public int PreviousDayNumber { get; private set; }

    /// <summary>On how many days he has played.</summary>
    public int RetainedDays { get; private set; }
    public int RewardedAdWatchedToday { get; private set; }
    public int RewardedAdWatchedAlltime { get; private set; }
    public double RewardedAdRealTimeLastWatched { get; private set; }
    public double RewardedAdGameTimeLastWatched { get; private set; }
    public int RewardedAdCoreLoopsLastWatched { get; private set; }
    public int InterstitialAdWatchedToday { get; private set; }
    public int InterstitialAdWatchedAlltime { get; private set; }
    public double InterstitialAdRealTimeLastWatched { get; private set; }
    public double InterstitialAdGameTimeLastWatched { get; private set; }
    public int InterstitialAdCoreLoopsLastWatched { get; private set; }
    public int CoreLoopsPlayedToday { get; private set; }
    public int CoreLoopsPlayedAllTime { get; private set; }
    public double CoreLoopRealTimeLastPlayed { get; private set; }
    public double CoreLoopGameTimeLastPlayed { get; private set; }

    static double Now => Timing.SecondsSince2001Epoch;

    public void InitialiseToDefaults(object? parentObject) => BeginDay();

    public void UpdateGameUsageTime(double elapsed)
    {
        GameUsageTime += Math.Max(elapsed, 0);
        if (GameUsageTime - LastSavedGameUsageTime > kGameTimeSaveIntervalSeconds) LastSavedGameUsageTime = GameUsageTime;
    }

    public void CheckForNewDay()
    {
        if (RetainedDays == 0) SetRetainedDays();
        if (CloudServices.DaysSinceInstall != CurrentDayNumber) BeginDay();
    }

    /// <summary>Says whether it is time to write the record.</summary>
    public bool UpdateCloudSaveTime()
    {
        long now = Timing.SecondsSince2001Epoch;
        if (Math.Abs(now - LastCloudSaveSecondsSince2001) <= kCloudSaveIntervalSeconds) return false;
        LastCloudSaveSecondsSince2001 = now;
        return true;
    }

    public void CoreLoopPlayed()
    {
        CoreLoopRealTimeLastPlayed = Now;
        CoreLoopGameTimeLastPlayed = GameUsageTime;
        CoreLoopsPlayedToday++;
        CoreLoopsPlayedAllTime++;
        Note(CoreLoop);
    }

    public void RewardedAdWatched()
    {
        RewardedAdRealTimeLastWatched = Now;
        RewardedAdGameTimeLastWatched = GameUsageTime;
        RewardedAdCoreLoopsLastWatched = CoreLoopsPlayedAllTime;
        RewardedAdWatchedToday++;
        RewardedAdWatchedAlltime++;
        Note(Rewarded);
    }

    public void InterstitialAdWatched()
    {
        InterstitialAdRealTimeLastWatched = Now;
        InterstitialAdGameTimeLastWatched = GameUsageTime;
        InterstitialAdCoreLoopsLastWatched = CoreLoopsPlayedAllTime;
        InterstitialAdWatchedToday++;
        InterstitialAdWatchedAlltime++;
        Note(Interstitial);
    }

    public bool HasSeenOfferID(int offerID) => offerID > 0 && ClientSideOffersShown.Contains(offerID);

    /// <summary>Says whether it is new to him.</summary>
    public bool ClientSideOfferShown(int offerID)
    {
        if (offerID <= 0 || HasSeenOfferID(offerID)) return false;
        ClientSideOffersShown.Add(offerID);
        return true;
    }

    /// <summary>-1 for a day that the history doesn't know.</summary>
    public double GetGameTimeStartOfRetainedDay(int retainedDay) =>
        AdWatchEvents.Find(entry => entry.EventName == Day && entry.RetainedDay == retainedDay)?.GameTime ?? -1;

    public double GetTodaysGameTimeUsageDuration() => GameUsageTime - Math.Max(GetGameTimeStartOfRetainedDay(RetainedDays), 0);

    /// <summary>Today's, and those of his day before from as far into it as he has played today.</summary>
    public int GetEventsInLast24HoursUsageOfType(string eventType)
    {
        double today = GetGameTimeStartOfRetainedDay(RetainedDays), yesterday = GetGameTimeStartOfRetainedDay(RetainedDays - 1);
        if (today < 0) return 0;
        double from = yesterday < 0 ? today : Math.Min(today, yesterday + GetTodaysGameTimeUsageDuration());
        return AdWatchEvents.Count(entry => entry.EventName == eventType && entry.GameTime >= from);
    }

    public void FixUpRetainedDaysInEvents() =>
        AdWatchEvents = AdWatchEvents.ConvertAll(entry => entry.RetainedDay == 0 ? entry with { RetainedDay = 1 } : entry);

    void BeginDay()
    {
        PreviousDayNumber = CurrentDayNumber;
        CurrentDayNumber = CloudServices.DaysSinceInstall;
        SetRetainedDays();
        Note(Day);
        RewardedAdWatchedToday = InterstitialAdWatchedToday = CoreLoopsPlayedToday = 0;
        AdWatchEvents.RemoveAll(entry => entry.RetainedDay < RetainedDays - kMaxDaysOfWatchData);
    }

    void SetRetainedDays() => RetainedDays = Math.Max(CloudServices.TotalRetainedDays, 1);
    void Note(string eventName) => AdWatchEvents.Add(new(eventName, Now, GameUsageTime, RetainedDays));
}

/// <summary>One entry in the history of a user's play. Its name, which has no namespace, and its members are a format.</summary>
/// <param name="RealTime">In seconds since 2001.</param>
/// <param name="GameTime">In seconds that he had spent in the game.</param>
[Serializable]
public sealed record ClientSideMetricsEventData(string EventName, double RealTime, double GameTime, int RetainedDay)
{
    public const string Day = "Day", CoreLoop = "CoreLoop", Rewarded = "Rew", Interstitial = "Int";
}

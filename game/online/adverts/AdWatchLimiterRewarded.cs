using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Device;
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Rations the adverts of one rewarded placement: by a pause, by the day, by the match, and by chance.</summary>
public sealed class AdWatchLimiterRewarded : Component
{
    enum EvaluatedAvailability { kNotEvaluated, kEvaluatedAvailable, kEvaluatedNotAvailable }

    public const string kPersistentFileNamePrefix = "AdLimiterSave";
    public const int kDisallowWatchThreshhold = 10000;
    public const double kRemoteSettingsRefreshInterval = 60;

    /// <summary>Names its record, and the key-values that tune it.</summary>
    public string Identifier = "unknown";
    public float MinSecondsBetweenWatches;

    /// <summary>0 is no limit.</summary>
    public int DailyWatchLimit = 4, DailyWatchLimitForPayers = 4;
    public bool DiminishLimitOverTime;
    public float DiminishAmountPerRetainedDay;
    public int MinDiminishedLimit;

    /// <summary>A core loop is a match.</summary>
    public bool WatchLimitPerCoreLoop;
    public int PerCoreLoopWatchLimit = 1;

    /// <summary>The chance is taken once for each evaluation.</summary>
    public bool RandomAvailability;
    public float AvailabilityProbability = 1;

    /// <summary>Above 0: at the limit, one watch comes back after so long without one.</summary>
    public int ReallowAfterSeconds;
    public bool ReevaluateAfterAdWatch;

    EvaluatedAvailability _lastEvaluatedAvailability;
    double _timeRemoteSettingsRefreshed;
    int _watchesThisCoreLoop, _currentCoreLoopCount;

    static double Now => Timing.SecondsSince2001Epoch;
    string SaveDataFilename => $"{kPersistentFileNamePrefix}_{Identifier}";

    public bool ShouldShowAd() =>
        RandomAvailability ? _lastEvaluatedAvailability == EvaluatedAvailability.kEvaluatedAvailable : EvaluateAvailability();

    public bool HasReachedWatchLimit() => UpToDateRecord()?.WatchAccumulator >= kDisallowWatchThreshhold;
    public bool IsWithinCoreLoopLimit() => !WatchLimitPerCoreLoop || _watchesThisCoreLoop < PerCoreLoopWatchLimit;

    public float SecondsUntilAdCanBeShown() =>
        UpToDateRecord() is { } record ? (float)Math.Max(0, MinSecondsBetweenWatches - (Now - record.TimeLastAdWatched)) : 0;

    public bool EvaluateAvailability()
    {
        bool isAvailable = UpToDateRecord() is not { } record
            || Now - record.TimeLastAdWatched >= MinSecondsBetweenWatches
            && record.WatchAccumulator < kDisallowWatchThreshhold && IsWithinCoreLoopLimit()
            && (!RandomAvailability || AvailabilityProbability >= Rng.Value);
        _lastEvaluatedAvailability =
            isAvailable ? EvaluatedAvailability.kEvaluatedAvailable : EvaluatedAvailability.kEvaluatedNotAvailable;
        return isAvailable;
    }

    public void AdWatched()
    {
        if (UpToDateRecord() is not { } record) return;
        _watchesThisCoreLoop++;
        record.WatchAccumulator += ShareOfAWatch(record);
        record.TimeLastAdWatched = Now;
        record.TotalAdWatchCount++;
        record.TodaysAdWatchCount++;
        SaveData();
        _lastEvaluatedAvailability = EvaluatedAvailability.kNotEvaluated;
        if (ReevaluateAfterAdWatch) EvaluateAvailability();
    }

    /// <summary>It may be another player now, who happens to have played as many matches.</summary>
    protected override void Created() => Listen(DataObjectManager.OnDataObjectsReloaded, () =>
    {
        _watchesThisCoreLoop = 0;
        _lastEvaluatedAvailability = EvaluatedAvailability.kNotEvaluated;
        _timeRemoteSettingsRefreshed = 0;
    });

    /// <summary>Whatever time and matches have changed is caught up with when somebody asks. None without a user.</summary>
    AdvertisementWatchLimiterData? UpToDateRecord()
    {
        int? coreLoops = ClientSideMetricsController.Instance?.CoreLoopsTotal();
        if (coreLoops != _currentCoreLoopCount) _watchesThisCoreLoop = 0;
        _currentCoreLoopCount = coreLoops ?? 0;

        var record = DataObjectManager.GetOrCreateFullyManagedDataObject<AdvertisementWatchLimiterData>(SaveDataFilename, this);
        if (record is null) return null;
        if (record.RetainedDays == 0) record.CountRetainedDays();
        if (record.CurrentDayNumber != CloudServices.DaysSinceInstall) ResetWatchLimiterForNewDay(record);
        if (Math.Abs(Now - _timeRemoteSettingsRefreshed) > kRemoteSettingsRefreshInterval) ReadTuning();

        // A watch on a device whose clock is ahead must not lock the placement until this one has caught up.
        record.TimeLastAdWatched = Math.Min(record.TimeLastAdWatched, Now);
        ReturnAWatch(record);
        return record;
    }

    static int GetRetainedDaysNotIncludingFirstDay(AdvertisementWatchLimiterData record) =>
        Math.Max(0, record.RetainedDays - 1);

    void ResetWatchLimiterForNewDay(AdvertisementWatchLimiterData record)
    {
        record.BeginDay(CloudServices.DaysSinceInstall);
        SaveData();
    }

    void ReturnAWatch(AdvertisementWatchLimiterData record)
    {
        if (record.WatchAccumulator < kDisallowWatchThreshhold || ReallowAfterSeconds <= 0) return;
        if (Now - record.TimeLastAdWatched <= ReallowAfterSeconds) return;
        record.WatchAccumulator -= ShareOfAWatch(record);
        record.TimeLastAdWatched = Now;
        SaveData();
    }

    /// <summary>Key-values are whole numbers, so the probability is given in per cent.</summary>
    void ReadTuning()
    {
        _timeRemoteSettingsRefreshed = Now;
        string id = Identifier.ToLowerInvariant();
        MinSecondsBetweenWatches =
            Tuned(Identifier + "-SecsBtwnWatch") ?? Tuned(id + "AdSecondsBetweenWatches") ?? MinSecondsBetweenWatches;
        DailyWatchLimit = Tuned(id + "AdDailyWatchCap") ?? DailyWatchLimit;
        DailyWatchLimitForPayers = Tuned(id + "AdDailyWatchCapForPayers") ?? DailyWatchLimitForPayers;
        ReallowAfterSeconds = Tuned(id + "AdReallowTimeSeconds") ?? ReallowAfterSeconds;
        AvailabilityProbability = Tuned(id + "AvailProbability") / 100f ?? AvailabilityProbability;

        static int? Tuned(string key)
        {
            int value = KeyValues.GetKeyValue(key, 0, out bool exists);
            return exists ? value : null;
        }
    }

    /// <summary>Rounded up, so that a limit of 3 is reached with the third watch.</summary>
    int ShareOfAWatch(AdvertisementWatchLimiterData record)
    {
        int limit = InAppPurchase.HasCompletedAnyPurchase ? DailyWatchLimitForPayers : DailyWatchLimit;
        if (DiminishLimitOverTime)
        {
            float lost = DiminishAmountPerRetainedDay * GetRetainedDaysNotIncludingFirstDay(record);
            limit = Math.Max(MinDiminishedLimit, (int)MathF.Ceiling(limit - lost));
        }
        return limit > 0 ? (kDisallowWatchThreshhold + limit - 1) / limit : 0;
    }

    void SaveData() => DataObjectManager.SetModifiedFullyManagedDataObject<AdvertisementWatchLimiterData>(SaveDataFilename);
}

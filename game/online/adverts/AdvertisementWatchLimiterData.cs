using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;

/// <summary>
/// How often one placement's adverts were watched. Its name, which has no namespace, and its members are a format.
/// </summary>
[Serializable]
public sealed class AdvertisementWatchLimiterData : IDataObject
{
    const int LastDayCounted = 1000;

    public int CurrentDayNumber { get; set; }

    /// <summary>How much of today's limit is used, in ten-thousandths.</summary>
    public int WatchAccumulator { get; set; }

    /// <summary>In seconds since 2001.</summary>
    public double TimeLastAdWatched { get; set; }
    public int TotalAdWatchCount { get; set; }
    public int TodaysAdWatchCount { get; set; }
    public int RetainedDays { get; set; }

    public void InitialiseToDefaults(object? parentObject) => BeginDay(CloudServices.DaysSinceInstall);
    public void CountRetainedDays() => RetainedDays = CloudServices.GetRetainedDayCount(0, LastDayCounted);

    public void BeginDay(int day)
    {
        CountRetainedDays();
        CurrentDayNumber = day;
        WatchAccumulator = TodaysAdWatchCount = 0;
    }
}

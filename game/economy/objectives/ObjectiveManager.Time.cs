using Nimbar.Device;
using static ZazovaZido.Objective;

namespace ZazovaZido;

// The ends of days and terms.
public sealed partial class ObjectiveManager
{
    const float DayTimerSeconds = 1;

    static SeasonPassEntry? Season => SeasonPassController.Instance?.CurrentSeasonPassEntry;

    public static DateTime GetDateFromTimeStamp(long secondsSince2001) => TollmarkTimestampAttribute.GetValue(secondsSince2001);
    public static long SecondsSince2001() => Timing.SecondsSince2001Epoch;
    public static long SecondsSince2001(DateTime dateTime) => (long)(dateTime - TollmarkTimestampAttribute.kEpoch).TotalSeconds;

    public TimeSpan GetDailyTimeRemaining() => TimeUntil(GetDateFromTimeStamp(Data.Daily.ExpiryTime));

    public TimeSpan GetLongTermTimeRemaining() => Season is { } season
        ? TimeUntil(season.StartDateTime.AddDays(season.SeasonPass.TermDuration * (season.CurrentTerm + 1)))
        : TimeSpan.Zero;

    protected override void WhenEnabled() => Repeat(WatchTheDay, delay: 0, DayTimerSeconds).UntilHidden();

    static TimeSpan TimeUntil(DateTime moment) => TimeSpan.FromTicks(Math.Max(0, (moment - Timing.CurrentTime).Ticks));

    void WatchTheDay()
    {
        // A match counts for the day in which it began.
        bool isOver = !Data.Daily.Expired && Data.Daily.ExpiryTime < SecondsSince2001();
        if (isOver && MatchLoader.Instance is not { IsResultDue: true }) EndTheDay();
        if (Season is { } season) Data.Daily.ExpiryTime = Math.Min(Data.Daily.ExpiryTime, season.EndTime);
    }

    void EndTheDay()
    {
        foreach (var list in (ReadOnlySpan<ObjectiveList>)[Data.Daily, Data.Meta])
        {
            list.ChangeStatus(ObjectiveStatus.InProgress, ObjectiveStatus.Expired);
            list.Expired = true;
        }
        SeasonPassController.Instance?.Report(Metrics.ObjectiveActionType.Expire, forced: false, Season);
        Save();
    }
}

/*
 * Ties a number of seconds to an epoch and a way of showing it. GetTime adds the seconds to the
 * epoch and converts to the display kind, while GetSecondsSinceEpoch goes back through UTC. The
 * two derived attributes fix the epoch and add a static GetValue that needs no attribute instance.
 */
using Nimbar.Native;

namespace ZazovaZido;

/// <summary>Marks a whole number as seconds since an epoch, and turns it into a date.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class TimestampAttribute(DateTime epoch, DateTimeKind displayKind, TimestampAttribute.ShowMode mode) : Attribute
{
    /// <summary>
    /// Both derived attributes take default as their mode, which is the first member, so reordering
    /// changes what they show.
    /// </summary>
    public enum ShowMode { MonthDayYear, MonthDayYearHour, MonthDayYearHourMinute, MonthDayYearHourMinuteSecond }

    public TimestampAttribute(int year, int month, int day, int hour, int minute,
        DateTimeKind displayKind = DateTimeKind.Utc, ShowMode mode = ShowMode.MonthDayYear)
        : this(new DateTime(year, month, day, hour, minute, 0, DateTimeKind.Utc), displayKind, mode) { }

    public DateTime Epoch => epoch;
    public DateTimeKind DisplayKind => displayKind;
    public ShowMode Mode => mode;

    public DateTime GetTime(long seconds) => displayKind switch
    {
        DateTimeKind.Local => epoch.AddSeconds(seconds).ToLocalTime(),
        DateTimeKind.Utc => epoch.AddSeconds(seconds).ToUniversalTime(),
        _ => epoch.AddSeconds(seconds),
    };

    /// <summary>
    /// The cast drops the fraction: 60.5 seconds after the epoch gives 60. A date of unspecified
    /// kind is taken as local time.
    /// </summary>
    public long GetSecondsSinceEpoch(DateTime date) => (long)(date.ToUniversalTime() - epoch).TotalSeconds;
}

/// <summary>Marks a whole number as seconds since the beginning of 2001.</summary>
public sealed class TollmarkTimestampAttribute(DateTimeKind displayKind = DateTimeKind.Utc,
    TimestampAttribute.ShowMode mode = default)
    : TimestampAttribute(kEpoch, displayKind, mode)
{
    public static readonly DateTime kEpoch = PluginHelpers.TOLLMARK_EPOCH;

    /// <summary>
    /// The result keeps the kind of kEpoch, with no conversion to a display kind.
    /// </summary>
    public static DateTime GetValue(long seconds) => kEpoch.AddSeconds(seconds);
}

/// <summary>Marks a whole number as seconds since the beginning of 1970.</summary>
public sealed class UnixTimestampAttribute(DateTimeKind displayKind = DateTimeKind.Utc,
    TimestampAttribute.ShowMode mode = default)
    : TimestampAttribute(kEpoch, displayKind, mode)
{
    public static readonly DateTime kEpoch = PluginHelpers.UNIX_EPOCH;

    public static DateTime GetValue(long seconds) => kEpoch.AddSeconds(seconds);
}

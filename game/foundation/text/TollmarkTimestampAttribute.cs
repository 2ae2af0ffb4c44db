using Nimbar.Native;

namespace ZazovaZido;

/// <summary>Marks a whole number as seconds since the beginning of 2001.</summary>
public sealed class TollmarkTimestampAttribute(DateTimeKind displayKind = DateTimeKind.Utc,
    TimestampAttribute.ShowMode mode = default)
    : TimestampAttribute(kEpoch, displayKind, mode)
{
    public static readonly DateTime kEpoch = PluginHelpers.TOLLMARK_EPOCH;

    public static DateTime GetValue(long seconds) => kEpoch.AddSeconds(seconds);
}

using Nimbar.Native;

namespace ZazovaZido;

/// <summary>Marks a whole number as seconds since the beginning of 1970.</summary>
public sealed class UnixTimestampAttribute(DateTimeKind displayKind = DateTimeKind.Utc,
    TimestampAttribute.ShowMode mode = default)
    : TimestampAttribute(kEpoch, displayKind, mode)
{
    public static readonly DateTime kEpoch = PluginHelpers.UNIX_EPOCH;

    public static DateTime GetValue(long seconds) => kEpoch.AddSeconds(seconds);
}

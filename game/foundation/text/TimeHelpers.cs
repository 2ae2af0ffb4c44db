using Nimbar.Device;
using Nimbar.Native;

namespace ZazovaZido;

/// <summary>The game's time stamps: seconds since the beginning of 2001.</summary>
public static class TimeHelpers
{
    public static DateTime Epoch => PluginHelpers.TOLLMARK_EPOCH;
    public static TimeSpan TimeSinceEpoch => Timing.CurrentTime - Epoch;
    public static double SecondsSinceEpoch => TimeSinceEpoch.TotalSeconds;
}

/*
 * Reads the native clock at each access and derives whole seconds from it.
 */
using static Nimbar.Native.Device.Timing;
using static Nimbar.Native.PluginHelpers;

namespace Nimbar.Device;

/// <summary>The game's notion of now, which is the library's.</summary>
public static class Timing
{
    public static DateTime CurrentTime => timing_getCurrentTime();
    public static long SecondsSince2001Epoch => (long)MarshalToSecondsSinceEpoch(CurrentTime);
    /// <summary>
    /// The cast cuts the fraction off: 1.9 seconds after the epoch gives 1.
    /// </summary>
    public static long SecondsSince1970Epoch => (long)(CurrentTime - UNIX_EPOCH).TotalSeconds;
    public static bool IsCurrentTimeSynchronised => timing_getCurrentTimeSynchronised();
}

using static Nimbar.Native.Networking.Reachability;

namespace Nimbar.Networking;

/// <summary>Whether the services can be reached.</summary>
public static class Reachability
{
    public static bool IsReachable => ncReachability_isReachable();
    public static bool IsReachableViaWifi => ncReachability_isReachableViaWifi();
}

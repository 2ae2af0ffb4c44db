/*
 * Passes each reading straight to the native library and keeps nothing, so a caller should be
 * ready for null and for a changed name.
 */
using static Nimbar.Native.Device.Identification;

namespace Nimbar.Device;

/// <summary>What this device is called.</summary>
public static class Identification
{
    public static string? DeviceName => identification_getDeviceName();
    public static string? DeviceBrandName => identification_getDeviceBrandName();
    public static string? DeviceMachineName => identification_getDeviceMachineName();
    public static string? DeviceMachineBrandName => identification_getDeviceMachineBrandName();
}

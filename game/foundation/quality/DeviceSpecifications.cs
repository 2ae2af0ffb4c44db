/*
 * Carries the facts about a device from where they are gathered to the database lookup and the
 * report to the server. The fields are plain and writable, but as a record it can be copied using
 * with, which is how derived facts are added without touching the source.
 */
namespace TollmarkPackages.AutoQualitySettings;

/// <summary>The facts about a device.</summary>
public sealed record DeviceSpecifications
{
    /// <summary>
    /// Left unset this is iOS, the enum's first member, so whoever fills the record has to set it.
    /// </summary>
    public DevicePlatform SysDevicePlatform;
    public DeviceType SysDeviceType;
    public string? SysDeviceModel;
    /// <summary>
    /// Generation and version stay 0 unless an Apple model was parsed.
    /// </summary>
    public int SysDeviceGeneration, SysDeviceVersion, SysMemoryMegabytes, SysScreenWidth, SysScreenHeight;
    public int GfxMemoryMegabytes, GfxShaderLevel;
    public string? GfxDeviceName, GfxVendorName;
    public bool GfxSupportsInstancing, GfxSupportsCompute;
    public int CpuProcessorCount, CpuProcessorFrequency;
    public string? CpuProcessorName;

    /// <summary>
    /// Worked out on each read, so a copy with another screen size can't keep an old count.
    /// </summary>
    public int SysPixelCount => SysScreenWidth * SysScreenHeight;

    public string ToDebugString() =>
        $"DevicePlatform: {SysDevicePlatform} DeviceModel: {SysDeviceModel} DeviceType: {SysDeviceType}"
        + $" DeviceGen: {SysDeviceGeneration}, {SysDeviceVersion} Memory(MB): {SysMemoryMegabytes}"
        + $" ScreenW: {SysScreenWidth} ScreenH: {SysScreenHeight} PixelCount:{SysPixelCount}"
        + $" GfxMemory: {GfxMemoryMegabytes} GfxShaderLev: {GfxShaderLevel} GfxDevice: {GfxDeviceName} GfxVendor: {GfxVendorName}"
        + $" GfxInstancing: {GfxSupportsInstancing} GfxCompute: {GfxSupportsCompute}"
        + $" CpuCount: {CpuProcessorCount} CpuFreq: {CpuProcessorFrequency} CpuName: {CpuProcessorName}";
}

/// <summary>What a device runs; the names are also those in the device database.</summary>
public enum DevicePlatform { iOS, tvOS, Android, Windows, Mac, Linux, PS4, XboxOne, Switch, WebGL, Other }

/// <summary>What kind of thing a device is.</summary>
public enum DeviceType { Phone, Tablet, Desktop, Console, TV, Watch }

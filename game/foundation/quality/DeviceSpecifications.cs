namespace TollmarkPackages.AutoQualitySettings;

/// <summary>The facts about a device.</summary>
public sealed record DeviceSpecifications
{
    public DevicePlatform SysDevicePlatform;
    public DeviceType SysDeviceType;
    public string? SysDeviceModel;
    public int SysDeviceGeneration, SysDeviceVersion, SysMemoryMegabytes, SysScreenWidth, SysScreenHeight;
    public int GfxMemoryMegabytes, GfxShaderLevel;
    public string? GfxDeviceName, GfxVendorName;
    public bool GfxSupportsInstancing, GfxSupportsCompute;
    public int CpuProcessorCount, CpuProcessorFrequency;
    public string? CpuProcessorName;

    public int SysPixelCount => SysScreenWidth * SysScreenHeight;

    public string ToDebugString() =>
        $"DevicePlatform: {SysDevicePlatform} DeviceModel: {SysDeviceModel} DeviceType: {SysDeviceType}"
        + $" DeviceGen: {SysDeviceGeneration}, {SysDeviceVersion} Memory(MB): {SysMemoryMegabytes}"
        + $" ScreenW: {SysScreenWidth} ScreenH: {SysScreenHeight} PixelCount:{SysPixelCount}"
        + $" GfxMemory: {GfxMemoryMegabytes} GfxShaderLev: {GfxShaderLevel} GfxDevice: {GfxDeviceName} GfxVendor: {GfxVendorName}"
        + $" GfxInstancing: {GfxSupportsInstancing} GfxCompute: {GfxSupportsCompute}"
        + $" CpuCount: {CpuProcessorCount} CpuFreq: {CpuProcessorFrequency} CpuName: {CpuProcessorName}";
}

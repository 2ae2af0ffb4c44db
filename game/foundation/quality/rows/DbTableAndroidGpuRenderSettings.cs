namespace TollmarkPackages.AutoQualitySettings;

/// <summary>The settings for a graphics chip.</summary>
public sealed class DbTableAndroidGpuRenderSettings : DbSettingsRow
{
    public int GpuId, GpuVendorId, ScreenPixelCount;
    public string? GpuModel, GpuNearMatcherRegex;
}

namespace TollmarkPackages.AutoQualitySettings;

/// <summary>How to tell a graphics chip's vendor and model from its name.</summary>
public sealed class DbTableAndroidGpuDetectionRegex
{
    public int GpuVendorId;
    public string? GpuVendorName, GpuVendorRegex;
}

namespace TollmarkPackages.AutoQualitySettings;

/// <summary>How to tell family, generation and version from a model's name.</summary>
public sealed class DbTableAppleDeviceDetectionRegex
{
    public int DeviceId;
    public string? DeviceRegex;
}

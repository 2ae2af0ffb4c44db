namespace TollmarkPackages.AutoQualitySettings;

/// <summary>The settings for one model with one graphics chip.</summary>
public sealed class DbTableDeviceSpecificRenderSettings : DbSettingsRow
{
    public int GpuVendorId;
    public string? Platform, DeviceBrandAndModel, GpuModel, SettingsName;
}

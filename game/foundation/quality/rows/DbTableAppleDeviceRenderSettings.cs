namespace TollmarkPackages.AutoQualitySettings;

/// <summary>The settings for one version of one generation of a family.</summary>
public sealed class DbTableAppleDeviceRenderSettings : DbSettingsRow
{
    public int DeviceId, Generation, Version;
    public string? SettingsName;
}

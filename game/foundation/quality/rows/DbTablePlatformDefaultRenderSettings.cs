namespace TollmarkPackages.AutoQualitySettings;

/// <summary>The settings for an unknown device of a platform.</summary>
public sealed class DbTablePlatformDefaultRenderSettings : DbSettingsRow
{
    public int HardwareTier;
    public string? Platform;
}

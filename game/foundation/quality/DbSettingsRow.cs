namespace TollmarkPackages.AutoQualitySettings;

/// <summary>The columns that all tables of settings share.</summary>
public abstract class DbSettingsRow
{
    public string? SettingsGuid;
    public int Benchmark, ShaderLod, AnisoLevel, AntiAliasingLevel, HintRealtimeShadows, HintMaxFps;

    public DeviceRenderSettings ToSettings(string name, int confidence) =>
        new(name, SettingsGuid, confidence, Benchmark, ShaderLod, AnisoLevel, AntiAliasingLevel, HintRealtimeShadows == 1,
            HintMaxFps);
}

/// <summary>The settings for one model with one graphics chip.</summary>
public sealed class DbTableDeviceSpecificRenderSettings : DbSettingsRow
{
    public int GpuVendorId;
    public string? Platform, DeviceBrandAndModel, GpuModel, SettingsName;
}

/// <summary>The settings for an unknown device of a platform.</summary>
public sealed class DbTablePlatformDefaultRenderSettings : DbSettingsRow
{
    public int HardwareTier;
    public string? Platform;
}

/// <summary>The settings for a graphics chip.</summary>
public sealed class DbTableAndroidGpuRenderSettings : DbSettingsRow
{
    public int GpuId, GpuVendorId, ScreenPixelCount;
    public string? GpuModel, GpuNearMatcherRegex;
}

/// <summary>How to tell a graphics chip's vendor and model from its name.</summary>
public sealed class DbTableAndroidGpuDetectionRegex
{
    public int GpuVendorId;
    public string? GpuVendorName, GpuVendorRegex;
}

/// <summary>The settings for one version of one generation of a family.</summary>
public sealed class DbTableAppleDeviceRenderSettings : DbSettingsRow
{
    public int DeviceId, Generation, Version;
    public string? SettingsName;
}

/// <summary>How to tell family, generation and version from a model's name.</summary>
public sealed class DbTableAppleDeviceDetectionRegex
{
    public int DeviceId;
    public string? DeviceRegex;
}

/*
 * Holds the columns common to the settings tables and turns a row into render settings.
 */
namespace TollmarkPackages.AutoQualitySettings;

/// <summary>The columns that all tables of settings share.</summary>
public abstract class DbSettingsRow
{
    public string? SettingsGuid;
    public int Benchmark, ShaderLod, AnisoLevel, AntiAliasingLevel, HintRealtimeShadows, HintMaxFps;

    /// <summary>
    /// Name and confidence come from the query; only 1 turns shadows on.
    /// </summary>
    public DeviceRenderSettings ToSettings(string name, int confidence) =>
        new(name, SettingsGuid, confidence, Benchmark, ShaderLod, AnisoLevel, AntiAliasingLevel, HintRealtimeShadows == 1,
            HintMaxFps);
}

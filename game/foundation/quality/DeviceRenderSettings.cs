namespace TollmarkPackages.AutoQualitySettings;

/// <summary>How much drawing a device can take, and how sure that is.</summary>
public sealed record DeviceRenderSettings(string? SettingsName, string? SettingsGuid, int ConfidenceLevel, int Benchmark,
    int ShaderLod, int AnisoLevel, int AntialiasingLevel, bool HintRealtimeShadows, int HintMaxFps)
{
    public string ToDebugString() =>
        $"RenderSettings: {SettingsName} {SettingsGuid} Confidence={ConfidenceLevel} Benchmark={Benchmark} ShaderLOD={ShaderLod}"
        + $" AnisoLevel={AnisoLevel} AntiAlias={AntialiasingLevel} RealtimeShadows={HintRealtimeShadows} MaxFPS={HintMaxFps}";
}

namespace Blueline.Platform;

/// <summary>Stands in for the online services. Only texts, numbers and bytes pass its door.</summary>
public sealed class LocalCloud(string? dataFolder, Func<int> measuredBenchmark)
{
    public const string User = "local";

    public RecordShelf Records { get; } = new(dataFolder is null ? null : Path.Combine(dataFolder, "records", User));

    /// <summary>The JSON reply to a call; none when the method is not available.</summary>
    public string? Call(string className, string methodName, string parameters) =>
        (className, methodName) is ("csdevicequalitysettings", "reportDeviceInfo") ? SettingsFor(measuredBenchmark()) : null;

    // A server would know the device from its report; here the window has measured it.
    static string SettingsFor(int benchmark)
    {
        if (benchmark <= 0) return """{"Success":false}""";
        var (shaderLod, aniso, samples, shadows) = benchmark >= 30000 ? (600, 2, 4, "true") : (200, 0, 0, "false");
        return $$"""
            {"RenderSettings":{"SettingsName":"Measured","SettingsGuid":"<measured>","ConfidenceLevel":100,
            "Benchmark":{{benchmark}},"ShaderLod":{{shaderLod}},"AnisoLevel":{{aniso}},"AntialiasingLevel":{{samples}},
            "HintRealtimeShadows":{{shadows}},"HintMaxFps":60},
            "DeviceID":"{{User}}","Success":true}
            """.ReplaceLineEndings("");
    }
}

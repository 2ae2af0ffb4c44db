/*
 * Answers the game's server calls on this machine. Create checks a call and wraps it in a Request,
 * which runs Serve when its turn comes. Serve picks the answer by class and method name: a fixed
 * reply, render settings worked out from a benchmark, or a file listing.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Blueline.Platform.Cloud;

/// <summary>The server methods that the game calls, answered here.</summary>
public sealed class ServerCalls(Machine machine, UserFiles files)
{
    const int HighBenchmark = 30000;

    /// <summary>None without names, or when the parameters are no JSON object.</summary>
    [Export("nbCloudRemoteProcedureCall_createR")]
    public Request? Create(string className, string methodName, string json)
    {
        if (className == "" || methodName == "" || Parse(json) is not { } parameters) return null;
        // Checked when served, not when created: if another user is playing by then, the call ends
        // as cancelled and no method runs.
        return new(machine, user => user == machine.Users.Current ? Serve(className, methodName, parameters) : Reply.Cancelled);
    }

    static JsonObject? Parse(string json)
    {
        // Text like [1] or null is valid JSON but no object, and gives null just as broken text
        // does.
        try { return JsonNode.Parse(json) as JsonObject; }
        catch (JsonException) { return null; }
    }

    Reply Serve(string className, string methodName, JsonObject parameters) => (className, methodName) switch
    {
        ("csseasonpasses", "getSeasonPassConfig") => Reply.Json("""{"Success":true,"SeasonPasses":[]}"""),
        ("csdevicequalitysettings", "reportDeviceInfo") => Reply.Json(RenderSettingsFor(parameters)),
        ("csuserfiles", "listFilesForAllUsers") => FileListing.Serve(parameters, files, machine),
        _ => Reply.NotFound,
    };

    // A server would know the device from its description; here the window has measured it.
    static string RenderSettingsFor(JsonObject report)
    {
        // A whole number above 0 is needed; a missing, textual or fractional value gets the
        // failure reply.
        if (report["MeasuredBenchmark"] is not JsonValue measured || !measured.TryGetValue(out int benchmark) || benchmark <= 0)
            return """{"Success":false}""";
        // The limit itself belongs to the upper group: 30000 gets 600, 2, 4 and shadows, while
        // 29999 gets 200, 0, 0 and none.
        var (shaderLod, aniso, samples, shadows) = benchmark >= HighBenchmark ? (600, 2, 4, "true") : (200, 0, 0, "false");
        return $$"""
            {"RenderSettings":{"SettingsName":"Measured","SettingsGuid":"<measured>","ConfidenceLevel":100,
            "Benchmark":{{benchmark}},"ShaderLod":{{shaderLod}},"AnisoLevel":{{aniso}},"AntialiasingLevel":{{samples}},
            "HintRealtimeShadows":{{shadows}},"HintMaxFps":60},
            "DeviceID":"local","Success":true}
            """.ReplaceLineEndings("");
    }
}

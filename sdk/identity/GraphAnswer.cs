using System.Text.Json;
using System.Text.Json.Nodes;

namespace Nimbar.Identity;

/// <summary>What an identity provider has answered to a question.</summary>
/// <param name="Error">Empty when there is a result.</param>
public sealed record GraphAnswer(string Error, bool WasCancelled, JsonObject Result)
{
    /// <summary>Otherwise the second of two equal names would be noticed only when the answer is used.</summary>
    static readonly JsonDocumentOptions Strictly = new() { AllowDuplicateProperties = false };

    public static GraphAnswer Failed(string error) => new(error, WasCancelled: false, []);

    public static GraphAnswer Read(string json)
    {
        try
        {
            return JsonNode.Parse(json, nodeOptions: null, Strictly) is JsonObject result
                ? new("", WasCancelled: false, result)
                : Failed("The answer is no object.");
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            return Failed($"The answer can't be read: {fault.Message}");
        }
    }

    /// <summary>Null when the answer has no such text.</summary>
    public string? Text(string key) => TextIn(Result, key);

    /// <summary>The same of an object within the answer.</summary>
    public string? Text(string part, string key) => TextIn(Result[part] as JsonObject, key);

    static string? TextIn(JsonObject? values, string key)
    {
        try { return values?[key] is JsonValue value && value.TryGetValue(out string? text) ? text : null; }
        catch (InvalidOperationException)
        {
            // It has half a character.
            return null;
        }
    }
}

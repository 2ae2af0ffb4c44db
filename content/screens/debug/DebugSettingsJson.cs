using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>The shape of the debug panel's settings.</summary>
[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, ReadCommentHandling = System.Text.Json.JsonCommentHandling.Skip,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(Row), TypeInfoPropertyName = "Settings")]
sealed partial class DebugSettingsJson : JsonSerializerContext
{
    public sealed record Row(string EntryCode);
}

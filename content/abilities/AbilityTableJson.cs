using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>The shape of an ability table; a field that is unknown, missing or null is an error.</summary>
[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, UseStringEnumConverter = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(Dictionary<string, AbilityEntry.Row>), TypeInfoPropertyName = "Family")]
sealed partial class AbilityTableJson : JsonSerializerContext;

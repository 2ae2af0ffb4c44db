using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>The shape of the seasons' table; a field that is unknown, missing or null is an error.</summary>
[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, UseStringEnumConverter = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(SeasonTable.Calendar), TypeInfoPropertyName = "Calendar")]
sealed partial class SeasonTableJson : JsonSerializerContext;

using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>The shapes of the team and difficulty tables; a field that is unknown, missing or null is an error.</summary>
[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, IncludeFields = true, UseStringEnumConverter = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(TeamTable.TeamRow[]), TypeInfoPropertyName = "Teams")]
[JsonSerializable(typeof(DifficultyTable.Sides), TypeInfoPropertyName = "Difficulties")]
sealed partial class TeamTableJson : JsonSerializerContext;

using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>The shapes of the arcade's tables; a field that is unknown, missing or null is an error.</summary>
[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, UseStringEnumConverter = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(List<GameModeTier>), TypeInfoPropertyName = "Tiers")]
[JsonSerializable(typeof(OpponentTable.OpponentRow[]), TypeInfoPropertyName = "Opponents")]
[JsonSerializable(typeof(GameModeTable.ModeRow[]), TypeInfoPropertyName = "Modes")]
[JsonSerializable(typeof(ObjectiveDefinition[]), TypeInfoPropertyName = "Objectives")]
sealed partial class ArcadeTableJson : JsonSerializerContext;

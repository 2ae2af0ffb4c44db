using System.Text.Json;
using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>The shapes of all tables. A field that is unknown, missing, null or given twice is an error.</summary>
[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    IncludeFields = true, UseStringEnumConverter = true, ReadCommentHandling = JsonCommentHandling.Skip,
    AllowDuplicateProperties = false, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(Dictionary<string, AbilityEntry.Row>), TypeInfoPropertyName = "Abilities")]
[JsonSerializable(typeof(CastTable.CharacterRow[]), TypeInfoPropertyName = "Cast")]
[JsonSerializable(typeof(ClubTables.CardRow[]), TypeInfoPropertyName = "ClubPlayers")]
[JsonSerializable(typeof(DebugScreen.Settings), TypeInfoPropertyName = "Debug")]
[JsonSerializable(typeof(DifficultyTable.Sides), TypeInfoPropertyName = "Difficulties")]
[JsonSerializable(typeof(GameModeTable.ModeRow[]), TypeInfoPropertyName = "GameModes")]
[JsonSerializable(typeof(LeagueTable.Shape), TypeInfoPropertyName = "League")]
[JsonSerializable(typeof(LeagueTable.RivalRow[]), TypeInfoPropertyName = "LeagueTeams")]
[JsonSerializable(typeof(ObjectiveDefinition[]), TypeInfoPropertyName = "Objectives")]
[JsonSerializable(typeof(OnlineSettings), TypeInfoPropertyName = "Online")]
[JsonSerializable(typeof(OpponentTable.OpponentRow[]), TypeInfoPropertyName = "Opponents")]
[JsonSerializable(typeof(ClubTables.PackTable), TypeInfoPropertyName = "Packs")]
[JsonSerializable(typeof(RewardTable.Shape), TypeInfoPropertyName = "Rewards")]
[JsonSerializable(typeof(SeasonTable.Calendar), TypeInfoPropertyName = "Seasons")]
[JsonSerializable(typeof(StadiumPlan))]
[JsonSerializable(typeof(TeamTable.TeamRow[]), TypeInfoPropertyName = "Teams")]
[JsonSerializable(typeof(StrengthTable.Shape), TypeInfoPropertyName = "Strength")]
[JsonSerializable(typeof(Dictionary<string, string>), TypeInfoPropertyName = "Texts")]
[JsonSerializable(typeof(List<GameModeTier>), TypeInfoPropertyName = "Tiers")]
sealed partial class TableJson : JsonSerializerContext;

using System.Text.Json.Serialization;

namespace Blueline.Platform.Economy;

[JsonSerializable(typeof(Belongings))]
[JsonSerializable(typeof(Dictionary<string, int>), TypeInfoPropertyName = "Variations")]
[JsonSourceGenerationOptions(DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault, RespectNullableAnnotations = true)]
sealed partial class EconomyJson : JsonSerializerContext;

using System.Text.Json.Serialization;

namespace Blueline.Platform.Economy;

[JsonSerializable(typeof(Belongings))]
[JsonSerializable(typeof(Dictionary<string, int>), TypeInfoPropertyName = "Variations")]
[JsonSourceGenerationOptions(DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault)]
sealed partial class EconomyJson : JsonSerializerContext;

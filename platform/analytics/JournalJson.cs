using System.Text.Json.Serialization;

namespace Blueline.Platform;

[JsonSerializable(typeof(List<Journal.Line>))]
[JsonSerializable(typeof(Analytics.Consent))]
[JsonSourceGenerationOptions(RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
sealed partial class JournalJson : JsonSerializerContext;

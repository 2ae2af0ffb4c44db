using System.Text.Json.Serialization;

namespace Blueline.Platform;

[JsonSerializable(typeof(Social.Memory))]
[JsonSerializable(typeof(SocialScores.Feats))]
[JsonSourceGenerationOptions(RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
sealed partial class SocialJson : JsonSerializerContext;

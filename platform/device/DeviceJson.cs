using System.Text.Json.Serialization;

namespace Blueline.Platform;

[JsonSerializable(typeof(List<Notification>))]
[JsonSerializable(typeof(RatingPrompt.Memory))]
[JsonSourceGenerationOptions(RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
sealed partial class DeviceJson : JsonSerializerContext;

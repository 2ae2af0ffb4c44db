using System.Text.Json.Serialization;

namespace Blueline.Platform;

[JsonSerializable(typeof(Clock.Memory), TypeInfoPropertyName = "ClockMemory")]
[JsonSerializable(typeof(Users.Roll))]
[JsonSourceGenerationOptions(RespectNullableAnnotations = true)]
sealed partial class MachineJson : JsonSerializerContext;

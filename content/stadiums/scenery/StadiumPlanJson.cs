using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>The shape of a stadium's plan; a field that is unknown, missing or null is an error.</summary>
[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, IncludeFields = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(StadiumPlan))]
sealed partial class StadiumPlanJson : JsonSerializerContext;

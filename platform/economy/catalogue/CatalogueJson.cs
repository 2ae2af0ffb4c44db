using System.Text.Json;
using System.Text.Json.Serialization;

namespace Blueline.Platform.Economy;

[JsonSerializable(typeof(Catalogue))]
[JsonSourceGenerationOptions(
    AllowDuplicateProperties = false,
    ReadCommentHandling = JsonCommentHandling.Skip,
    RespectNullableAnnotations = true,
    RespectRequiredConstructorParameters = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    UseStringEnumConverter = true)]
sealed partial class CatalogueJson : JsonSerializerContext;

using System.Text.Json;
using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>Hosts, links, keys and identifiers of what lies outside this computer. Their file says what each is for.</summary>
sealed partial record OnlineSettings(
    bool UseLiveServer, bool OnlyEnableDebuggerIfCloudGrantsDebugAccess, string StorePage, string ReviewPage,
    string MoreGamesHost, string PrivacyPolicy, string SupportMail, string LocationService, string LocationAccessKey)
{
    [JsonSourceGenerationOptions(
        PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
    [JsonSerializable(typeof(OnlineSettings), TypeInfoPropertyName = "Settings")]
    sealed partial class Json : JsonSerializerContext;

    static readonly Lazy<OnlineSettings> file = new(() => Table.Read("Online", Json.Default.Settings));

    public static OnlineSettings Current => file.Value;
}

/*
 * Asks for the season passes with an empty request and receives them as a list, with
 * SeasonPassJson supplying the serializer's type information.
 */
using System.Text.Json.Serialization;

namespace Cloud.Rpc;

/// <summary>The call that asks which seasons the server publishes.</summary>
public static partial class CSSeasonPasses
{
    public const string kRpcClassName = "csseasonpasses", kRpcMethodGetSeasonPassConfig = "getSeasonPassConfig";

    public sealed record RpcRequestGetSeasonPassConfig;
    /// <summary>
    /// SeasonPasses may be null, which is distinct from an empty list.
    /// </summary>
    public sealed record RpcResponseGetSeasonPassConfig(bool Success, List<RpcSeasonPass>? SeasonPasses);

    /// <summary>
    /// The numbers and the version travel unparsed; this record does not check that StartDate
    /// precedes EndDate.
    /// </summary>
    public sealed record RpcSeasonPass(string? SeasonPassIdentifier, string? SeasonPassIapIdentifier, int StartDate, int EndDate,
        string? MinVersionNumber, string? PublishStatus, string? DataBlobFileGuid);

    [JsonSerializable(typeof(RpcRequestGetSeasonPassConfig))]
    [JsonSerializable(typeof(RpcResponseGetSeasonPassConfig))]
    internal sealed partial class SeasonPassJson : JsonSerializerContext;
}

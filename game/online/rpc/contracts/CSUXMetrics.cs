/*
 * Carries batches of usage records to the server, and a separate question whose answer says
 * whether they are wanted. A batch is a list of transactions, each naming a table and holding its
 * data.
 */
using System.Text.Json.Serialization;

namespace Cloud.Rpc;

/// <summary>The calls that hand over how the menus are used, once the server has said that it wants to know.</summary>
public static partial class CSUXMetrics
{
    public const string kRpcClassName = "csuxmetrics",
        kRpcMethodPutMetrics = "putMetrics", kRpcMethodGetShouldSendMetrics = "getShouldSendMetrics";

    public sealed record RpcRequestPutMetrics(List<RpcRquestTransaction>? TransactionList);
    /// <summary>
    /// Success covers the whole call, while the list can name part of a batch.
    /// </summary>
    public sealed record RpcResponsePutMetrics(bool Success, List<string>? ProcessedTransactionList);

    public sealed record RpcRquestTransaction(
        string? TableName, string? TransactionGUID, RpcRquestTransactionTableData? TableData);

    public sealed record RpcRquestTransactionTableData;

    public sealed record RpcRequestGetShouldSendMetrics;
    /// <summary>
    /// Success and ShouldSendMetrics are separate: false in the second can come with a call that
    /// succeeded.
    /// </summary>
    public sealed record RpcResponseGetShouldSendMetrics(bool Success, bool ShouldSendMetrics);

    [JsonSerializable(typeof(RpcRequestPutMetrics))]
    [JsonSerializable(typeof(RpcResponsePutMetrics))]
    [JsonSerializable(typeof(RpcRequestGetShouldSendMetrics))]
    [JsonSerializable(typeof(RpcResponseGetShouldSendMetrics))]
    internal sealed partial class UXMetricsJson : JsonSerializerContext;
}

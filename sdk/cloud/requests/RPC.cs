using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using static Nimbar.Native.Cloud.RPC;

namespace Nimbar.Cloud;

/// <summary>One call of a server method, with JSON going out and coming back.</summary>
public sealed class RPC<T> : CloudRequest where T : class
{
    const int NoCode = int.MinValue;

    readonly bool detailedErrors;

    /// <param name="detailedErrors">Without, every kind of failure answers all three questions about errors.</param>
    public RPC(string className, string methodName, T? parameters, JsonTypeInfo<T> shape, bool detailedErrors = false)
        : base(0, releaseOnFinalize: false)
    {
        this.detailedErrors = detailedErrors;
        Parameters = parameters;
        JSONParameters = parameters is null ? "{}" : JsonSerializer.Serialize(parameters, shape);
        Ptr = nbCloudRemoteProcedureCall_createR(className, methodName, JSONParameters);
    }

    public static bool IsServerAccessible => nbCloudRemoteProcedureCall_isServerAccessible();

    public T? Parameters { get; set; }
    public string JSONParameters { get; set; }

    public override bool IsDone => !IsValid || nbCloudRemoteProcedureCall_isDone(Ptr);
    public bool IsCancelled => IsValid && (detailedErrors ? nbCloudRemoteProcedureCall_isCancelled(Ptr) : IsAnyError);
    public bool IsError => IsValid && detailedErrors ? nbCloudRemoteProcedureCall_isError(Ptr) : IsAnyError;
    public override bool IsHTTPError => IsValid && detailedErrors ? nbCloudRemoteProcedureCall_isHttpError(Ptr) : IsAnyError;

    public bool IsAnyError => !IsValid
        || nbCloudRemoteProcedureCall_isCancelled(Ptr)
        || nbCloudRemoteProcedureCall_isError(Ptr)
        || nbCloudRemoteProcedureCall_isHttpError(Ptr);

    public int ErrorCode => IsValid ? nbCloudRemoteProcedureCall_getErrorCode(Ptr) : NoCode;
    public int HTTPResponseCode => IsValid ? nbCloudRemoteProcedureCall_getHTTPResponseCode(Ptr) : NoCode;
    public string? ErrorMessage => IsValid ? nbCloudRemoteProcedureCall_getErrorMessage(Ptr) : null;
    public string? RequestUserID => IsValid ? nbCloudRemoteProcedureCall_getRequestUserID(Ptr) : null;

    /// <summary>None until a reply has come.</summary>
    public string? JSONResponse =>
        IsValid && nbCloudRemoteProcedureCall_getDownloadedData(Ptr) is { } reply ? Encoding.UTF8.GetString(reply) : null;

    public TReply? GetResponse<TReply>(JsonTypeInfo<TReply> shape) where TReply : class =>
        JSONResponse is { } json ? JsonSerializer.Deserialize(json, shape) : null;

    public override ConnectionOperation Connect() => IsValid
        ? Connected(nbCloudRemoteProcedureCall_startConnection(Ptr), "Cloud RPC")
        : throw new IOException("Cloud RPC: No connection generated - bad parameters.");
}

/*
 * Sends queued server calls one at a time and sorts each result into done, try again or give up.
 * The owner adds data with putRequestData, asks shouldMakeRequest, calls setRequestInProgress and
 * runs RpcHttpRequest. That routine passes a good reply through Deliver and a failure through
 * Explain, then ends in setRequestCompleted, which updates the queue and frees it for the next
 * call.
 */
using Nimbar.Cloud;
using System.Text.Json.Serialization.Metadata;

namespace Cloud.Rpc;

/// <summary>Makes its owner's server calls, and keeps one that found no connection for another try.</summary>
public sealed class RpcRequestController<T>(RpcRequestType type, int secondsBetweenRetries, JsonTypeInfo<T> shape)
    : RpcRequestQueue<T>(secondsBetweenRetries) where T : class
{
    public sealed record RpcErrorResponse(bool Success, string? ErrorMessage, int ErrorCode);

    /// <summary>
    /// Only FailedForNow keeps the request; the other two take it off the queue.
    /// </summary>
    enum Outcome { Succeeded, FailedForNow, FailedForGood }

    const string LogPrefix = "RpcRequestController: RpcHttpRequest()";

    protected override bool IsServerReachable => RPC<T>.IsServerAccessible;

    public bool hasRequestEverBeenStarted() => LastRequestState != RequestState.kNotStarted;
    /// <summary>
    /// Before the first success the time is float.MaxValue, so it exceeds any ordinary limit it is
    /// compared with.
    /// </summary>
    public float getTimeSinceLastSuccess() => SecondsSinceLastSuccess ?? float.MaxValue;

    public void putRequestData(T data)
    {
        // A request stays in the queue while it is being sent, so a single-request controller also
        // drops new data during the call.
        if (type == RpcRequestType.kQueuedRequest || !areRequestsPending()) _dataObjects.Enqueue(data);
    }

    public void setRequestCompleted(bool success, bool permanentError)
    {
        var request = _dataObjects.Dequeue();
        // With A and B waiting, a passing failure of A leaves B, A, so one failing request does
        // not block the rest.
        if (!success && !permanentError) _dataObjects.Enqueue(request);
        Complete(success);
    }

    /// <summary>Sends the first request, which the owner has marked as in progress, and completes it.</summary>
    public IEnumerator<Wait> RpcHttpRequest(string className, string methodName, IRpcRequestInterface dataProcessor)
    {
        // The data is only peeked at here, so the queue must not be empty; setRequestCompleted
        // removes it later.
        using var call = new RPC<T>(className, methodName, getRequestData(), shape, detailedErrors: true);
        var connection = call.TryConnect();
        if (connection is not null) yield return Wait.For(connection);

        var outcome = connection is null || call.IsAnyError ? Explain(call) : Deliver(call, className, methodName, dataProcessor);
        setRequestCompleted(outcome == Outcome.Succeeded, outcome == Outcome.FailedForGood);
    }

    static Outcome Deliver(RPC<T> call, string className, string methodName, IRpcRequestInterface dataProcessor)
    {
        // The user may have changed during the wait; a reply meant for the earlier one never
        // reaches the processor.
        if (call.RequestUserID != CloudServices.CurrentUserID) return Outcome.FailedForGood;
        try
        {
            if (dataProcessor.ProcessJson(className, methodName, call.JSONResponse ?? "")) return Outcome.Succeeded;
        }
        catch (Exception fault)
        {
            Log.Warning($"{LogPrefix} ERROR - dataProcessor exceptioned: {fault.Message}");
            return Outcome.FailedForGood;
        }
        Log.Warning($"{LogPrefix} ERROR - RPC Callback used to process data returned failure! Type={typeof(T).Name}"
            + $" classname={className} methodName={methodName}");
        return Outcome.FailedForGood;
    }

    /// <summary>
    /// HTTP errors, and calls that never got a connection and report no error, may be retried. An
    /// error reported by the server or a cancelled call is final.
    /// </summary>
    static Outcome Explain(RPC<T> call)
    {
        if (call.IsHTTPError)
        {
            Log.Warning($"{LogPrefix} ERROR - HTTP connection Error");
            return Outcome.FailedForNow;
        }
        if (call.IsError) Log.Warning($"{LogPrefix} ERROR- Server Response was an Error of: {call.ErrorMessage}");
        else if (call.IsCancelled) Log.Warning($"{LogPrefix} Request was cancelled");
        else return Outcome.FailedForNow;
        return Outcome.FailedForGood;
    }
}

/// <summary>Reads the replies that a <see cref="RpcRequestController{T}"/> gets.</summary>
public interface IRpcRequestInterface
{
    /// <summary>Says whether the reply was of use.</summary>
    bool ProcessJson(string className, string methodName, string jsonString);
}

/// <summary>Whether one request at most may wait, or all do and a failed one goes to the back.</summary>
public enum RpcRequestType { kSingleRequest, kQueuedRequest }

using Nimbar.Cloud;

namespace Cloud.Rpc;

/// <summary>
/// What waits to be sent, one at a time. The owner asks whether the next may go, marks it as in progress, and runs the routine
/// that sends and completes it.
/// </summary>
public abstract class RpcRequestQueue<T>(int secondsBetweenRetries) where T : class
{
    public enum RequestState { kNotStarted, kSucceeded, kFailed }

    protected readonly Queue<T> _dataObjects = new();

    CloudServices.SyncStatus _previousCloudServicesStatus = CloudServices.SynchroniseStatus;
    float _lastRequestTime = Time.RealNow - secondsBetweenRetries;
    float? _lastRequestSuccessTime;
    bool _requestInProgress;

    public bool IsAbleToStartRequests => !_requestInProgress && IsServerReachable;

    protected RequestState LastRequestState { get; private set; }
    protected float? SecondsSinceLastSuccess => Time.RealNow - _lastRequestSuccessTime;
    protected abstract bool IsServerReachable { get; }

    public bool areRequestsPending() => _dataObjects.Count > 0;

    /// <summary>The one in progress, or else the next.</summary>
    public T getRequestData() => _dataObjects.Peek();

    /// <summary>After a failure it waits, unless the cloud's status has changed since it was last asked.</summary>
    public bool shouldMakeRequest()
    {
        var status = CloudServices.SynchroniseStatus;
        bool hasWaited = status != _previousCloudServicesStatus || Time.RealNow > _lastRequestTime + secondsBetweenRetries;
        _previousCloudServicesStatus = status;
        return areRequestsPending() && IsAbleToStartRequests && (LastRequestState != RequestState.kFailed || hasWaited);
    }

    public void setRequestInProgress()
    {
        _requestInProgress = true;
        _lastRequestTime = Time.RealNow;
    }

    protected void Complete(bool success)
    {
        _requestInProgress = false;
        LastRequestState = success ? RequestState.kSucceeded : RequestState.kFailed;
        if (success) _lastRequestSuccessTime = Time.RealNow;
    }
}

namespace Cloud.Rpc;

/// <summary>Whether one request at most may wait, or all do and a failed one goes to the back.</summary>
public enum RpcRequestType { kSingleRequest, kQueuedRequest }

namespace Cloud.Rpc;

/// <summary>Whether a new upload is dropped while one waits, takes its place, or is queued behind it.</summary>
public enum RpcUserFileUploaderType { kSingleNoOverwrite, kSingleReplaceable, kQueuedRequest }

namespace Cloud.Rpc;

/// <summary>A file to fetch from what a user has stored.</summary>
/// <param name="DownloadID">By which the owner of the queue knows it.</param>
/// <param name="Filename">Its path among the user's files.</param>
public sealed record RpcUserFileDownloadDataObject(string DownloadID, string UserID, string Filename, bool UseTemporaryLocation);

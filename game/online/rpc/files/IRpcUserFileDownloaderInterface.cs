namespace Cloud.Rpc;

/// <summary>Takes the files that an <see cref="RpcUserFileDownloader"/> has fetched.</summary>
public interface IRpcUserFileDownloaderInterface
{
    /// <summary>Says whether the file was of use, which changes nothing for the queue.</summary>
    bool UserFileDownloadComplete(string downloadType, RpcUserFileDownloadDataObject download, byte[] bytes);
}

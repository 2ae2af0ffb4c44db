using Nimbar.Cloud.Files;
using Nimbar.Cloud;
using System.Text;

namespace Cloud.Rpc;

/// <summary>Fetches users' files for its owner, and keeps one that met an HTTP error for another try.</summary>
public sealed class RpcUserFileDownloader(int secondsBetweenRetries)
    : RpcRequestQueue<RpcUserFileDownloadDataObject>(secondsBetweenRetries)
{
    const string LogPrefix = "RpcUserFileDownloader.DownloadData()";
    const int ShortestErrorDocument = 17;

    protected override bool IsServerReachable => CloudServices.Synchronised && UserFileDownloader.IsServerAccessible;

    public float getTimeSinceLastSuccess() => SecondsSinceLastSuccess ?? 0;
    public void putRequestData(RpcUserFileDownloadDataObject data) => _dataObjects.Enqueue(data);

    public void setRequestCompleted(bool success, bool permanentError)
    {
        if (success || permanentError) _dataObjects.Dequeue();
        Complete(success);
    }

    /// <summary>Fetches the first file, which the owner has marked as in progress, and completes it.</summary>
    public IEnumerator<Wait> DownloadData(string downloadType, IRpcUserFileDownloaderInterface? downloaderCallback)
    {
        if (!areRequestsPending()) yield break;
        var wanted = getRequestData();
        Log.Info($"{LogPrefix} DOWNLOADING Data...");
        using var download = new UserFileDownloader(wanted.UserID, wanted.Filename, wanted.UseTemporaryLocation);
        var connection = download.TryConnect();
        if (connection is not null) yield return Wait.For(connection);

        if (connection is not null && download.IsHTTPError)
        {
            Log.Warning($"{LogPrefix} Http Error! For UserID: {wanted.UserID}");
            setRequestCompleted(success: false, permanentError: false);
            yield break;
        }
        string? problem = connection is null ? "Connection Failed!" : Deliver(download, downloadType, wanted, downloaderCallback);
        if (problem is not null) Log.Warning($"{LogPrefix} {problem}");
        setRequestCompleted(problem is null, permanentError: problem is not null);
    }

    /// <summary>The file storage answers with a document when it has no such file.</summary>
    public static bool IsS3NoSuchKeyError(byte[]? bytes)
    {
        if (bytes is null || bytes.Length < ShortestErrorDocument || !bytes.AsSpan().StartsWith("<?xml"u8)) return false;
        string text = Encoding.UTF8.GetString(bytes);
        return text.Contains("<Error>") && text.Contains("<Code>NoSuchKey</Code>");
    }

    /// <summary>Says what was wrong, if anything.</summary>
    static string? Deliver(UserFileDownloader download, string downloadType, RpcUserFileDownloadDataObject wanted,
        IRpcUserFileDownloaderInterface? receiver)
    {
        byte[] bytes = download.ReceivedData ?? [];
        if (IsS3NoSuchKeyError(bytes)) return "No Such Key on S3";
        if (download.RequestUserID != CloudServices.CurrentUserID) return "Not for current user!";
        Log.Info($"{LogPrefix} Download Success!");
        try
        {
            receiver?.UserFileDownloadComplete(downloadType, wanted, bytes);
            return null;
        }
        catch (Exception fault) { return "Download exceptioned: " + fault.Message; }
    }
}

/// <summary>Takes the files that an <see cref="RpcUserFileDownloader"/> has fetched.</summary>
public interface IRpcUserFileDownloaderInterface
{
    /// <summary>Says whether the file was of use, which changes nothing for the queue.</summary>
    bool UserFileDownloadComplete(string downloadType, RpcUserFileDownloadDataObject download, byte[] bytes);
}

/// <summary>A file to fetch from what a user has stored.</summary>
/// <param name="DownloadID">By which the owner of the queue knows it.</param>
/// <param name="Filename">Its path among the user's files.</param>
public sealed record RpcUserFileDownloadDataObject(string DownloadID, string UserID, string Filename, bool UseTemporaryLocation);

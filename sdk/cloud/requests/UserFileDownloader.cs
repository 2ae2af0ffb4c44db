using System.Text;
using static Nimbar.Native.Cloud.Files.UserFileDownloader;

namespace Nimbar.Cloud.Files;

/// <summary>Fetches a file that a user has stored, such as their profile picture.</summary>
public sealed class UserFileDownloader(string? userID, string? remotePath, bool useTemporaryFileLocation)
    : CloudRequest(nbCloudUserFileDownloader_createR(userID, remotePath, useTemporaryFileLocation), releaseOnFinalize: false)
{
    public static bool IsServerAccessible => nbCloudUserFileDownloader_isServerAccessible();

    public override bool IsDone => nbCloudUserFileDownloader_isDone(Ptr);
    public override bool IsHTTPError => nbCloudUserFileDownloader_isHttpError(Ptr);

    /// <summary>Who asked; a download that was made for an earlier user is to be dropped.</summary>
    public string? RequestUserID => IsValid ? nbCloudUserFileDownloader_getRequestUserID(Ptr) : null;

    public byte[]? ReceivedData => IsDone && !IsHTTPError ? nbCloudUserFileDownloader_getDownloadedData(Ptr) : null;
    public string? ReceivedString => ReceivedData is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    public override ConnectionOperation Connect() =>
        Connected(nbCloudUserFileDownloader_startConnection(Ptr), "Cloud User File Downloader");
}

using static Nimbar.Native.Cloud.Files.ContentFileDownloader;

namespace Nimbar.Cloud.Files;

/// <summary>Fetches a content file of the game into a local file, named relative to the folder of downloads.</summary>
public sealed class ContentFileDownloader(string? remotePath, string? localOutputPath)
    : CloudRequest(nbCloudContentFileDownloader_createR(remotePath, localOutputPath), releaseOnFinalize: true)
{
    public static bool IsServerAccessible => nbCloudContentFileDownloader_isServerAccessible();

    public override bool IsDone => nbCloudContentFileDownloader_isDone(Ptr);
    public override bool IsHTTPError => nbCloudContentFileDownloader_isHttpError(Ptr);

    public override ConnectionOperation Connect() =>
        Connected(nbCloudContentFileDownloader_startConnection(Ptr), "Cloud Content File Downloader");
}

using System.Text;
using static Nimbar.Native.Cloud.Files.UserFileUploader;

namespace Nimbar.Cloud.Files;

/// <summary>Stores a file for the current user.</summary>
public sealed class UserFileUploader(string? remotePath, bool useTemporaryFileLocation, byte[] bytes)
    : CloudRequest(nbCloudUserFileUploader_createR(remotePath, useTemporaryFileLocation, bytes), releaseOnFinalize: true)
{
    public UserFileUploader(string? remotePath, bool useTemporaryFileLocation, string text)
        : this(remotePath, useTemporaryFileLocation, Encoding.UTF8.GetBytes(text))
    {
    }

    public static bool IsServerAccessible => nbCloudUserFileUploader_isServerAccessible();

    public override bool IsDone => nbCloudUserFileUploader_isDone(Ptr);
    public override bool IsHTTPError => nbCloudUserFileUploader_isHttpError(Ptr);
    public string? RequestUserID => IsValid ? nbCloudUserFileUploader_getRequestUserID(Ptr) : null;

    public override ConnectionOperation Connect() =>
        Connected(nbCloudUserFileUploader_startConnection(Ptr), "Cloud User File Uploader");
}

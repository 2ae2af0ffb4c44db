using Nimbar.Cloud.Files;
using Nimbar.Cloud;
using System.Security.Cryptography;

namespace Cloud.Rpc;

/// <summary>Stores files for the current user. Each is tried once.</summary>
public sealed class RpcUserFileUploader(RpcUserFileUploaderType type, int secondsBetweenRetries)
    : RpcRequestQueue<RpcUserFileUploaderDataObject>(secondsBetweenRetries)
{
    const string LogPrefix = "RpcUserFileUploader.UploadData()";

    protected override bool IsServerReachable => CloudServices.Synchronised && UserFileUploader.IsServerAccessible;

    public float getTimeSinceLastSuccess() => SecondsSinceLastSuccess ?? 0;

    public void putRequestData(RpcUserFileUploaderDataObject data)
    {
        if (type == RpcUserFileUploaderType.kSingleNoOverwrite && areRequestsPending()) return;
        if (type == RpcUserFileUploaderType.kSingleReplaceable) _dataObjects.Clear();
        _dataObjects.Enqueue(data);
    }

    /// <summary>What has taken the place of the finished upload meanwhile stays, unless it is the same again.</summary>
    public void setRequestCompleted(RpcUserFileUploaderDataObject finished, bool success, bool permanentError)
    {
        bool isFirst = areRequestsPending() && getRequestData().StoresTheSameAs(finished);
        if (isFirst && (success || permanentError)) _dataObjects.Dequeue();
        Complete(success);
    }

    /// <summary>Stores the first file, which the owner has marked as in progress, and completes it.</summary>
    public IEnumerator<Wait> UploadData(string uploadType, IRpcUserFileUploaderInterface? uploaderCallback)
    {
        if (!areRequestsPending()) yield break;
        var wanted = getRequestData();
        if (wanted.UserID != CloudServices.CurrentUserID)
        {
            Log.Warning($"{LogPrefix} Not for Current User!");
            setRequestCompleted(wanted, success: false, permanentError: true);
            yield break;
        }
        Log.Info($"{LogPrefix} UPLOADING Data...");
        using var upload = new UserFileUploader(wanted.Filename, wanted.UseTemporaryLocation, wanted.FileByteArray);
        var connection = upload.TryConnect();
        if (connection is not null) yield return Wait.For(connection);

        string? problem = connection is null || upload.IsHTTPError
            ? "Uploader Errored!"
            : Report(upload, uploadType, wanted, uploaderCallback);
        if (problem is not null) Log.Warning($"{LogPrefix} {problem}");
        setRequestCompleted(wanted, problem is null, permanentError: true);
    }

    /// <summary>Says what was wrong, if anything.</summary>
    static string? Report(UserFileUploader upload, string uploadType, RpcUserFileUploaderDataObject wanted,
        IRpcUserFileUploaderInterface? listener)
    {
        if (upload.RequestUserID != CloudServices.CurrentUserID) return "Not for Current User!";
        Log.Info($"{LogPrefix} Uploader Success!");
        try
        {
            listener?.UserFileUploadComplete(uploadType, wanted);
            return null;
        }
        catch (Exception fault) { return "Uploader Exceptioned: " + fault.Message; }
    }
}

/// <summary>Hears which files an <see cref="RpcUserFileUploader"/> has stored.</summary>
public interface IRpcUserFileUploaderInterface
{
    /// <summary>The answer changes nothing for the queue.</summary>
    bool UserFileUploadComplete(string uploadType, RpcUserFileUploaderDataObject upload);
}

/// <summary>A file to store for the current user.</summary>
/// <param name="uploadID">By which the owner of the queue knows it.</param>
/// <param name="filename">Its path among the user's files.</param>
public sealed class RpcUserFileUploaderDataObject(
    string uploadID, string filename, bool useTemporaryLocation, byte[]? fileByteArray)
{
    public string UploadID => uploadID;
    public string Filename => filename;
    public bool UseTemporaryLocation => useTemporaryLocation;
    public byte[] FileByteArray { get; } = fileByteArray ?? [];
    public string FileChecksum { get; } = CalculateMD5ByteArray(fileByteArray);

    /// <summary>Whose file it is: the user at the time.</summary>
    internal string? UserID { get; } = CloudServices.CurrentUserID;

    /// <summary>Tells files apart; it is no protection.</summary>
    public static string CalculateMD5ByteArray(byte[]? bytes) =>
        bytes is null or [] ? "<none>" : Convert.ToHexStringLower(MD5.HashData(bytes));

    /// <summary>The same bytes for the same place of the same user.</summary>
    internal bool StoresTheSameAs(RpcUserFileUploaderDataObject other) =>
        (UserID, FileChecksum, Filename, UseTemporaryLocation)
        == (other.UserID, other.FileChecksum, other.Filename, other.UseTemporaryLocation);
}

/// <summary>Whether a new upload is dropped while one waits, takes its place, or is queued behind it.</summary>
public enum RpcUserFileUploaderType { kSingleNoOverwrite, kSingleReplaceable, kQueuedRequest }

/*
 * Uploads queued files for the signed-in user, one per run of UploadData. The owner adds files
 * with putRequestData, where the uploader type decides what happens to those already waiting, then
 * runs UploadData as a coroutine. That checks the user, waits for the connection, tells the
 * listener and ends in setRequestCompleted, which takes the file off the queue.
 */
using Nimbar.Cloud;
using Nimbar.Cloud.Files;

namespace Cloud.Rpc;

/// <summary>Stores files for the current user. Each is tried once.</summary>
public sealed class RpcUserFileUploader(RpcUserFileUploaderType type, int secondsBetweenRetries)
    : RpcRequestQueue<RpcUserFileUploaderDataObject>(secondsBetweenRetries)
{
    const string LogPrefix = "RpcUserFileUploader.UploadData()";

    protected override bool IsServerReachable => CloudServices.Synchronised && UserFileUploader.IsServerAccessible;

    /// <summary>
    /// Gives 0 while the base class has no time of a success to report.
    /// </summary>
    public float getTimeSinceLastSuccess() => SecondsSinceLastSuccess ?? 0;

    public void putRequestData(RpcUserFileUploaderDataObject data)
    {
        // With one file waiting, kSingleNoOverwrite keeps the old and drops the new,
        // kSingleReplaceable keeps the new, and kQueuedRequest keeps both.
        if (type == RpcUserFileUploaderType.kSingleNoOverwrite && areRequestsPending()) return;
        if (type == RpcUserFileUploaderType.kSingleReplaceable) _dataObjects.Clear();
        _dataObjects.Enqueue(data);
    }

    /// <summary>What has taken the place of the finished upload meanwhile stays, unless it is the same again.</summary>
    public void setRequestCompleted(RpcUserFileUploaderDataObject finished, bool success, bool permanentError)
    {
        // The queue may have changed while the upload waited. If A was replaced by B, finishing A
        // must not remove B, so the head is compared by content first.
        bool isFirst = areRequestsPending() && getRequestData().StoresTheSameAs(finished);
        if (isFirst && (success || permanentError)) _dataObjects.Dequeue();
        Complete(success);
    }

    /// <summary>Stores the first file, which the owner has marked as in progress, and completes it.</summary>
    public IEnumerator<Wait> UploadData(string uploadType, IRpcUserFileUploaderInterface? uploaderCallback)
    {
        if (!areRequestsPending()) yield break;
        var wanted = getRequestData();
        // The file belongs to whoever was signed in when it was created. After a change of user it
        // is dropped, since waiting would not make it fit.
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
        // A permanent error even after a failed connection, which is what limits a file to one
        // try.
        setRequestCompleted(wanted, problem is null, permanentError: true);
    }

    /// <summary>Says what was wrong, if anything.</summary>
    static string? Report(UserFileUploader upload, string uploadType, RpcUserFileUploaderDataObject wanted,
        IRpcUserFileUploaderInterface? listener)
    {
        // Checked again because the user can change during the wait.
        if (upload.RequestUserID != CloudServices.CurrentUserID) return "Not for Current User!";
        Log.Info($"{LogPrefix} Uploader Success!");
        // A listener that throws turns a stored file into a reported failure, but the coroutine
        // goes on and still clears the queue.
        try
        {
            listener?.UserFileUploadComplete(uploadType, wanted);
            return null;
        }
        catch (Exception fault) { return "Uploader Exceptioned: " + fault.Message; }
    }
}

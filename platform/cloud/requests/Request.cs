/*
 * Carries one piece of work from asking to reply. Start hands the work to the machine, whose
 * callback sets the reply; until then the reply is null and IsDone is false. The outcome is read
 * from the status, data and problem of that reply, which tell apart success, refusal, HTTP error
 * and cancellation.
 */
using System.Net;

namespace Blueline.Platform.Cloud;

/// <summary>A server call or file transfer: started once, served in a later frame, and asked until it is done.</summary>
public sealed class Request
{
    readonly Machine machine;
    readonly User user;
    readonly Func<User, Reply> serve;
    bool started;
    Reply? reply;

    /// <param name="serve">Does the work for the user who asked.</param>
    internal Request(Machine machine, Func<User, Reply> serve)
    {
        this.machine = machine;
        this.serve = serve;
        // Fixed when the request is made, so a later change of user doesn't alter who it is served
        // for.
        user = machine.Users.Current;
    }

    [Export("nbCloudRemoteProcedureCall_getRequestUserID")]
    [Export("nbCloudUserFileDownloader_getRequestUserID"), Export("nbCloudUserFileUploader_getRequestUserID")]
    public string UserID => user.Id;

    [Export("nbCloudRemoteProcedureCall_isDone"), Export("nbCloudContentFileDownloader_isDone")]
    [Export("nbCloudUserFileDownloader_isDone"), Export("nbCloudUserFileUploader_isDone")]
    public bool IsDone => reply is not null;

    /// <summary>
    /// Reply is a record, so this compares contents; the problem text keeps it apart from
    /// Unreachable, which has status 0 too.
    /// </summary>
    [Export("nbCloudRemoteProcedureCall_isCancelled")]
    public bool IsCancelled => reply == Reply.Cancelled;

    [Export("nbCloudRemoteProcedureCall_isError")]
    public bool IsRefused => reply is { Status: HttpStatusCode.OK, Problem: not null };

    /// <summary>
    /// Status 0 counts as well, so an unreachable server is an HTTP error.
    /// </summary>
    [Export("nbCloudRemoteProcedureCall_isHttpError"), Export("nbCloudContentFileDownloader_isHttpError")]
    [Export("nbCloudUserFileDownloader_isHttpError"), Export("nbCloudUserFileUploader_isHttpError")]
    public bool IsHttpError => reply is { Status: not HttpStatusCode.OK } && !IsCancelled;

    [Export("nbCloudRemoteProcedureCall_getHTTPResponseCode")]
    public int HttpStatus => (int)(reply?.Status ?? 0);

    [Export("nbCloudRemoteProcedureCall_getErrorCode")]
    public int ErrorCode => Problem is null ? 0 : 1;

    [Export("nbCloudRemoteProcedureCall_getErrorMessage")]
    public string? Problem => reply?.Problem;

    [Export("nbCloudRemoteProcedureCall_getDownloadedData"), Export("nbCloudUserFileDownloader_getDownloadedData")]
    public byte[]? Data => reply?.Data;

    [Export("nbCloudRemoteProcedureCall_startConnection"), Export("nbCloudContentFileDownloader_startConnection")]
    [Export("nbCloudUserFileDownloader_startConnection"), Export("nbCloudUserFileUploader_startConnection")]
    public bool Start()
    {
        // Being offline refuses the start without setting the flag, so the game can try again
        // later; once started, a request can't be reused.
        if (started || machine.Steering.Offline) return false;
        started = true;
        machine.Answer(Steered.Call, reached => reply = reached ? serve(user) : Reply.Unreachable);
        return true;
    }
}

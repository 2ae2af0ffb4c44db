using System.Net;
using System.Text;

namespace Blueline.Platform.Cloud;

/// <summary>How a call or transfer ended, in the terms of HTTP.</summary>
/// <param name="Status">0 when nothing got through.</param>
sealed record Reply(HttpStatusCode Status, byte[]? Data = null, string? Problem = null)
{
    public static readonly Reply Done = new(HttpStatusCode.OK);
    public static readonly Reply Unreachable = new(0, Problem: "The server could not be reached.");
    public static readonly Reply Cancelled = new(0, Problem: "The user has changed.");
    public static readonly Reply NotFound = new(HttpStatusCode.NotFound, Problem: "There is no such thing.");
    public static readonly Reply BadName = new(HttpStatusCode.BadRequest, Problem: "The name is not allowed.");
    public static readonly Reply NotStored = new(HttpStatusCode.InsufficientStorage, Problem: "It could not be stored.");

    public static Reply Json(string json) => new(HttpStatusCode.OK, Encoding.UTF8.GetBytes(json));

    /// <summary>The call got through, but the server would not do it.</summary>
    public static Reply Refused(string problem) => new(HttpStatusCode.OK, Problem: problem);
}

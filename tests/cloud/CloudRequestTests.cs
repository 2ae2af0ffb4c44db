/*
 * Drives cloud requests from Connect to their answer and checks what a caller can read from them
 * afterwards. Call and SeasonCall build RPC requests, Done connects a request and runs the frames
 * it needs to finish, and Errors condenses the failure flags into one tuple. Failures, delays and
 * loss of network are provoked through Machine.Steering before the request connects. The file
 * tests first call RestartOnDisk, so that uploads and downloads have a data folder to work in.
 */
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Blueline.Platform;
using Nimbar.Cloud;
using Nimbar.Cloud.Files;

namespace Blueline.Tests;

public sealed partial class CloudRequestTests : CloudTest
{
    [JsonSerializable(typeof(JsonObject))]
    sealed partial class CallJson : JsonSerializerContext;

    const string Picture = "profilepic/picture.png";

    /// <summary>
    /// Without json the text "null" is parsed, which yields a null node and so a call without
    /// parameters; such a call still reports "{}" as its JSONParameters.
    /// </summary>
    static RPC<JsonObject> Call(string className, string method, string? json = null, bool detailedErrors = false) =>
        new(className, method, (JsonObject?)JsonNode.Parse(json ?? "null"), CallJson.Default.JsonObject, detailedErrors);

    static RPC<JsonObject> SeasonCall(bool detailedErrors = false) =>
        Call("csseasonpasses", "getSeasonPassConfig", detailedErrors: detailedErrors);

    /// <summary>
    /// The request must still be waiting straight after Connect, so an answer given within the same
    /// frame fails here. A request that was delayed cannot go through this helper, since it would
    /// not be finished after these frames.
    /// </summary>
    static T Done<T>(T request) where T : CloudRequest
    {
        var connection = request.Connect();
        Assert.True(connection.KeepWaiting);
        Frames();
        Assert.False(connection.KeepWaiting);
        return request;
    }

    /// <summary>
    /// The order is cancelled, error, HTTP error; the expected tuples below are read that way.
    /// </summary>
    static (bool, bool, bool) Errors(RPC<JsonObject> call) => (call.IsCancelled, call.IsError, call.IsHTTPError);

    [Fact]
    public void ACallIsAnsweredInALaterFrameAndAfterItsDisposalCountsAsFailed()
    {
        var call = Done(SeasonCall());
        Assert.Equal(("{}", 200, CloudServices.CurrentUserID), (call.JSONParameters, call.HTTPResponseCode, call.RequestUserID));
        Assert.Equal(("""{"Success":true,"SeasonPasses":[]}""", false), (call.JSONResponse, call.IsAnyError));
        call.Dispose();
        // A second Dispose must be harmless. The disposed call still counts as done, but its
        // response is gone and its error code is int.MinValue.
        call.Dispose();
        Assert.Equal((true, int.MinValue, null), (call.IsDone, call.ErrorCode, call.GetResponse(CallJson.Default.JsonObject)));
        Assert.Equal((false, true, true), Errors(call));
    }

    [Fact]
    public void EachKindOfFailureIsToldApartOnlyWithDetailedErrors()
    {
        // The lone parenthesis is not a valid regular expression, so the service is reached but
        // refuses the filter: an error, not an HTTP error.
        const string BadPattern = """{"FileFilter":{"HasPathFilter":true,"PathFilter":"("}}""";
        Assert.Equal((false, false, true), Errors(Done(Call("csuxmetrics", "report", detailedErrors: true))));
        Assert.Equal((false, true, false), Errors(Done(Call("csuserfiles", "listFilesForAllUsers", BadPattern, true))));
        Machine.Steering.FailNext(Steered.Call);
        // Without detailed errors a single failure raises all three flags, so callers cannot tell
        // the kinds apart.
        Assert.Equal((true, true, true), Errors(Done(SeasonCall())));

        var overtaken = SeasonCall(detailedErrors: true);
        // The delay keeps the call open while the user changes. Become runs only two frames, so
        // the call is still pending then, and it ends as cancelled once the second has passed.
        Machine.Steering.DelayNext(Steered.Call, seconds: 1);
        overtaken.Connect();
        Become(Machine.Users.Add("Ada"));
        Assert.False(overtaken.IsDone);
        Seconds(1.5f);
        Assert.Equal((true, false, false), Errors(overtaken));

        Assert.Equal("Cloud RPC: No connection generated - bad parameters.",
            Assert.Throws<IOException>(Call("", "").Connect).Message);
        // Offline stays set until it is changed back, so this part comes last. Connect itself
        // throws here, and no request is left to wait for.
        Machine.Steering.Offline = true;
        Assert.False(RPC<JsonObject>.IsServerAccessible);
        Assert.Equal("Cloud RPC: Failed to connect.", Assert.Throws<IOException>(SeasonCall().Connect).Message);
    }

    [Fact]
    public void AnUploadedFileCanBeListedAndFetchedByAnotherUser()
    {
        RestartOnDisk();
        string owner = CloudServices.CurrentUserID!;
        Assert.False(Done(new UserFileUploader(Picture, useTemporaryFileLocation: true, "Zoë")).IsHTTPError);
        Assert.False(Done(new UserFileUploader("empty.txt", useTemporaryFileLocation: true, "")).IsHTTPError);
        Become(Machine.Users.Add("Ada"));
        // The second restart drops what was held in memory, so the files must be found again in
        // the folder, and by a user who did not upload them.
        RestartOnDisk();

        // The pattern leaves out empty.txt. FileList and UserList run in parallel: the owner at an
        // index belongs to the file at the same index.
        var list = Done(Call("csuserfiles", "listFilesForAllUsers",
            """{"FileFilter":{"HasPathFilter":true,"PathFilter":"picture(?:\\.png|\\.jpg)"},"UseTemporaryLocation":true}"""));
        Assert.Equal($$"""{"Success":true,"FileList":["{{Picture}}"],"UserList":["{{owner}}"]}""", list.JSONResponse);
        var download = Done(new UserFileDownloader(owner, Picture, useTemporaryFileLocation: true));
        Assert.Equal(("Zoë", CloudServices.CurrentUserID), (download.ReceivedString, download.RequestUserID));
        // An empty file arrives as an empty string, whereas a file that is not found, as in the
        // permanent location below, leaves ReceivedData null.
        Assert.Equal("", Done(new UserFileDownloader(owner, "empty.txt", useTemporaryFileLocation: true)).ReceivedString);
        var missing = Done(new UserFileDownloader(owner, Picture, useTemporaryFileLocation: false));
        Assert.Equal((true, null), (missing.IsHTTPError, missing.ReceivedData));
    }

    [Fact]
    public void NoPathLeavesItsFolder()
    {
        const string Table = "tables/Cloud.json";
        RestartOnDisk();
        string folder = World.Current.DataFolder!;
        // The paths climb with slashes, climb with backslashes, are absolute, or are empty. Each
        // must be refused both as an upload name and as the target of a download.
        foreach (string path in new[] { "../escaped", @"a\..\..\escaped", Path.Combine(folder, "escaped"), "" })
        {
            Assert.True(Done(new UserFileUploader(path, useTemporaryFileLocation: false, "x")).IsHTTPError);
            Assert.True(Done(new ContentFileDownloader(Table, path)).IsHTTPError);
        }
        // The target is harmless here, so the refusal comes from the source, even though it would
        // resolve to the very file that is fetched below.
        Assert.True(Done(new ContentFileDownloader("tables/../" + Table, "copy")).IsHTTPError);
        Assert.Empty(Directory.GetFiles(folder, "*escaped", SearchOption.AllDirectories));
        Assert.False(Done(new ContentFileDownloader(Table, "new/copy")).IsHTTPError);
        Assert.Contains("Leaderboards", File.ReadAllText(Path.Combine(folder, "downloads", "new", "copy")));
    }
}

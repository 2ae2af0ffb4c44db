/*
 * Tests the queues that upload and download user files one at a time. Upload and Download each
 * check that the queue is ready, mark it busy and hand its routine to Finish, which steps it by
 * hand and can run something while the file is on its way. The test class receives the completions
 * and writes them to Heard, which the tests compare with what should have arrived. Failures,
 * replacements and changes of account are brought about between those steps.
 */
using System.Text;
using Blueline.Platform;
using Cloud.Rpc;
using Nimbar.Cloud;

namespace Blueline.Tests;

public sealed class UserFileQueueTests : CloudTest, IRpcUserFileDownloaderInterface, IRpcUserFileUploaderInterface
{
    const int RetrySeconds = 2;
    const string Path = "notes/one.txt";

    static string Me => CloudServices.CurrentUserID!;

    /// <summary>
    /// Returning false does not bring the file back: the tests find it neither pending nor reported
    /// a second time.
    /// </summary>
    bool IRpcUserFileDownloaderInterface.UserFileDownloadComplete(
        string downloadType, RpcUserFileDownloadDataObject download, byte[] bytes)
    {
        Heard.Add($"{downloadType} {download.DownloadID} {Encoding.UTF8.GetString(bytes)}");
        return false;
    }

    bool IRpcUserFileUploaderInterface.UserFileUploadComplete(string uploadType, RpcUserFileUploaderDataObject upload)
    {
        Heard.Add($"{uploadType} {upload.UploadID}");
        return false;
    }

    /// <summary>
    /// The text serves as both ID and content, so a completion heard by its ID also tells what was
    /// stored.
    /// </summary>
    static RpcUserFileUploaderDataObject Note(string text, string path = Path) =>
        new(text, path, useTemporaryLocation: true, Encoding.UTF8.GetBytes(text));

    /// <param name="meanwhile">Happens while the file is on its way.</param>
    void Upload(RpcUserFileUploader queue, Action? meanwhile = null)
    {
        Assert.True(queue.shouldMakeRequest());
        queue.setRequestInProgress();
        Finish(queue.UploadData("up", this), meanwhile);
    }

    void Download(RpcUserFileDownloader queue, Action? meanwhile = null)
    {
        Assert.True(queue.shouldMakeRequest());
        queue.setRequestInProgress();
        Finish(queue.DownloadData("down", this), meanwhile);
    }

    /// <summary>
    /// The action runs after the transfer has begun and before its reply can arrive. The second
    /// MoveNext then handles the outcome and must end the routine, whether it succeeded or not.
    /// </summary>
    static void Finish(IEnumerator<Wait> transfer, Action? meanwhile)
    {
        Assert.True(transfer.MoveNext());
        meanwhile?.Invoke();
        Frames(2);
        Assert.False(transfer.MoveNext());
    }

    [Fact]
    public void WhatReplacesAnUploadOnItsWayIsStoredNext()
    {
        var uploads = new RpcUserFileUploader(RpcUserFileUploaderType.kSingleReplaceable, RetrySeconds);
        uploads.putRequestData(Note("old"));
        // Nothing has been sent yet, so this takes the place of "old", which is never heard of
        // again.
        uploads.putRequestData(Note("first"));
        // It shares the ID of the upload under way but has another path. It must count as a new
        // request, which is why "up first" is heard twice.
        Upload(uploads, meanwhile: () => uploads.putRequestData(Note("first", path: "notes/two.txt")));
        Upload(uploads, meanwhile: () => uploads.putRequestData(Note("second")));
        Upload(uploads);
        AssertHeard("up first", "up first", "up second");
        Assert.False(uploads.areRequestsPending());

        var downloads = new RpcUserFileDownloader(RetrySeconds);
        downloads.putRequestData(new("a", Me, Path, UseTemporaryLocation: true));
        Download(downloads);
        // The first path now holds "second", its last upload. The earlier completions no longer
        // count in this comparison.
        AssertHeard("down a second");
    }

    [Fact]
    public void AFailedUploadIsDroppedAndAFailedDownloadTriedAgainAfterThePause()
    {
        var uploads = new RpcUserFileUploader(RpcUserFileUploaderType.kQueuedRequest, RetrySeconds);
        uploads.putRequestData(Note("lost"));
        uploads.putRequestData(Note("kept"));
        // Strikes "lost", the first in the queue. It is dropped, but the pause still holds up
        // "kept".
        Machine.Steering.FailNext(Steered.Call);
        Upload(uploads);
        Assert.False(uploads.shouldMakeRequest());
        Seconds(RetrySeconds);
        Upload(uploads);
        AssertHeard("up kept");

        var downloads = new RpcUserFileDownloader(RetrySeconds);
        downloads.putRequestData(new("a", Me, Path, UseTemporaryLocation: true));
        Machine.Steering.FailNext(Steered.Call);
        Download(downloads);
        // The failed download is still pending but not yet due, whereas the failed upload was
        // given up.
        Assert.Equal((true, false), (downloads.areRequestsPending(), downloads.shouldMakeRequest()));
        Seconds(RetrySeconds);
        Download(downloads);
        AssertHeard("down a kept");
    }

    [Fact]
    public void NoFileReachesAnotherAccount()
    {
        var uploads = new RpcUserFileUploader(RpcUserFileUploaderType.kQueuedRequest, RetrySeconds);
        uploads.putRequestData(Note("mine"));
        // Taken down now because Me follows the current user, and the download below must name the
        // first one.
        string me = Me;
        Upload(uploads, meanwhile: () => Become(Machine.Users.Add("Ada")));
        uploads.putRequestData(Note("still waiting"));
        Become(Machine.Users.Add("Eve"));
        Seconds(RetrySeconds + 1);
        // The queue still offers the request that was put while Ada was logged in. Only UploadData
        // notices that Eve is here now, and it ends at its first step without starting a transfer.
        Assert.True(uploads.shouldMakeRequest());
        Assert.False(uploads.UploadData("up", this).MoveNext());
        var downloads = new RpcUserFileDownloader(RetrySeconds);
        downloads.putRequestData(new("a", me, Path, UseTemporaryLocation: true));
        Download(downloads, meanwhile: () => Become(Machine.Users.Add("Bob")));
        // Neither the upload nor the download that saw a change of user may report completion.
        AssertHeard();
        Assert.False(uploads.areRequestsPending() || downloads.areRequestsPending());
    }

    /// <summary>
    /// The code counts only inside an Error element. A reply that is not valid XML gives false
    /// instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("<?xml version=\"1.0\"?><Error><Code>NoSuchKey</Code></Error>", true)]
    [InlineData("<?xml version=\"1.0\"?><Code>NoSuchKey</Code>", false)]
    [InlineData("<?xml", false)]
    public void TheStoragesWordForAMissingFileIsKnown(string reply, bool isMissing) =>
        Assert.Equal(isMissing, RpcUserFileDownloader.IsS3NoSuchKeyError(Encoding.UTF8.GetBytes(reply)));
}

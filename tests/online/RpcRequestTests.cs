/*
 * Tests the controller that decides when an RPC request is sent, repeated or dropped. Asking fills
 * a controller with two requests, and Send drives one call by hand from start to end. The test
 * class itself receives the replies through ProcessJson, whose answer each test sets in the
 * process field. What remains pending afterwards, and whether a success was recorded, is what the
 * tests compare.
 */
using System.Text.Json.Serialization;
using Blueline.Platform;
using Cloud.Rpc;
using static Cloud.Rpc.CSSeasonPasses;

namespace Blueline.Tests;

public sealed partial class RpcRequestTests : CloudTest, IRpcRequestInterface
{
    /// <summary>The server can list no such number of files.</summary>
    public sealed record Request([property: JsonPropertyName("MaxFiles")] string Name);

    [JsonSerializable(typeof(Request))]
    sealed partial class RequestJson : JsonSerializerContext;

    const int RetrySeconds = 2;

    readonly Request first = new("first"), second = new("second");
    /// <summary>
    /// Stands for the owner's verdict on a reply: true accepts it, while some tests return false or
    /// throw.
    /// </summary>
    Func<bool> process = () => true;

    public bool ProcessJson(string className, string methodName, string jsonString) => process();

    RpcRequestController<Request> Asking(RpcRequestType type)
    {
        var requests = new RpcRequestController<Request>(type, RetrySeconds, RequestJson.Default.Request);
        requests.putRequestData(first);
        requests.putRequestData(second);
        return requests;
    }

    /// <param name="meanwhile">Happens when the call has begun.</param>
    void Send(RpcRequestController<Request> requests, bool isRefused = false, Action? meanwhile = null)
    {
        // A request in progress must block a second one. The first MoveNext begins the call, the
        // frames let the reply arrive, and the second MoveNext handles it and has to be the end of
        // the routine.
        Assert.True(requests.shouldMakeRequest());
        requests.setRequestInProgress();
        Assert.False(requests.shouldMakeRequest());
        // The refused call sends the same data to a method that cannot read a name as its number
        // of files, so the server itself answers with an error.
        var call = isRefused
            ? requests.RpcHttpRequest(CSUserFiles.kRpcClassName, CSUserFiles.kRpcMethodListFilesForAllUsers, this)
            : requests.RpcHttpRequest(kRpcClassName, kRpcMethodGetSeasonPassConfig, this);
        Assert.True(call.MoveNext());
        meanwhile?.Invoke();
        Frames(2);
        Assert.False(call.MoveNext());
    }

    [Fact]
    public void AQueuedRequestWithoutConnectionGoesToTheBackAndTheNextWaits()
    {
        var requests = Asking(RpcRequestType.kQueuedRequest);
        // Only the next call fails. The queue goes from first, second to second, first, and
        // nothing may be sent until the pause is over.
        Machine.Steering.FailNext(Steered.Call);
        Send(requests);
        Assert.Equal((second, false), (requests.getRequestData(), requests.shouldMakeRequest()));
        // MaxValue means that no request has succeeded yet.
        Assert.Equal(float.MaxValue, requests.getTimeSinceLastSuccess());

        Seconds(RetrySeconds);
        Send(requests);
        Assert.Same(first, requests.getRequestData());
        Send(requests);
        Assert.False(requests.areRequestsPending());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void ASingleRequestIsNotRepeatedForAReplyThatItsOwnerCannotUse(bool throws)
    {
        // Refusing the reply and throwing must end alike: the request is gone, yet no success is
        // recorded.
        process = () => throws ? throw new FormatException() : false;
        var requests = Asking(RpcRequestType.kSingleRequest);
        Send(requests);
        Assert.Equal((false, float.MaxValue), (requests.areRequestsPending(), requests.getTimeSinceLastSuccess()));
    }

    [Theory]
    [InlineData("the server refuses")]
    [InlineData("the user changes before the reply")]
    [InlineData("the user changes after the reply")]
    public void ARequestThatCanNeverSucceedIsDroppedAndItsReplyReachesNobody(string why)
    {
        // Throws if a reply is delivered after all. The controller would log that, and the last
        // assertion looks for such a line.
        process = () => throw new InvalidOperationException("The reply is not for this user.");
        var requests = Asking(RpcRequestType.kSingleRequest);
        Send(requests, isRefused: why == "the server refuses", meanwhile: () =>
        {
            // These two frames bring the reply in before the user changes, but it has not been
            // handled yet, so it must still be discarded.
            if (why == "the user changes after the reply") Frames(2);
            if (why != "the server refuses") Become(Machine.Users.Add("Ada"));
        });
        Assert.False(requests.areRequestsPending());
        Assert.DoesNotContain(Logged, line => line.Text.Contains("exceptioned"));
    }
}

using System.Text.Json.Serialization;
using Blueline.Platform;
using Cloud.Rpc;
using static Cloud.Rpc.CSSeasonPasses;

namespace Blueline.Tests;

public sealed partial class RpcRequestTests : CloudTest, IRpcRequestInterface
{
    public sealed record Request(string Name);

    [JsonSerializable(typeof(Request))]
    sealed partial class RequestJson : JsonSerializerContext;

    const int RetrySeconds = 2;

    readonly Request first = new("first"), second = new("second");
    Func<bool> process = () => true;

    public bool ProcessJson(string className, string methodName, string jsonString) => process();

    RpcRequestController<Request> Asking(RpcRequestType type)
    {
        var requests = new RpcRequestController<Request>(type, RetrySeconds, RequestJson.Default.Request);
        requests.putRequestData(first);
        requests.putRequestData(second);
        return requests;
    }

    void Send(RpcRequestController<Request> requests)
    {
        Assert.True(requests.shouldMakeRequest());
        requests.setRequestInProgress();
        Assert.False(requests.shouldMakeRequest());
        var call = requests.RpcHttpRequest(kRpcClassName, kRpcMethodGetSeasonPassConfig, this);
        while (call.MoveNext()) Frames(2);
    }

    [Fact]
    public void AQueuedRequestWithoutConnectionGoesToTheBackAndTheNextWaits()
    {
        var requests = Asking(RpcRequestType.kQueuedRequest);
        Machine.Steering.FailNext(Steered.Call);
        Send(requests);
        Assert.Equal((second, false), (requests.getRequestData(), requests.shouldMakeRequest()));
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
        process = () => throws ? throw new FormatException() : false;
        var requests = Asking(RpcRequestType.kSingleRequest);
        Send(requests);
        Assert.Equal((false, float.MaxValue), (requests.areRequestsPending(), requests.getTimeSinceLastSuccess()));
    }
}

/*
 * Each Step checks whether a fetch is due; RequestCompetitionConfigs then queues a request, marks
 * it as in progress and runs it as a routine that is handed this object, whose ProcessJson checks
 * the answer.
 */
using System.Text.Json;
using Cloud.Rpc;
using static Cloud.Rpc.CSSeasonPasses;

namespace ZazovaZido;

/// <summary>Asks the server for its seasons now and then. The game runs those of its own calendar, whatever the answer.</summary>
public sealed class SeasonPassManager : Singleton<SeasonPassManager>, IRpcRequestInterface
{
    const int SecondsInAMinute = 60;

    public int MinutesBetweenDataRequestRetries = 2, MinimumMinutesBetweenConfigFetches = 20;

    /// <summary>
    /// Built on first use with the retry wait in seconds, 2 * 60 = 120, so a later change of that
    /// field has no effect.
    /// </summary>
    RpcRequestController<RpcRequestGetSeasonPassConfig> Requests => field ??= new(RpcRequestType.kSingleRequest,
        MinutesBetweenDataRequestRetries * SecondsInAMinute, SeasonPassJson.Default.RpcRequestGetSeasonPassConfig);

    /// <summary>Says whether it has started a fetch.</summary>
    public bool RequestCompetitionConfigs()
    {
        // The first fetch is due at once, a later one when more than 20 * 60 = 1200 seconds have
        // passed since the last success.
        bool isDue = !Requests.hasRequestEverBeenStarted()
            || Requests.getTimeSinceLastSuccess() > MinimumMinutesBetweenConfigFetches * SecondsInAMinute;
        if (isDue && !Requests.areRequestsPending()) Requests.putRequestData(new());
        if (!Requests.shouldMakeRequest()) return false;
        Requests.setRequestInProgress();
        Run(Requests.RpcHttpRequest(kRpcClassName, kRpcMethodGetSeasonPassConfig, this));
        return true;
    }

    public bool ProcessJson(string className, string methodName, string jsonString)
    {
        if (className != kRpcClassName || methodName != kRpcMethodGetSeasonPassConfig) return false;
        // The parsed answer is dropped, but malformed text throws here, before true is returned.
        JsonSerializer.Deserialize(jsonString, SeasonPassJson.Default.RpcResponseGetSeasonPassConfig);
        Log.Info("Got Season pass config!");
        return true;
    }

    protected override void Step() => RequestCompetitionConfigs();
}

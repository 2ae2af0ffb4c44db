using Nimbar.Cloud.Scores;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Cloud.LiveEvents.LiveEventType;

namespace Nimbar.Cloud.LiveEvents;

/// <summary>A kind of live event, with its events, groups and leaderboard, and the results counted over all of them.</summary>
public sealed partial class LiveEventType(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize)
{
    int? id;

    public int ID => id ??= nbCloudLiveEventType_getTypeID(Ptr);
    public string? Name => field ??= nbCloudLiveEventType_getTypeName(Ptr);
    public Leaderboard? Leaderboard => field ??= Leaderboard.GetOrAddLeaderboard(nbCloudLiveEventType_getGlobalLeaderboard(Ptr));

    public LiveEventCollection AllEvents { get; } =
        new(pointer, nbCloudLiveEventType_getLiveEventCount, nbCloudLiveEventType_getLiveEventByIndex);

    public LiveEventCollection ActiveEvents { get; } =
        new(pointer, nbCloudLiveEventType_getActiveLiveEventCount, nbCloudLiveEventType_getActiveLiveEventByIndex,
            liveEvent => liveEvent.IsActiveEvent);

    public LiveEventCollection FutureEvents { get; } =
        new(pointer, nbCloudLiveEventType_getFutureLiveEventCount, nbCloudLiveEventType_getFutureLiveEventByIndex,
            liveEvent => liveEvent.IsFutureEvent);

    public LiveEventCollection PastEvents { get; } =
        new(pointer, nbCloudLiveEventType_getPastLiveEventCount, nbCloudLiveEventType_getPastLiveEventByIndex);

    public LiveEvent? GetLiveEvent(int eventID) =>
        LiveEvent.GetOrAddLiveEvent(nbCloudLiveEventType_getLiveEventByEventID(Ptr, eventID));

    public LiveEventGroup? GetLiveEventGroup(int groupID) =>
        LiveEventGroup.GetOrAddLiveEventGroup(nbCloudLiveEventType_getLiveEventGroupByGroupID(Ptr, groupID));

    public bool IsResultAttributeValid(string attributeName) =>
        nbCloudLiveEventType_isGlobalResultAttributeValid(Ptr, attributeName);

    public bool IncrementResultAttribute(string attributeName, double incrementAmount) =>
        nbCloudLiveEventType_incrementGlobalResultAttribute(Ptr, attributeName, incrementAmount);

    public double GetResultAttributeValue(string attributeName) =>
        nbCloudLiveEventType_getGlobalResultAttributeValue(Ptr, attributeName);

    public override string ToString() => this.ToStringParams(("ID", ID), ("Name", Name));
}

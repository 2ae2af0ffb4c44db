using Nimbar.Cloud.Scores;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Cloud.LiveEvents.LiveEventGroup;

namespace Nimbar.Cloud.LiveEvents;

/// <summary>Live events that share a leaderboard and counted results.</summary>
public sealed class LiveEventGroup(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize)
{
    sealed class Caches
    {
        public readonly CloudCache<LiveEventGroup> FlatCache = new(pointer => new(pointer, releaseOnFinalize: false));
    }

    int? id;

    public int ID => id ??= nbCloudLiveEventGroup_getGroupID(Ptr);
    public string? Name => field ??= nbCloudLiveEventGroup_getGroupName(Ptr);
    public Leaderboard? Leaderboard => field ??= Leaderboard.GetOrAddLeaderboard(nbCloudLiveEventGroup_getGroupLeaderboard(Ptr));

    public static LiveEventGroup? GetOrAddLiveEventGroup(nint pointer) =>
        pointer == 0 ? null : World.Shared<Caches>().FlatCache.GetOrAdd(pointer);

    public bool IsResultAttributeValid(string attributeName) =>
        nbCloudLiveEventGroup_isGroupResultAttributeValid(Ptr, attributeName);

    public bool IncrementResultAttribute(string attributeName, double incrementAmount) =>
        nbCloudLiveEventGroup_incrementGroupResultAttribute(Ptr, attributeName, incrementAmount);

    public double GetResultAttributeValue(string attributeName) =>
        nbCloudLiveEventGroup_getGroupResultAttributeValue(Ptr, attributeName);

    public override string ToString() => this.ToStringParams(("ID", ID), ("Name", Name));
}

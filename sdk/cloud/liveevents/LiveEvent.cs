using Nimbar.Cloud.Scores;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Cloud.LiveEvents.LiveEvent;

namespace Nimbar.Cloud.LiveEvents;

/// <summary>An event that runs for a set time, with its configuration, its leaderboards and its counted results.</summary>
public sealed class LiveEvent(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize)
{
    public sealed class AllEvents
    {
        public readonly Event<LiveEvent?> OnStart = new(), OnEnd = new();

        public AllEvents()
        {
            OnStart.Add(this, liveEvent => liveEvent?.OnStart.Raise());
            OnEnd.Add(this, liveEvent => liveEvent?.OnEnd.Raise());
            RegisterEvent<nint>(EventID.Cloud_OnLiveEventStart, liveEvent => OnStart.Raise(GetOrAddLiveEvent(liveEvent)));
            RegisterEvent<nint>(EventID.Cloud_OnLiveEventEnd, liveEvent => OnEnd.Raise(GetOrAddLiveEvent(liveEvent)));
        }
    }

    sealed class Caches
    {
        public readonly CloudCache<LiveEvent> FlatCache = new(pointer => new(pointer, releaseOnFinalize: false));
    }

    /// <summary>Raised only once <see cref="Events"/> has been used.</summary>
    public readonly Event OnStart = new(), OnEnd = new();

    int? id;

    public static AllEvents Events => World.Shared<AllEvents>();

    public int ID => id ??= nbCloudLiveEvent_getEventID(Ptr);
    public bool IsActiveEvent => nbCloudLiveEvent_isActiveEvent(Ptr);
    public bool IsFutureEvent => nbCloudLiveEvent_isFutureEvent(Ptr);
    public bool IsPastEvent => nbCloudLiveEvent_isPastEvent(Ptr);
    public TimeSpan RemainingTime => TimeSpan.FromSeconds(nbCloudLiveEvent_getSecondsRemaining(Ptr));
    public TimeSpan TimeUntilStart => TimeSpan.FromSeconds(nbCloudLiveEvent_getSecondsUntilStart(Ptr));
    public int LeaderboardCount => nbCloudLiveEvent_getLeaderboardCount(Ptr);

    public LiveEventGroup? LiveEventGroup =>
        field ??= LiveEventGroup.GetOrAddLiveEventGroup(nbCloudLiveEvent_getLiveEventGroup(Ptr));

    public IEnumerable<Leaderboard?> Leaderboards
    {
        get
        {
            int count = LeaderboardCount;
            for (int index = 0; index < count; index++) yield return GetLeaderboard(index);
        }
    }

    public static LiveEvent? GetOrAddLiveEvent(nint pointer) =>
        pointer == 0 ? null : World.Shared<Caches>().FlatCache.GetOrAdd(pointer);

    public Leaderboard? GetLeaderboard(int index)
    {
        Exceptions.CheckIndex(nameof(index), index, LeaderboardCount);
        return Leaderboard.GetOrAddLeaderboard(nbCloudLiveEvent_getLeaderboardByIndex(Ptr, index));
    }

    public bool IsConfigAttributeValid(string attributeName) => nbCloudLiveEvent_isConfigAttributeValid(Ptr, attributeName);
    public bool IsConfigAttributeAnArray(string attributeName) => nbCloudLiveEvent_isConfigAttributeAnArray(Ptr, attributeName);

    public int GetConfigAttribute(string attributeName, int defaultValue) =>
        nbCloudLiveEvent_getConfigAttributeAsInteger(Ptr, attributeName, defaultValue);

    public float GetConfigAttribute(string attributeName, float defaultValue) =>
        nbCloudLiveEvent_getConfigAttributeAsFloat(Ptr, attributeName, defaultValue);

    public string? GetConfigAttribute(string attributeName, string defaultValue) =>
        nbCloudLiveEvent_getConfigAttributeAsStringR(Ptr, attributeName, defaultValue);

    public int[]? GetConfigAttribute(string attributeName) =>
        nbCloudLiveEvent_getConfigAttributeAsIntegerArrayR(Ptr, attributeName);

    public bool IsResultAttributeValid(string attributeName) => nbCloudLiveEvent_isResultAttributeValid(Ptr, attributeName);

    public bool IncrementResultAttribute(string attributeName, double incrementAmount) =>
        nbCloudLiveEvent_incrementResultAttribute(Ptr, attributeName, incrementAmount);

    public double GetResultAttributeValue(string attributeName) => nbCloudLiveEvent_getResultAttributeValue(Ptr, attributeName);

    public override string ToString() => this.ToStringParams(
        ("ID", ID), ("IsActiveEvent", IsActiveEvent), ("IsFutureEvent", IsFutureEvent), ("IsPastEvent", IsPastEvent),
        ("RemainingTime", RemainingTime), ("TimeUntilStart", TimeUntilStart), ("LeaderboardCount", LeaderboardCount));
}

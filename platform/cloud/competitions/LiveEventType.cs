namespace Blueline.Platform.Cloud;

/// <summary>
/// A kind of live event. The game remembers its lists by index, so each is ordered in such a way that an event joins it at the
/// end.
/// </summary>
public sealed class LiveEventType : ResultCounters
{
    readonly Dictionary<int, LiveEventGroup> groups;

    internal LiveEventType(LocalCloud cloud, Document<Totals> totals, string name, CloudTable.TypeEntry entry)
        : base(totals, name, entry.Results)
    {
        ID = entry.ID;
        Name = name;
        Leaderboard = cloud.Leaderboards[entry.Leaderboard];
        groups = entry.Groups.ToDictionary(group => group.ID, group => new LiveEventGroup(cloud, totals, this, group));
        var events = entry.Events.Select(each => new LiveEvent(cloud, totals, groups[each.Group], each));
        All = [.. events.OrderBy(each => each.Starts)];
    }

    [Export("nbCloudLiveEventType_getTypeID")]
    public int ID { get; }

    [Export("nbCloudLiveEventType_getTypeName")]
    public string Name { get; }

    [Export("nbCloudLiveEventType_getGlobalLeaderboard")]
    public Leaderboard Leaderboard { get; }

    public IReadOnlyList<LiveEvent> All { get; }

    [Export("nbCloudLiveEventType_getLiveEventCount")]
    public int EventCount => All.Count;

    [Export("nbCloudLiveEventType_getActiveLiveEventCount")]
    public int ActiveCount => Active.Count();

    [Export("nbCloudLiveEventType_getFutureLiveEventCount")]
    public int FutureCount => Future.Count();

    [Export("nbCloudLiveEventType_getPastLiveEventCount")]
    public int PastCount => Past.Count();

    IEnumerable<LiveEvent> Active => All.Where(each => each.IsActive);
    IEnumerable<LiveEvent> Future => All.Where(each => each.IsFuture);
    IEnumerable<LiveEvent> Past => All.Where(each => each.IsPast).OrderBy(each => each.Ends);

    [Export("nbCloudLiveEventType_getLiveEventByIndex")]
    public LiveEvent? At(int index) => All.ElementAtOrDefault(index);

    [Export("nbCloudLiveEventType_getActiveLiveEventByIndex")]
    public LiveEvent? ActiveAt(int index) => Active.ElementAtOrDefault(index);

    [Export("nbCloudLiveEventType_getFutureLiveEventByIndex")]
    public LiveEvent? FutureAt(int index) => Future.ElementAtOrDefault(index);

    [Export("nbCloudLiveEventType_getPastLiveEventByIndex")]
    public LiveEvent? PastAt(int index) => Past.ElementAtOrDefault(index);

    [Export("nbCloudLiveEventType_getLiveEventByEventID")]
    public LiveEvent? FindEvent(int id) => All.FirstOrDefault(each => each.ID == id);

    [Export("nbCloudLiveEventType_getLiveEventGroupByGroupID")]
    public LiveEventGroup? FindGroup(int id) => groups.GetValueOrDefault(id);
}

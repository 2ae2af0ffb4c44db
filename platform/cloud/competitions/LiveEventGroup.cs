namespace Blueline.Platform.Cloud;

/// <summary>Live events of one type that share a leaderboard and results.</summary>
public sealed class LiveEventGroup : ResultCounters
{
    internal LiveEventGroup(LocalCloud cloud, Document<Totals> totals, LiveEventType type, CloudTable.GroupEntry entry)
        : base(totals, $"{type.Key}/{entry.ID}", entry.Results)
    {
        ID = entry.ID;
        Name = entry.Name;
        Leaderboard = cloud.Leaderboards[entry.Leaderboard];
    }

    [Export("nbCloudLiveEventGroup_getGroupID")]
    public int ID { get; }

    [Export("nbCloudLiveEventGroup_getGroupName")]
    public string Name { get; }

    [Export("nbCloudLiveEventGroup_getGroupLeaderboard")]
    public Leaderboard Leaderboard { get; }
}

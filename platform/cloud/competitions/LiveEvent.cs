using System.Text.Json;

namespace Blueline.Platform.Cloud;

/// <summary>An event that runs for some days; its own results count only then.</summary>
public sealed class LiveEvent : ResultCounters
{
    readonly LocalCloud cloud;
    readonly Leaderboard[] boards;
    readonly Dictionary<string, JsonElement> config;

    internal LiveEvent(LocalCloud cloud, Document<Totals> totals, LiveEventGroup group, CloudTable.EventEntry entry)
        : base(totals, $"{group.Key}/{entry.ID}", entry.Results)
    {
        this.cloud = cloud;
        boards = Array.ConvertAll(entry.Leaderboards, key => cloud.Leaderboards[key]);
        config = entry.Config;
        ID = entry.ID;
        Group = group;
        Starts = (long)(cloud.Calendar.InstallDay + entry.StartDay) * Clock.SecondsPerDay;
        Ends = Starts + (long)entry.Days * Clock.SecondsPerDay;
        IsFuture = Now < Starts;
        IsPast = Now >= Ends;
    }

    [Export("nbCloudLiveEvent_getEventID")]
    public int ID { get; }

    [Export("nbCloudLiveEvent_getLiveEventGroup")]
    public LiveEventGroup Group { get; }

    public long Starts { get; }
    public long Ends { get; }

    [Export("nbCloudLiveEvent_isFutureEvent")]
    public bool IsFuture { get; private set; }

    [Export("nbCloudLiveEvent_isActiveEvent")]
    public bool IsActive => !IsFuture && !IsPast;

    [Export("nbCloudLiveEvent_isPastEvent")]
    public bool IsPast { get; private set; }

    [Export("nbCloudLiveEvent_getSecondsUntilStart")]
    public int SecondsUntilStart => SecondsUntil(Starts);

    [Export("nbCloudLiveEvent_getSecondsRemaining")]
    public int SecondsUntilEnd => SecondsUntil(Ends);

    [Export("nbCloudLiveEvent_getLeaderboardCount")]
    public int BoardCount => boards.Length;

    private protected override bool IsCounting => IsActive;

    long Now => cloud.Machine.Clock.Now;

    [Export("nbCloudLiveEvent_getLeaderboardByIndex")]
    public Leaderboard? BoardAt(int index) => boards.ElementAtOrDefault(index);

    [Export("nbCloudLiveEvent_isConfigAttributeValid")]
    public bool HasSetting(string name) => config.ContainsKey(name);

    [Export("nbCloudLiveEvent_isConfigAttributeAnArray")]
    public bool IsArray(string name) => Setting(name, JsonValueKind.Array) is not null;

    [Export("nbCloudLiveEvent_getConfigAttributeAsInteger")]
    public int Integer(string name, int otherwise) => (int?)Setting(name, JsonValueKind.Number)?.GetDouble() ?? otherwise;

    [Export("nbCloudLiveEvent_getConfigAttributeAsFloat")]
    public float Float(string name, float otherwise) => Setting(name, JsonValueKind.Number)?.GetSingle() ?? otherwise;

    [Export("nbCloudLiveEvent_getConfigAttributeAsStringR")]
    public string Text(string name, string otherwise) => Setting(name, JsonValueKind.String)?.GetString() ?? otherwise;

    [Export("nbCloudLiveEvent_getConfigAttributeAsIntegerArrayR")]
    public int[]? Integers(string name) =>
        Setting(name, JsonValueKind.Array)?.EnumerateArray().Select(item => item.GetInt32()).ToArray();

    /// <summary>It starts and ends only here, between frames, so that no list changes while the game walks it.</summary>
    internal void StartOrEnd()
    {
        if (IsFuture && Now >= Starts)
        {
            IsFuture = false;
            cloud.Events.Cloud_OnLiveEventStart(this);
        }
        if (!IsPast && Now >= Ends)
        {
            IsPast = true;
            cloud.Events.Cloud_OnLiveEventEnd(this);
        }
    }

    int SecondsUntil(long time) => (int)Math.Clamp(time - Now, 0, int.MaxValue);

    JsonElement? Setting(string name, JsonValueKind kind) =>
        config.TryGetValue(name, out var value) && value.ValueKind == kind ? value : null;
}

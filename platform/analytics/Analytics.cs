using static System.FormattableString;

namespace Blueline.Platform;

/// <summary>
/// What the player does, once they have agreed to its being noted. Reports are gathered, and "sent" into the journal at
/// intervals, or at once when they are urgent.
/// </summary>
public sealed class Analytics(Machine machine, HandleTable handles)
{
    public enum Urgency { None, Low, Medium, High, Critical }
    public enum ImmediateLevel { OnlyCritical, HighAndAbove, MediumAndAbove, All }
    public enum EndMode { Success, Fail, Quit }
    public enum AdvertType { Interstitial, Rewarded }
    public enum Page { Acquisition, Retention, Engagement, Revenue, Other }

    internal sealed class Consent
    {
        public bool IsGiven { get; set; }
    }

    const string Goal = "goal", Light = "light", Funnel = "funnel", SnapshotValue = "value";

    readonly Document<Consent> consent = machine.PerMachine("analytics-consent", JournalJson.Default.Consent);
    readonly Dictionary<(string Kind, string? Name), string> places = [];
    readonly List<Journal.Line> gathered = [];
    float sinceSending;

    public Journal Journal { get; } = new(machine, "analytics");

    [Export("nmBeaconry_getEnabled"), Export("nmBeaconry_setEnabled")]
    public bool Enabled
    {
        get => consent.Value.IsGiven;
        set
        {
            if (value != Enabled) consent.Edit().IsGiven = value;
            if (!value) gathered.Clear();
        }
    }

    [Export("nmBeaconry_setDataSendInterval")]
    public int SendInterval { get; set; } = 60;

    [Export("nmBeaconry_setImmediateSendUrgencyLevel")]
    public ImmediateLevel SendsAtOnce { get; set; }

    [Export("nmBeaconry_setupUsageGoals")]
    public void SetUpGoals(string?[] names, int[] indices) => SetUp(Goal, names, indices);

    [Export("nmBeaconry_setupDashboardLights")]
    public void SetUpLights(string?[] names, int[] indices, int[] pages) => SetUp(Light, names, indices, pages);

    [Export("nmBeaconry_setupFunnels")]
    public void SetUpFunnels(string?[] names, int[] indices, int[] pages) => SetUp(Funnel, names, indices, pages);

    [Export("nmBeaconry_setupSnapshotEntries")]
    public void SetUpSnapshotValues(string?[] names, int[] indices) => SetUp(SnapshotValue, names, indices);

    [Export("nmBeaconry_sendEventDictionary")]
    public void Event(EventAttributes attributes, string name, Urgency urgency)
    {
        handles.Consume(attributes);
        Report($"event {name}{attributes}", urgency);
    }

    [Export("nmBeaconry_logUsageGoal")]
    public void GoalReached(string name) => Report(Listed(Goal, name));

    [Export("nmBeaconry_logDashboardLight")]
    public void LightLit(string name) => Report(Listed(Light, name));

    [Export("nmBeaconry_logFunnelStart")]
    public void FunnelStarted(string name) => Report($"{Listed(Funnel, name)} started");

    [Export("nmBeaconry_logFunnelStep")]
    public void FunnelStep(string name, string step, int index, string? metaData) =>
        Report(Invariant($"{Listed(Funnel, name)} step {index} {step} {metaData}").TrimEnd());

    [Export("nmBeaconry_logFunnelEnd")]
    public void FunnelEnded(string name) => Report($"{Listed(Funnel, name)} ended");

    [Export("nmBeaconry_snapshotUserDataStart")]
    public void SnapshotStarted(int progress) => Report(Invariant($"snapshot at progress {progress}"));

    [Export("nmBeaconry_snapshotUserDataValue")]
    public void Snapshot(string name, float value) => Report(Invariant($"{Listed(SnapshotValue, name)} = {value}"));

    [Export("nmBeaconry_snapshotUserDataEnd")]
    public void SnapshotEnded() => Report("snapshot ended");

    [Export("nmBeaconry_logCoreGameplayStart")]
    public void MatchStarted(string mode, string difficulty) => Report($"match started: {mode}, {difficulty}");

    [Export("nmBeaconry_logCoreGameplayEnd")]
    public void MatchEnded(int own, int other, EndMode end) => Report(Invariant($"match ended {own}:{other}, {end}"));

    [Export("nmBeaconry_logOwnAdViewed")]
    public void OwnAdvertViewed(string location, string advert) => Report($"own advert {advert} viewed at {location}");

    [Export("nmBeaconry_logMonetisationAdvertViewed")]
    public void AdvertViewed(AdvertType type, string location, string? currency, int balance) =>
        Report($"{type} advert viewed at {location}{Purse(currency, balance)}");

    [Export("nmBeaconry_logMonetisationAdvertUnavailable")]
    public void AdvertUnavailable(AdvertType type, string location, string? currency, int balance) =>
        Report($"{type} advert unavailable at {location}{Purse(currency, balance)}");

    [Export("nmBeaconry_logClientSideOfferViewed")]
    public void OfferViewed(int offer, string location) => Report(Invariant($"offer {offer} viewed at {location}"));

    [Export("nmBeaconry_logClientSideOfferAccepted")]
    public void OfferAccepted(int offer, string location) => Report(Invariant($"offer {offer} accepted at {location}"));

    public void Pass(float seconds)
    {
        sinceSending += seconds;
        if (sinceSending >= SendInterval) Send();
    }

    public void Send()
    {
        sinceSending = 0;
        if (gathered.Count == 0) return;
        Journal.Add(gathered);
        gathered.Clear();
    }

    static string Purse(string? currency, int balance) => currency is null ? "" : Invariant($" with {balance} {currency}");

    void SetUp(string kind, string?[] names, int[] indices, int[]? pages = null)
    {
        for (int i = 0; i < names.Length; i++)
            places[(kind, names[i])] = Invariant($"#{indices[i]}") + (pages is null ? "" : $" on {(Page)pages[i]}");
    }

    string Listed(string kind, string name) => $"{kind} {name} ({places.GetValueOrDefault((kind, name), "unlisted")})";

    void Report(string text, Urgency urgency = Urgency.Low)
    {
        if (!Enabled) return;
        gathered.Add(Journal.Stamp(text));
        bool isUrgent = SendsAtOnce == ImmediateLevel.All || urgency >= Urgency.Critical - (int)SendsAtOnce;
        if (isUrgent || gathered.Count == Journal.MostLines) Send();
    }
}

namespace Blueline.Platform.Cloud;

/// <summary>The timed events of the table, which start and end by the clock.</summary>
public sealed class LiveEvents
{
    readonly Dictionary<string, LiveEventType> types = [];
    readonly LiveEvent[] all;

    internal LiveEvents(LocalCloud cloud, CloudTable table)
    {
        var totals = cloud.Machine.PerMachine("live event results", CloudJson.Default.Totals);
        foreach (var (name, entry) in table.LiveEventTypes) types[name] = new(cloud, totals, name, entry);
        all = [.. types.Values.SelectMany(type => type.All).OrderBy(each => each.Starts)];
    }

    [Export("cloudServices_getLiveEventType")]
    public LiveEventType? Find(string name) => types.GetValueOrDefault(name);

    internal void StartOrEnd()
    {
        foreach (var each in all) each.StartOrEnd();
    }
}

/*
 * Holds four lists of named, indexed entries as one asset, which Instance loads under the name of
 * this class.
 */
namespace Nimbar.Analytics;

/// <summary>The names of what the analytics keep track of, with their places in the reports.</summary>
public sealed class BeaconryData
{
    public enum PortalPage { Acquisition, Retention, Engagement, Revenue, Other }

    public sealed record UsageGoalData(string Name = "", int Index = 0);
    public sealed record DashboardLightData(string Name = "", int Index = 0, PortalPage Page = PortalPage.Other);
    public sealed record FunnelData(string Name = "", int Index = 0, PortalPage Page = PortalPage.Other);
    public sealed record SnapshotEntryData(string Name = "", int Index = 0);

    /// <summary>
    /// Taken from the class by nameof, so renaming the class also changes the name under which the
    /// asset is looked up.
    /// </summary>
    public const string AssetName = nameof(BeaconryData);

    public List<UsageGoalData> UsageGoals = [];
    public List<DashboardLightData> DashboardLights = [];
    public List<FunnelData> Funnels = [];
    public List<SnapshotEntryData> SnapshotEntries = [];

    /// <summary>
    /// May be null, so check it before reading the lists.
    /// </summary>
    public static BeaconryData? Instance => Assets.Load<BeaconryData>(AssetName);
}

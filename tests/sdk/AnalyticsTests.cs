using Blueline.Platform;
using Nimbar.Analytics;
using static Nimbar.Analytics.Beaconry;

namespace Blueline.Tests;

public class AnalyticsTests : WorldTest
{
    public AnalyticsTests() => Catalog.Register();

    static string[] Sent => [.. Composition.Platform.Analytics.Journal.Lines.Select(line => line.Text)];

    [Fact]
    public void NothingIsNotedBeforeConsentAndTheRestIsSentAtIntervals()
    {
        DataSendInterval = TimeSpan.FromSeconds(2.9);
        Metrics.LogUsageGoal(Metrics.UsageGoal.Dummy);
        Enabled = true;
        Metrics.LogUsageGoal(Metrics.UsageGoal.CompleteTier5);
        LogCoreGameplayEnd(3, 2, GameplayEndMode.Success);
        LogMonetisationAdvertViewed(AdvertType.Rewarded, "shop", currency: null);
        Seconds(1.5f);
        Assert.Empty(Sent);
        Seconds(1);
        Assert.Equal(["goal CompleteTier5 (#25)", "match ended 3:2, Success", "Rewarded advert viewed at shop"], Sent);
    }

    [Theory]
    [InlineData(ImmediateSendUrgencyLevel.OnlyCritical, MessageUrgencyLevel.Critical, true)]
    [InlineData(ImmediateSendUrgencyLevel.OnlyCritical, MessageUrgencyLevel.High, false)]
    [InlineData(ImmediateSendUrgencyLevel.MediumAndAbove, MessageUrgencyLevel.Medium, true)]
    [InlineData(ImmediateSendUrgencyLevel.MediumAndAbove, MessageUrgencyLevel.Low, false)]
    public void AnUrgentEventIsSentAtOnceWithItsLatestValues(
        ImmediateSendUrgencyLevel level, MessageUrgencyLevel urgency, bool sent)
    {
        Enabled = true;
        ImmediateUrgencyLevel = level;
        var goal = new CustomEvent("GOAL");
        goal.AddAttribute("scorer", 9);
        goal.AddAttribute("period", 2);
        goal.AddAttribute("speed", 31.5f);
        goal.AddAttribute("assist", null);
        goal.AddAttribute("scorer", "Pip");
        goal.SendEvent(urgency);
        Assert.Equal(sent ? ["event GOAL scorer=\"Pip\" period=2 speed=31.5"] : [], Sent);
    }

    [Fact]
    public void FunnelsAndSnapshotsEndOnce()
    {
        BeaconryData.Instance!.Funnels.Add(new("shop", 4, BeaconryData.PortalPage.Revenue));
        Enabled = true;
        ImmediateUrgencyLevel = ImmediateSendUrgencyLevel.All;
        using (var funnel = LogFunnelStart("shop"))
        {
            funnel.LogStep("looked", 1, null);
            funnel.LogEnd();
        }
        using (var snapshot = SnapshotUserDataStart(7)) snapshot.End();

        const string Shop = "funnel shop (#4 on Revenue)";
        Assert.Equal(
            [$"{Shop} started", $"{Shop} step 1 looked", $"{Shop} ended", "snapshot at progress 7", "snapshot ended"], Sent);
    }

    [Fact]
    public void TheJournalKeepsItsLatestLinesAndEventsLeaveNoHandles()
    {
        Enabled = true;
        int before = Composition.Platform.Handles.Live;
        for (int i = 1; i <= 3 * Journal.MostLines; i++) new CustomEvent($"{i}").SendEvent(MessageUrgencyLevel.Critical);
        Assert.Equal(Journal.MostLines, Sent.Length);
        Assert.Equal($"event {3 * Journal.MostLines}", Sent[^1]);
        GC.Collect();
        Assert.InRange(Composition.Platform.Handles.Live, 0, before + 1);
    }
}

/*
 * Checks which desktop notices wait once the player has left, and that none wait while he plays. A
 * test brings the game into some state, then calls Leave, which pauses the application and reads
 * the schedule as hours from now. Return resumes play and requires an empty schedule, so a test
 * that goes on after Leave calls it next. Tests of a single rule first replace the handler's own
 * list of notices with one or two of theirs.
 */
using Blueline.Tools;
using static ZazovaZido.Notification;

namespace Blueline.Tests;

public sealed class NotificationHandlerTests
{
    const float Hour = 3600;

    readonly List<string> shown = [];

    static NotificationHandler Handler => World.Find<NotificationHandler>()!;
    static Platform.Notifications Desktop => Composition.Platform.Notifications;

    /// <summary>What waits after the player has left, with its hours.</summary>
    static Dictionary<string, double> Leave()
    {
        // The pause is what fills the schedule, so it has to come before the schedule is read.
        World.Current.ApplicationPaused = true;
        long now = Composition.Platform.Machine.Clock.Now;
        // Rounding to a tenth of an hour hides the few frames that pass in a test. ToDictionary
        // throws if two notices share an identifier, so a duplicate fails the test too.
        return Desktop.Scheduled.ToDictionary(waiting => waiting.Identifier, waiting => Math.Round((waiting.Time - now) / Hour, 1));
    }

    static void Return()
    {
        World.Current.ApplicationPaused = false;
        Assert.Empty(Desktop.Scheduled);
    }

    [Fact]
    public void NewsFollowsAPlayerWhoLeavesAndNoneWaitsWhileHePlays()
    {
        Front.Start();
        Desktop.Show = due => shown.Add(due.Body);
        Assert.Empty(Desktop.Scheduled);
        // No energy has been spent yet, so there is nothing to report as refilled.
        Assert.DoesNotContain("energy", Leave().Keys);
        Return();

        var club = FranchiseTeamManager.Instance!.GetFranchise();
        club.TeamInfo.TeamName = "Salt & Ice";
        EnergyController.Instance!.Currency.DeductCurrency(3);
        FreeRewardsController.Instance!.TakeShortTermReward();
        RewardPackSlotsManager.UnlockItemInSlot(RewardPackSlotsManager.AddPack(Pack.PackType.Silver, tier: 0)!.Value);
        var economy = EconomyController.Instance!;
        economy.GetArenaCurrency()!.AwardCurrency(20, applyMultiplier: false);
        economy.BuyItem("seats_02");
        club.StadiumInfo.SetBuildItem("seats_02");

        var waiting = Leave();
        // The expected values are hours from leaving, apart from the last, which says that no idle
        // builders are reported while a building is under way. A notice that is missing altogether
        // throws at the indexer.
        Assert.Equal(
            (0.1, 4, 2, 0.5, 24, false),
            (waiting["energy"], waiting["pack"], waiting["reward"], waiting["building"], waiting["tier-begins"],
                waiting.ContainsKey("idle-builders")));
        // A brace left in the text would be a placeholder that nobody filled in, such as the one
        // for the team name.
        Assert.DoesNotContain(Desktop.Scheduled, news => news.Body.Contains('{'));

        // Two and a half hours go past the building (0.5) and the reward (2) but not the pack (4),
        // so the first two are shown and the pack is not.
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromHours(2.5));
        Front.Settle(2);
        foreach (string news in (string[])["A free reward is waiting for Salt & Ice.", "Folding Row is finished. Come and have a look!"])
            Assert.Single(shown, news);
        Assert.DoesNotContain("Your pack is ready to open. Who is inside?", shown);
        Return();
    }

    [Fact]
    public void ABuildingThatAnUpdateHasTakenOutOfTheGameKeepsNobodyFromLeavingOrFromHisClub()
    {
        Front.Start();
        FranchiseTeamManager.Instance!.GetFranchise().StadiumInfo.SetBuildItem("moat_01");
        Assert.DoesNotContain("building", Leave().Keys);
        Return();
        Front.Open<FranchiseHub>();
        Front.Settle(2);
    }

    /// <summary>
    /// Play lasts 0.2 hours before leaving. Counted from the start, 24 becomes 23.8, while 2 would
    /// become 1.8 and is held at the minimum of 2. The shortened 24 becomes 1.
    /// </summary>
    [Theory]
    [InlineData(24, false, 0, false, 24)]
    [InlineData(24, true, 2, false, 23.8)]
    [InlineData(2, true, 2, false, 2)]
    [InlineData(24, false, 0, true, 1)]
    public void APlainDelayMayCountFromTheStartOfPlay(int hours, bool fromStart, int minimum, bool shortened, double expected)
    {
        Play.NewWorld();
        World.Current.Step();
        Handler.Notifications =
        [
            new("plain", TriggerType.Always, "Notifications/QuietRink")
            {
                TimeInHours = hours, FromStartTime = fromStart, MinimumHours = minimum, ShortenTime = shortened,
            },
            new("never", TriggerType.DailyPackReadyToBeClaimed, "Notifications/QuietRink"),
        ];
        while (Time.RealNow < 0.2f * Hour) World.Current.Step(0.1f);
        // The whole dictionary is compared, so this also proves that "never", whose trigger is not
        // met, was left out.
        Assert.Equal([new("plain", expected)], Leave());
    }

    /// <summary>
    /// The notice comes the lead time before expiry: 10 hours left less 3 gives 7. With 2 hours
    /// left that moment has passed, and no notice is expected.
    /// </summary>
    [Theory]
    [InlineData(10, 3, 7.0)]
    [InlineData(2, 3, null)]
    public void TodaysObjectivesAreRecalledWhileThereIsTimeForThem(int hoursLeft, int lead, double? expected)
    {
        Front.Start(ObjectiveScripts.Renew);
        ObjectiveManager.Instance!.Data.Daily.ExpiryTime = ObjectiveManager.SecondsSince2001() + hoursLeft * (long)Hour;
        Handler.Notifications = [new("last", TriggerType.UnfinishedDailyGoals, "Notifications/LastObjectives") { MinimumHours = lead }];
        Assert.Equal(expected, Leave().TryGetValue("last", out double hours) ? hours : null);
    }

    [Fact]
    public void NewsThatWaitedWhileTheGameWasClosedIsOldNewsAtTheNextStart()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        // The clock moves before quitting, so the notices are scheduled from the later time and
        // still wait when the next world starts on the same folder.
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromDays(30));
        World.Current.Quit();
        Assert.NotEmpty(Desktop.Scheduled);
        World.Current.Step();

        Play.NewWorld(dataFolder: folder.Path);
        Assert.NotEmpty(Desktop.Scheduled);
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromDays(30));
        // The listener is set before the first frame, so a notice shown at any point during
        // start-up would be caught.
        Desktop.Show = due => shown.Add(due.Body);
        for (int frame = 0; frame < 60; frame++) World.Current.Step();
        Assert.Empty(shown);
        Assert.Empty(Desktop.Scheduled);
    }
}

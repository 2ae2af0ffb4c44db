/*
 * Follows the cloud service through its states, its count of days played and the data it keeps
 * between runs. The base class has already started the service when a test begins, so a test of
 * the time before the start has to restart first. Events are written to Heard, and AssertHeard
 * runs three frames, compares the whole list and empties it, so each call covers only what came
 * since the last one.
 */
using Nimbar.Types;
using static Nimbar.Cloud.CloudServices;
using Local = Blueline.Platform.Cloud;

namespace Blueline.Tests;

public sealed class CloudServiceTests : CloudTest
{
    void HearStatus() => Events.OnSynchroniseStatusChange.Add(this, status => Heard.Add($"{status}"));

    [Fact]
    public void ThereIsAUserBeforeTheStartAndTheServiceFollowsTheNetwork()
    {
        Restart();
        HearStatus();
        Assert.Equal(CurrentUserID, ConvertDisplayUIDToUserID(DisplayUID));
        Assert.Equal((SyncStatus.Idle, false), (SynchroniseStatus, Enabled));
        ServiceStart(withOrphanedAccount: false);
        // Starting raises nothing by itself; the status changes are heard only once frames run.
        Assert.Empty(Heard);
        AssertHeard("Startup", "Synchronised");

        Machine.Steering.Offline = true;
        AssertHeard("NetworkUnreachable");
        Assert.False(NetworkUnreachableForceRetry());
        Machine.Steering.Offline = false;
        AssertHeard("Reconnecting", "Synchronised");
    }

    [Fact]
    public void EveryStatusCanBeProvokedAndHolds()
    {
        HearStatus();
        Events.OnError.Add(this, (code, text) => Assert.Equal((LastFailureErrorCode, LastFailureErrorString), (code, text)));
        // False sorts before true, so CloudSaveDataAvailable is provoked last, right after the
        // service has been started anew.
        foreach (var status in Enum.GetValues<SyncStatus>().OrderBy(status => status == SyncStatus.CloudSaveDataAvailable))
        {
            if (status == SyncStatus.CloudSaveDataAvailable) ServiceStart(withOrphanedAccount: false);
            // The cast goes by number, so both SyncStatus enums must give their members the same
            // values.
            Cloud.Steering.Provoke((Local.SyncStatus)status);
            Frames(3);
            Assert.Equal((status, $"{status}"), (SynchroniseStatus, Heard[^1]));
            Assert.Equal(status == SyncStatus.InstallClash, GameInUseOnAnotherDevice);
            Assert.Equal(status == SyncStatus.ClientUpdateRequired, ClientUpdateRequired);
            Assert.Equal(status == SyncStatus.ServiceFailed, ServiceSeriouslyFailed);
        }
    }

    [Fact]
    public void DaysOfPlayAreCountedFromTheInstallation()
    {
        RestartOnDisk();
        Assert.Equal((0, 1, 1), (DaysSinceInstall, ConsecutiveDaysOfUse, TotalRetainedDays));
        PassDays(1);
        // Moving the clock alone runs no frames, so day 2 passes without play and the restart
        // falls on day 3.
        Machine.Steering.MoveClock(TimeSpan.FromDays(2));
        RestartOnDisk();
        PassDays(1);
        PassDays(-10);
        // Play fell on days 0, 1, 3 and 4: four days in total, the last two in a row. Setting the
        // clock back ten days takes nothing away.
        Assert.Equal((4, 2, 4), (DaysSinceInstall, ConsecutiveDaysOfUse, TotalRetainedDays));
        // Both ends of the range count, so these are days 1 to 5; a range that runs backwards is
        // empty.
        Assert.Equal([true, false, true, true, false], GetRetainedDayActivity(1, 5));
        Assert.Equal((2, false), (GetRetainedDayCount(1, 3), WasActiveOnRetainedDay(2)));
        Assert.Empty(GetRetainedDayActivity(3, 1));
    }

    [Fact]
    public void NameSummaryAndProgressAreKeptAndNoEmailLeaves()
    {
        RestartOnDisk();
        Assert.Null(SummaryStatus);
        var summary = new NBKeyedDataBlob();
        summary.PutItem("wins", 12);
        SummaryStatus = summary;
        GamerName = "Zoë";
        IncrementCloudSaveMajorProgress();

        RestartOnDisk();
        Assert.Equal(("Zoë", 12), (GamerName, SummaryStatus!.GetItem("wins", 0)));
        ClearSummaryStatus();
        // A name set to null reads back as an empty string, while a cleared summary reads back as
        // null.
        GamerName = null;
        Assert.Equal((null, ""), (SummaryStatus, GamerName));

        Events.OnCloudSaveUploaded.Add(this, (_, _, major, _) => Heard.Add($"uploaded {major}"));
        Events.OnEmailRegisterFailed.Add(this, () => Heard.Add("not registered"));
        Events.OnEmailSendFailed.Add(this, () => Heard.Add("not sent"));
        SyncImmediately();
        RegisterEmailAddress("zoe@example.com", userAgreesAllowContact: false);
        SendEmailAsHtml("zoe@example.com", "Hello", "<b>Hello</b>");
        // The 1 is the single increment made before the restart, so the progress was kept on disk.
        // Both email calls must end in their failure events.
        AssertHeard("uploaded 1", "not registered", "not sent");
    }
}

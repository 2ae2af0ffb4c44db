using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Blueline.Tools;
using Nimbar.Device;
using Nimbar.Experience;
using Notification = Blueline.Platform.Notification;
using static Nimbar.Notifications.NotificationManager;

namespace Blueline.Tests;

public class NotificationTests : WorldTest
{
    readonly List<Notification> shown = [];

    public NotificationTests()
    {
        Composition.Platform.Notifications.Show = shown.Add;
        Composition.Platform.Machine.Steering.StopClock();
    }

    [Fact]
    public void ANotificationIsShownAtItsTimeUnlessItIsCancelledOrReplaced()
    {
        ShowNotificationDelayed("energy", TimeSpan.FromSeconds(5), "Replaced");
        ShowNotificationDelayed("energy", TimeSpan.FromSeconds(59.9), "Energy is full");
        ShowNotificationAtTime("pack", Timing.CurrentTime.AddSeconds(60), "A pack is ready");
        ShowNotificationNow("cancelled", "Never seen");
        CancelNotification("cancelled");

        Assert.Empty(ShownAfter(58));
        Assert.Equal(["Energy is full"], ShownAfter(1));
        Assert.Null(shown[0].Action);
        CancelAllNotifications();
        Assert.Equal(["Energy is full"], ShownAfter(100));
    }

    [Fact]
    public void TheDesktopsNotifierGetsTheTextAsItStandsAndNoShellReadsIt()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var folder = new TemporaryFolder();
        string notifier = Path.Combine(folder.Path, "notify-send"), heard = Path.Combine(folder.Path, "heard");
        File.WriteAllText(notifier, $"#!/bin/sh\nprintf '%s\\n' \"$@\" > '{heard}.new'\nmv '{heard}.new' '{heard}'\n");
        File.SetUnixFileMode(notifier, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        string? path = Environment.GetEnvironmentVariable("PATH");
        Environment.SetEnvironmentVariable("PATH", $"{folder.Path}:{path}");
        try
        {
            Restart();
            ShowNotificationNow("club", "--help \"$(touch gone)\" <Salt> & 'Ice'");
            Seconds(1);
            Assert.True(SpinWait.SpinUntil(() => File.Exists(heard), TimeSpan.FromSeconds(20)));
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
        }
        Assert.Equal(["--", "Blueline", "--help \"$(touch gone)\" &lt;Salt> &amp; 'Ice'"], File.ReadAllLines(heard));
    }

    [Fact]
    public void AnOpenedNotificationBringsItsDataBackAndWaitsUntilItIsFinished()
    {
        var shape = (JsonTypeInfo<int[]>)JsonSerializerOptions.Default.GetTypeInfo(typeof(int[]));
        List<int> data = [];
        Events.OnNotificationResponse.Add(this,
            Events.CreateJSONDecoderEventDelegate<int[]>((_, numbers, _) => data.AddRange(numbers!), shape));
        ShowNotificationNow("first", "One", "Open", [1, 2], shape);
        ShowNotificationNow("second", "Two", "Open", [3], shape);
        ShownAfter(0);
        shown.ForEach(Composition.Platform.Notifications.Open);
        Frames();

        Assert.Equal([1, 2, 3], data);
        Assert.Equal(["second", "first"], NotificationResponses.Select(response => response!.Identifier));
        foreach (var response in NotificationResponses) response!.MarkAsFinished();
        Assert.Null(GetNotificationResponse(0));
    }

    [Fact]
    public void ThereIsNoPushToRegisterFor()
    {
        List<bool> answers = [];
        RegisterForRemoteNotifications(answers.Add, sandbox: false);
        Assert.Empty(answers);
        Frames(2);
        Assert.Equal([false], answers);
    }

    [Fact]
    public void ARatingIsAskedForAtEveryThirdGoodMomentUntilItWasRefusedThreeTimes()
    {
        Catalog.Register();
        Assert.False(AppRate.HasShownAtLeastOnce);
        List<int> asked = [];
        for (int moment = 1; moment <= 20; moment++)
        {
            if (!AppRate.RaiseSignificantEvent()) continue;
            asked.Add(moment);
            AppRate.DismissAppRate();
        }
        Assert.Equal([3, 6, 9], asked);
        Assert.True(AppRate.HasShownAtLeastOnce);
    }

    string[] ShownAfter(int seconds)
    {
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromSeconds(seconds));
        Seconds(1);
        return [.. shown.Select(notification => notification.Body)];
    }
}

namespace Blueline.Platform;

/// <summary>Notifications that wait for their time. They are shown only while the game runs, also when it is minimised.</summary>
public sealed class Notifications(LocalPlatform platform)
{
    /// <summary>A notification that the player has opened and the game has not yet dealt with.</summary>
    public sealed class Response(Notifications owner, Notification opened)
    {
        [Export("nmNotificationResponse_getIdentifier")]
        public string Identifier => opened.Identifier;

        [Export("nmNotificationResponse_getUserData")]
        public string? UserData => opened.UserData;

        [Export("nmNotificationResponse_markAsFinished")]
        public void Finish() => owner.responses.Remove(this);
    }

    readonly Document<List<Notification>> scheduled =
        platform.Machine.PerMachine("notifications", DeviceJson.Default.ListNotification);
    readonly List<Response> responses = [];

    /// <summary>How a notification reaches the player.</summary>
    public Action<Notification> Show { get; set; } = due => DesktopNotifier.Show(platform.Setup.AppName, due.Body);

    public IReadOnlyList<Notification> Scheduled => scheduled.Value;

    [Export("nmNotifications_getNotificationResponseCount")]
    public int ResponseCount => responses.Count;

    [Export("nmNotifications_getNotificationResponse")]
    public Response? ResponseAt(int index) => responses.ElementAtOrDefault(index);

    [Export("nmNotifications_showNotificationNow")]
    public void ShowNow(string identifier, string body, string? action, string? userData) =>
        ShowAfter(identifier, 0, body, action, userData);

    [Export("nmNotifications_showNotificationDelayed")]
    public void ShowAfter(string identifier, int seconds, string body, string? action, string? userData) =>
        ShowAt(identifier, platform.Machine.Clock.Now + seconds, body, action, userData);

    /// <summary>Takes the place of one that waits under the same identifier.</summary>
    [Export("nmNotifications_showNotificationAtTime")]
    public void ShowAt(string identifier, long time, string body, string? action, string? userData)
    {
        Cancel(identifier);
        scheduled.Edit().Add(new(identifier, time, body, action, userData));
    }

    [Export("nmNotifications_cancelNotification")]
    public void Cancel(string identifier) => scheduled.Edit().RemoveAll(waiting => waiting.Identifier == identifier);

    [Export("nmNotifications_cancelAllNotifications")]
    public void CancelAll()
    {
        scheduled.Edit().Clear();
        DesktopNotifier.Withdraw();
    }

    /// <summary>There is no server that could push anything.</summary>
    [Export("nmNotifications_registerForRemoteNotifications")]
    public void RegisterForPush(Action<bool> answer, bool sandbox) => answer(false);

    /// <summary>For tests and tools: a desktop's notifier does not say when one has been clicked.</summary>
    public void Open(Notification shown)
    {
        var response = new Response(this, shown);
        responses.Add(response);
        platform.Events.Notifications_OnNotificationResponse(shown.Identifier, shown.UserData, response);
    }

    internal void ShowWhatIsDue()
    {
        for (int i = 0; i < Scheduled.Count; i++)
        {
            var waiting = Scheduled[i];
            if (waiting.Time > platform.Machine.Clock.Now) continue;
            scheduled.Edit().RemoveAt(i);
            Show(waiting);
            return;
        }
    }
}

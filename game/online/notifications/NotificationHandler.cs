using Nimbar.Notifications;

namespace ZazovaZido;

/// <summary>While the player is away, news of the game waits for its time; while he plays, none does.</summary>
public sealed partial class NotificationHandler : Component
{
    public required List<Notification> Notifications;

    /// <summary>For a trial: all that is scheduled comes within the minute, so many seconds apart.</summary>
    public bool DebugStepTime;
    public float DebugStepSeconds = 10;

    float _sessionStarted, DebugStepCurrent;

    protected override void Created()
    {
        Listen(World.Current.OnApplicationPaused, Follow);
        Listen(World.Current.OnQuitting, Schedule);
    }

    protected override void Started() => Return();

    void Follow(bool away)
    {
        if (away) Schedule();
        else Return();
    }

    void Return()
    {
        NotificationManager.CancelAllNotifications();
        _sessionStarted = Time.RealNow;
    }

    void Schedule()
    {
        // He may quit while he is away.
        NotificationManager.CancelAllNotifications();
        DebugStepCurrent = 0;
        foreach (var notification in Notifications)
        {
            // What has come already is no news.
            if (DelayOf(notification) is { } delay && (DebugStepTime || delay > TimeSpan.Zero)) Schedule(notification, delay);
        }
    }

    void Schedule(Notification notification, TimeSpan delay)
    {
        if (DebugStepTime)
        {
            DebugStepCurrent += DebugStepSeconds;
            delay = TimeSpan.FromSeconds(DebugStepCurrent);
        }
        NotificationManager.ShowNotificationDelayed(notification.Id, delay, TextOf(notification));
    }

    static string TextOf(Notification notification)
    {
        string text = Localisation.Get(notification.Message);
        if (Club is { } club) text = text.Replace("{team_name}", club.TeamInfo.TeamName);
        if (NextSeason is { } season) text = text.Replace("{season_name}", Localisation.Get(season.SeasonPass.I2SeasonName));
        if (EconomyController.Instance?.GetUndeliveredItemInArenaStore() is { } item)
            text = text.Replace("{ARENA_ITEM}", EconomyController.GetArenaVirtualItemI2Text(item).GetTagStrippedString());
        return text;
    }
}

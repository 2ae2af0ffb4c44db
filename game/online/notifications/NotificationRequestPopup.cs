/*
 * Closes all popups on either answer, and after a yes also registers for remote notifications.
 */
using Nimbar.Notifications;

namespace ZazovaZido;

/// <summary>Asks whether a server may send notifications. No server does, so nobody is asked.</summary>
public sealed class NotificationRequestPopup : Component
{
    public const string kNotificationRequestShown = "notificationRequest";

    public required MenuNavigation MenuNavigation;

    public bool ShouldShow() => false;

    public void OnNotificationsWanted()
    {
        MenuNavigation.PopupHideAll();
        NotificationManager.RegisterForRemoteNotifications(resultDelegate: null, sandbox: false);
    }

    public void OnNotificationsNotWanted() => MenuNavigation.PopupHideAll();

    protected override void WhenEnabled()
    {
        // Noted on showing and not on an answer, so a popup left unanswered counts as shown too.
        Preferences.SetInt(kNotificationRequestShown, 1);
        Preferences.Flush();
    }
}

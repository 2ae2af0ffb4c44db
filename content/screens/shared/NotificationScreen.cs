/*
 * Builds a popup that can be left only by an answer, as it has no close action; both buttons call
 * NotificationRequestPopup.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The question whether the game may send notifications.</summary>
static class NotificationScreen
{
    const float IconSize = 120;

    public static void Add(FrontEnd front)
    {
        // Made before the popup, because the buttons take its methods as they are built.
        var screen = new NotificationRequestPopup { MenuNavigation = front.Navigation };
        var popup = Popup(Term("Notifications/RequestTitle"), PopupWidth, close: null,
            Picture("Objectives/stopwatch").High(IconSize).Pulsing(),
            Paragraph(Term("Notifications/RequestMessage")),
            Row(Gap.Large,
                PushButton(Term("Notifications/Decline"), Blue, screen.OnNotificationsNotWanted).Growing(),
                PushButton(Term("Notifications/Accept"), Gold, screen.OnNotificationsWanted).Growing()));
        front.AddPopup("NotificationRequest", popup, screen);
    }
}

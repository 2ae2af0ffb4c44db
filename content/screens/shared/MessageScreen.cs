/*
 * Builds one popup with empty texts, to be used for any message, and gives the texts to
 * GenericErrorPopup.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A heading, a few lines and one button.</summary>
static class MessageScreen
{
    public static void Add(FrontEnd front, CurrencyReceivedPopup received)
    {
        var close = front.Navigation.ClosePopup;
        // What is taken as button is its caption, not the button: pressing it always closes the
        // popup, whatever the words say.
        var popup = Popup("", PopupWidth, close,
            Paragraph("").Take(out Text message),
            PushButton("", Gold, close).Wide(PopupButtonWidth).Take(out Text button))
            .Take(out Text header);
        front.AddPopup("Message", popup,
            new GenericErrorPopup { Header = header, Message = message, Button = button, CurrencyReceivedPopup = received });
    }
}

/*
 * Builds the popup and returns it to the caller; the message starts empty and is left to
 * ExitQuestion.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The question before the game is left.</summary>
static class ExitScreen
{
    /// <summary>
    /// Closing the popup and choosing to stay are the same action, and only the red button calls
    /// CloseApp. Focus starts on staying.
    /// </summary>
    public static SceneObject Add(FrontEnd front)
    {
        var navigation = front.Navigation;
        var popup = Popup(Term("Exit/Title"), PopupWidth, navigation.ClosePopup,
            Paragraph("").Take(out Text message),
            Row(Gap.Large,
                PushButton(Term("Exit/Leave"), Red, navigation.CloseApp).Growing(),
                PushButton(Term("Exit/Stay"), Gold, navigation.ClosePopup).Growing().Take(out Button stay)));
        return front.AddPopup("Exit", popup.StartingAt(stay), new ExitQuestion { Message = message });
    }
}

/*
 * Builds the message screen and the ExpansionFileStartupChecker that works it. The three texts are
 * laid out first, the upper two empty and ready to be filled, then handed to the checker together
 * with the canvas they lie on.
 */
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The message that stands in place of the game when its downloaded content can't be used.</summary>
static class ExpansionFileScreen
{
    /// <summary>
    /// Each message array has one entry because Languages has one; a second language would need a
    /// second entry in all four.
    /// </summary>
    public static SceneObject Build() => New("Expansion file check",
        Screen("Message", ScreenOrder.Loading,
            Wash(Palette.Night),
            Headline("", 56, Palette.Gold).Place(0, 80, 1100, 80).Take(out Text header),
            Label("", 28).Place(0, 0, 1100, 60).Take(out Text body),
            Label("", 20, Palette.Steel).Place(0, -280, 1100, 40).Take(out Text footer)).Keep(out var message),
        new ExpansionFileStartupChecker
        {
            Languages = ["English"],
            ObbStatusMessage = ["GAME DATA NEEDED"],
            PermittedNotFoundMessage = ["The game's data is missing. Please install Blueline again."],
            PermissionRequestingMessage = ["Please allow Blueline to read its data."],
            NotPermittedMessage = ["Blueline may not read its data. Allow that and start it again."],
            MenuCanvas = message,
            HeaderText = header,
            BodyText = body,
            FooterText = footer,
        });
}

/*
 * Builds a hidden dialog with two empty texts and three buttons, and hands them all to
 * LostGamesDialog, which decides what is shown.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The question before the first menu when the saved games can't be played.</summary>
static class LostGamesScreen
{
    public static SceneObject Build()
    {
        // No button has an action of its own here; a new one must also be given to LostGamesDialog
        // below.
        var dialog = Dialog(Term("LostGames/Title"),
            Label("").Wrapping().Take(out Text message),
            Label("", TextSize.Body, Steel).Wrapping().Take(out Text place),
            Row(Gap.Large,
                PushButton(Term("Exit/Leave"), Blue).Growing().Take(out Button leave),
                PushButton(Term("LostGames/Begin"), Gold).Costing().Growing().Take(out Button begin),
                PushButton(Term("Error/PurchaseButton_OK"), Gold).Growing().Take(out Button goOn)));
        // Focus starts on leaving, so a hasty confirmation doesn't begin anew.
        return Screen("Lost games", ScreenOrder.Platform, dialog.StartingAt(leave).Inactive(),
            new LostGamesDialog
            {
                Panel = dialog, Message = message, Place = place, Leave = leave, Begin = begin, GoOn = goOn,
            });
    }
}

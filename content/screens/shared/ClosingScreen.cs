/*
 * Builds a hidden dialog and the component that controls it; neither button gets a handler here,
 * as both go to ClosingQuestion.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The question that holds the window open while nothing can be saved.</summary>
static class ClosingScreen
{
    public static SceneObject Build()
    {
        var dialog = Dialog(Term("Exit/Title"),
            Label("").Wrapping().Take(out Text message),
            Row(Gap.Large,
                PushButton(Term("Exit/Leave"), Red).Growing().Take(out Button leave),
                PushButton(Term("Exit/Stay"), Gold).Growing().Take(out Button stay)));
        dialog.Add(new ExitQuestion { Message = message });
        // ClosingQuestion sits on the screen, not on the dialog, so it stays active while its
        // panel is hidden. Focus starts on staying.
        return Screen("Closing", ScreenOrder.Platform, dialog.StartingAt(stay).Inactive(),
            new ClosingQuestion { Panel = dialog, Leave = leave, Stay = stay });
    }
}

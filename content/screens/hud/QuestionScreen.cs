using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The question before a match is given up.</summary>
static class QuestionScreen
{
    public static SceneObject Build(MatchHUDPause pause)
    {
        var dialog = Dialog("",
            Label("", TextSize.Large).Wrapping().Take(out Text body),
            Row(Gap.Large,
                PushButton("", Red).Growing().Take(out Button yes),
                PushButton("", Gold).Growing().Take(out Button no)))
            .Take(out Text header);

        return Box("Question", dialog.StartingAt(no).Inactive(), new MatchHUDConfirmQuit
        {
            ContentPanel = dialog, Pause = pause, ButtonYes = yes, ButtonNo = no, HeaderText = header, BodyText = body,
        });
    }
}

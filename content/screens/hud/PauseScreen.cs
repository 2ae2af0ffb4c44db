using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The pause menu.</summary>
static class PauseScreen
{
    const float ResumeWidth = 360, QuitWidth = 240;

    public static SceneObject Build()
    {
        var dialog = Dialog(Term("Pause/Title"),
            PushButton(Term("Pause/Resume"), Gold, size: TextSize.Heading).Wide(ResumeWidth).Take(out Button resume),
            Column(Gap.Small,
                Setting(Term("Pause/Camera"),
                    Option(Term("Pause/Low"), out var low),
                    Option(Term("Pause/Medium"), out var medium),
                    Option(Term("Pause/High"), out var high)),
                Setting(Term("Pause/VisualAssist"),
                    Option(Term("Generic/On"), out var assistOn),
                    Option(Term("Generic/Off"), out var assistOff)),
                Setting(Term("Pause/Sound"),
                    Option(Term("Generic/On"), out var soundOn),
                    Option(Term("Generic/Off"), out var soundOff))),
            PushButton(Term("Pause/Quit"), Red).Wide(QuitWidth).Take(out Button quit));
        dialog.Add(Headline("", color: Gold).Across(Anchor.Bottom.Y, Gap.Huge, Auto).Take(out Text reason));

        return Box("Pause", dialog.Inactive(), new MatchHUDPause
        {
            ContentPanel = dialog, ResumeButton = resume, ExitButton = quit, Reason = reason,
            Low = low, Medium = medium, High = high,
            VisualAssistOn = assistOn, VisualAssistOff = assistOff,
            SoundOn = soundOn, SoundOff = soundOff,
        });
    }
}

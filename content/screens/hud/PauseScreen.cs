using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The pause menu and the question before quitting.</summary>
static class PauseScreen
{
    const float LineWidth = 500;

    public static SceneObject Build()
    {
        var settings = Box("Settings",
            Setting("Pause/Camera", Option("Pause/Low", out var low), Option("Pause/Medium", out var medium),
                Option("Pause/High", out var high)),
            Setting("Pause/VisualAssist", Option("Generic/On", out var assistOn), Option("Generic/Off", out var assistOff)),
            Setting("Pause/Sound", Option("Generic/On", out var soundOn), Option("Generic/Off", out var soundOff))).Column(8);
        var pause = new MatchHUDPause
        {
            Low = low, Medium = medium, High = high, VisualAssistOn = assistOn, VisualAssistOff = assistOff,
            SoundOn = soundOn, SoundOff = soundOff, ContentPanel = Box("Content").Inactive(),
            Reason = Headline("", 26, Gold).Place(0, -262, 900, 30).Get<Text>()!,
        };
        var panel = Panel("Panel",
            Title(Term("Pause/Title"), 84).Place(Anchor.Top, 0, 40, 500, 84),
            PushButton(Term("Pause/Resume"), Gold, pause.OnResumeButton, 40).Place(0, 108, 360, 76),
            settings.Place(0, -34, LineWidth, 172),
            PushButton(Term("Pause/Quit"), Red, pause.OnExitButton, 26).Place(0, -166, 240, 54));
        pause.ContentPanel.With(new Menu(), Veil(), panel.Place(0, -14, 550, 424).Popping(0.85f), pause.Reason.Owner);
        return Box("Pause", pause, pause.ContentPanel);
    }

    public static SceneObject Question(MatchHUDPause pause)
    {
        var panel = Panel("Panel",
            Title("", 64).Place(Anchor.Top, 0, 30, 480, 64).Take(out Text header),
            Label("", 28).Place(0, 32, 440, 70).Wrapping().Take(out Text body),
            PushButton("", Red).Place(-115, -62, 200, 64).Take(out Button yes),
            PushButton("", Gold).Place(115, -62, 200, 64).Take(out Button no));
        var content = Box("Content", new Menu { Default = no }, Veil(), panel.Sized(520, 240).Popping(0.85f)).Inactive();
        return Box("Question", content, new MatchHUDConfirmQuit
        {
            ContentPanel = content, Pause = pause, ButtonYes = yes, ButtonNo = no, HeaderText = header, BodyText = body,
        });
    }

    static SceneObject Setting(string term, params SceneObject[] options)
    {
        const float Room = 300, Gap = 4;
        foreach (var option in options) option.Sized((Room + Gap) / options.Length - Gap, 38);
        return MenuLine(term, new ToggleGroup(),
            Label(Term(term), 24, align: Anchor.Left).Inset(18, 0, Room + 16, 0),
            Box("Options", options).Row(Gap).Place(Anchor.Right, -8, 0, Room, 38)).Sized(LineWidth, 52);
    }

    static SceneObject Option(string term, out Toggle toggle)
    {
        var lit = Plate(Palette.Ice, Sky, Label(Term(term), 21, Night)).Inactive();
        toggle = new() { OnMark = lit, Selectable = false };
        var option = Plate(Night.Faded(0.7f), null, toggle, Label(Term(term), 21, Steel), lit);
        option.Get<Image>()!.CatchesPointer = true;
        return option;
    }
}

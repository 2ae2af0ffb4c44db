using TollmarkGameControls;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>All the controls on one page. It holds the first faceoff until the player taps.</summary>
static class HelpScreen
{
    const float KeysAt = -310, WithPuckAt = -40, WithoutPuckAt = 270, RowPitch = 74, FirstRow = 128, CapHeight = 34;

    public static SceneObject Build() => Screen(ControlsTemplate.Help, ScreenOrder.Wipe + 1,
        new ActionButtonPanelTutorial
        {
            ShouldDisplay = true, MinUsesToTrigger = 1, MaxUsesToTrigger = 1, PauseWhenDisplayed = true,
            ShouldUnpauseOnInput = true,

            // Whoever is still hammering the key that skips the intro should get to see the page.
            DelayButtonsActive = 0.7f, DisplayTime = 45,
        },
        Wash(Navy, Night),
        Panel("Page",
            Title(Term("Help/Title"), 54).Place(Anchor.Top, 0, 30, 600, 70),
            Heading("Help/WithPuck", Gold, WithPuckAt), Heading("Help/WithoutPuck", Green, WithoutPuckAt),
            Line(0, SkatingKeys(), Cell("sprint", "Skate", WithPuckAt), Cell("sprint", "Chase", WithoutPuckAt)),
            Line(1, Keys(Binding.Pass), Cell("pass", "Pass", WithPuckAt), Cell("select", "Select", WithoutPuckAt)),
            Line(2, Keys(Binding.Shoot), Cell("shoot", "Shoot", WithPuckAt), Cell("check", "Check", WithoutPuckAt)),
            Line(3, Keys(Binding.Poke), Cell("poke", "Poke", WithoutPuckAt)),
            Row(Gap.Small, Picture("icon_ability", Gold).Sized(34, 34), Label(Term("Help/Goalie"), 21, Gold))
                .Across(0, 66, 40),
            Row(10,
                Keys(Binding.Tap).Sized(96, CapHeight), Label(Term("Help/Faceoff"), 20, Palette.Ice),
                Box("Gap").Sized(24, 1),
                Keys(new("Pause", [Key.Escape], "pad_start")).Sized(56, CapHeight),
                Label(Term("Help/Pause"), 20, Palette.Ice))
                .Across(0, 20, 40))
            .Place(0, 16, 920, 510).Popping(),
        Row(12, new Pulse(), Keys(Binding.Tap).Sized(96, CapHeight), Headline(Term("Help/Start"), 30, Gold))
            .Place(0, -276, 600, 50),
        ForMouse(Row(Gap.Small, Picture("mouse").Sized(32, 32), Label(Term("Help/Mouse"), 20, Palette.Ice))
            .Place(0, -328, 920, 36))).Inactive();

    static SceneObject ForMouse(SceneObject line) => Box("Hint", new DeviceHint { Mouse = line }, line);

    static SceneObject Heading(string term, Color color, float x) =>
        Label(Term(term), 22, color, Anchor.Left).Place(x, FirstRow + 56, 290, 30);

    static SceneObject Line(int index, SceneObject keys, params ReadOnlySpan<IPart> cells) =>
        Plate(White.Faded(0.06f), null, keys.Place(KeysAt, 0, 240, 60)).With(cells)
            .Place(0, FirstRow - index * RowPitch, 880, RowPitch - 8);

    static SceneObject Cell(string icon, string term, float x) => Box(term,
        Picture($"icon_{icon}").Place(Anchor.Left, 0, 0, 42, 42),
        Label(Term($"Help/{term}"), 24, White, Anchor.Left).Place(Anchor.Left, 54, 12, 240, 28),
        Label(Term($"Help/{term}How"), 16, Sky, Anchor.Left).Place(Anchor.Left, 54, -14, 240, 20)).Place(x, 0, 290, 60);

    // A mouse can't steer and shoot at the same time, so whoever came here by clicking is told the keys as well.
    static SceneObject Keys(Binding keys) => Either(ControlButton.Caps(CapHeight, keys.Shown), keys.PadPicture);

    static SceneObject SkatingKeys() => Either(
        Box("Skate", Cross(key => KeyCap("WASD"[key..(key + 1)], 28)).Place(-56, 0, 0, 0), Cross(Arrow).Place(56, 0, 0, 0)),
        "pad_stick");

    static SceneObject Arrow(int key) => KeyCap("", 28).With(Picture("chevron", Navy).Place(0, 2, 15, 15).Rotated(90 + key * 90));

    static SceneObject Cross(Func<int, SceneObject> cap) => Box("Cross",
        cap(0).Place(0, 15, 28, 28), cap(1).Place(-30, -15, 28, 28), cap(2).Place(0, -15, 28, 28), cap(3).Place(30, -15, 28, 28));

    static SceneObject Either(SceneObject keyboard, string padPicture)
    {
        var pad = Picture(padPicture).Sized(48, 48);
        return Box("Either", new DeviceHint { Keyboard = keyboard, Mouse = keyboard, Pad = pad }, keyboard, pad);
    }
}

using TollmarkGameControls;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>All the controls on one page. It holds the first faceoff until the player taps.</summary>
static class HelpScreen
{
    const float Width = 1040, KeysWidth = 220, LineHeight = 64, TitleSize = 54;
    const float CapHeight = 34, SmallCap = 28, CapGap = 2, IconSize = 46, PadSize = 48;

    static readonly Binding Pause = new("Pause", [Key.Escape], "pad_start");

    public static SceneObject Build() => Screen(ControlsTemplate.Help, ScreenOrder.Wipe + 1,
        new ActionButtonPanelTutorial
        {
            ShouldDisplay = true, MinUsesToTrigger = 1, MaxUsesToTrigger = 1, PauseWhenDisplayed = true,
            ShouldUnpauseOnInput = true,

            // Whoever is still hammering the key that skips the intro should get to see the page.
            DelayButtonsActive = 0.7f, DisplayTime = 45,
        },
        Wash(Navy, Night),
        Column(Gap.Small,
            Page().Popping(),
            Row(Gap.Small, Keys(Binding.Tap), Headline(Term("Help/Start"), 32, Gold)).Padded(0, 0, 0, Gap.Medium).Pulsing(),
            ForMouse(Row(Gap.Small, Picture("mouse").Sized(CapHeight, CapHeight), Note("Help/Mouse"))).High(CapHeight))
            .Place(0, -Gap.Large, Width, Auto)).Inactive();

    static SceneObject Page() => Panel("Page", Column(Gap.Small,
        Title(Term("Help/Title"), TitleSize),
        Columns(Box("Keys"), Heading("Help/WithPuck", Gold), Heading("Help/WithoutPuck", Green)),
        Line(SkatingKeys(), Cell("sprint", "Skate"), Cell("sprint", "Chase")),
        Line(Keys(Binding.Pass), Cell("pass", "Pass"), Cell("select", "Select")),
        Line(Keys(Binding.Shoot), Cell("shoot", "Shoot"), Cell("check", "Check")),
        Line(Keys(Binding.Poke), Box("Nothing"), Cell("poke", "Poke")),
        Plate(Violet.Faded(0.3f), null,
            Row(Gap.Medium, Keys(Binding.Special).Wide(KeysWidth), Cell("ability", "Special").Growing())
            .Padded(Gap.Medium, Gap.None)).High(LineHeight),
        Row(Gap.Small, Picture("icon_ability", Gold).Sized(IconSize, IconSize), Label(Term("Help/Goalie"), color: Gold)),
        Row(Gap.Huge,
            Row(Gap.Small, Keys(Binding.Tap), Note("Help/Faceoff")),
            Row(Gap.Small, Keys(Pause), Note("Help/Pause"))))
        .Padded(Gap.Large, Gap.Medium, Gap.Large, -TitleSize / 2));

    static SceneObject ForMouse(SceneObject line) => Box("Hint", new DeviceHint { Mouse = line }, line);
    static SceneObject Note(string term) => Label(Term(term), color: Palette.Ice);
    static SceneObject Heading(string term, Color color) => Label(Term(term), color: color, align: Anchor.Left);

    static SceneObject Columns(SceneObject keys, SceneObject withPuck, SceneObject withoutPuck) =>
        Row(Gap.Medium, keys.Wide(KeysWidth), withPuck.Growing(), withoutPuck.Growing()).Padded(Gap.Medium, Gap.None);

    static SceneObject Line(SceneObject keys, SceneObject withPuck, SceneObject withoutPuck) =>
        Plate(White.Faded(0.06f), null, Columns(keys, withPuck, withoutPuck)).High(LineHeight);

    static SceneObject Cell(string icon, string term) => Row(Gap.Small,
        Picture($"icon_{icon}").Sized(IconSize, IconSize),
        Column(Gap.None,
            Label(Term($"Help/{term}"), 26, White, Anchor.Left),
            Label(Term($"Help/{term}How"), 19, Sky, Anchor.Left)).Growing());

    // A mouse can't steer and shoot at the same time, so whoever came here by clicking is told the keys as well.
    static SceneObject Keys(Binding keys) => Either(ControlButton.Caps(CapHeight, keys.Shown), keys.PadPicture);

    static SceneObject SkatingKeys() =>
        Either(Row(Gap.Medium, Cross(key => KeyCap("WASD"[key..(key + 1)], SmallCap)), Cross(Arrow)), "pad_stick");

    static SceneObject Arrow(int key) =>
        KeyCap("", SmallCap).With(Picture("chevron", Navy).Place(0, 2, 15, 15).Rotated(90 + key * 90));

    /// <summary>The keys for up, left, down and right, as they lie.</summary>
    static SceneObject Cross(Func<int, SceneObject> cap) => Column(CapGap, cap(0), Row(CapGap, cap(1), cap(2), cap(3)));

    static SceneObject Either(SceneObject keyboard, string padPicture)
    {
        var pad = Picture(padPicture).Sized(PadSize, PadSize);
        return Row(Gap.None, new DeviceHint { Keyboard = keyboard, Mouse = keyboard, Pad = pad }, keyboard, pad);
    }
}

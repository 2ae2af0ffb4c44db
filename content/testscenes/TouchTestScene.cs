using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>Marks all that the touch feed reports.</summary>
static class TouchTestScene
{
    const int Marks = 24;
    const float MarkSize = 30;

    public static IEnumerable<SceneObject> Build()
    {
        SceneObject[] marks = [.. Enumerable.Range(0, Marks).Select(_ => Mark())];
        var enabled = TestPages.Switch("Feed enabled", out var enable);
        var legacy = TestPages.Switch("Legacy touch: times of frames", out var useLegacy);
        var test = new TestTouchBehaviour
        {
            Crosshairs = [.. marks.Select(mark => mark.Get<Crosshair>()!)],
            EnableToggle = enable, LegacyToggle = useLegacy,
        };
        var hint = Label(
            "Press, drag and let go anywhere. A ring is where a finger came down, a star where it left.", color: Steel);
        var body = Column(Gap.Medium, hint.High(32), Row(Gap.Medium, enabled.Growing(), legacy.Growing()), Spacer());
        return
        [
            New("Touch", test),
            Screen("Page", ScreenOrder.Menus, Backdrop("menu_backdrop"), MenuPage("TOUCHES", back: null, body)),
            Screen("Marks", ScreenOrder.Debug, marks),
        ];
    }

    static SceneObject Mark() => Box("Mark",
        new Image { KeepAspect = true },
        new Crosshair { Normal = new("Sprites/disc"), Down = new("Sprites/ring_player"), Up = new("Sprites/star") },
        Headline("", TextSize.Small, align: Anchor.Left).Place(Anchor.Left, MarkSize, 0, 160, TextSize.Small))
        .Sized(MarkSize, MarkSize).Inactive();
}

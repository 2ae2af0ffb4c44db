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
        var test = new TestTouchBehaviour
        {
            Crosshairs = [.. marks.Select(mark => mark.Get<Crosshair>()!)],
            EnableToggle = Switch("Feed enabled", out var enabled),
            LegacyToggle = Switch("Legacy touch: times of frames", out var legacy),
        };
        var hint = Label(
            "Press, drag and let go anywhere. A ring is where a finger came down, a star where it left.", color: Steel);
        var body = Column(Gap.Medium, hint.High(32), Row(Gap.Medium, enabled.Growing(), legacy.Growing()).High(56), Spacer());
        return
        [
            New("Touch", test),
            Screen("Page", ScreenOrder.Menus, Backdrop("menu_backdrop"), MenuPage("TOUCHES", back: null, body)),
            Screen("Marks", ScreenOrder.Debug, marks),
        ];
    }

    static Toggle Switch(string name, out SceneObject line)
    {
        var lit = Plate(Green).Inset(3).Inactive();
        var toggle = new Toggle { OnMark = lit };
        line = MenuLine(name, toggle,
            Row(Gap.Medium, Label(name, align: Anchor.Left).Growing(), Plate(Night, null, lit).Sized(64, 30))
                .Padded(Gap.Medium, Gap.Small));
        return toggle;
    }

    static SceneObject Mark() => Box("Mark",
        new Image { KeepAspect = true },
        new Crosshair { Normal = new("Sprites/disc"), Down = new("Sprites/ring_player"), Up = new("Sprites/star") },
        Headline("", TextSize.Small, align: Anchor.Left).Place(Anchor.Left, MarkSize, 0, 160, TextSize.Small))
        .Sized(MarkSize, MarkSize).Inactive();
}

using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the test scenes have in common.</summary>
static class TestPages
{
    const float LineHeight = 56;

    /// <summary>The title of a scene in the round, and below it a line that says what to do.</summary>
    public static SceneObject Overlay(string title, string hint, params ReadOnlySpan<IPart> parts)
    {
        var name = Title(title, TextSize.Heading).Take(out Text heading);
        heading.Align = Anchor.Left;
        var lines = Column(Gap.Tiny, name, Headline(hint, TextSize.Body, Palette.Ice, Anchor.Left));
        return Screen("Page", ScreenOrder.Menus, lines.Place(Anchor.TopLeft, Gap.Large, -Gap.Medium, Auto, Auto)).With(parts);
    }

    /// <summary>A line that switches something on and off.</summary>
    public static SceneObject Switch(string name, out Toggle toggle)
    {
        var lit = Plate(Green).Inset(3).Inactive();
        toggle = new() { OnMark = lit };
        return MenuLine(name, toggle,
            Row(Gap.Medium, Label(name, align: Anchor.Left).Growing(), Plate(Night, null, lit).Sized(64, 30))
                .Padded(Gap.Medium, Gap.Small)).High(LineHeight);
    }

    /// <summary>A line that leafs through a list.</summary>
    public static SceneObject Choice(string name, out Chooser chooser) => Row(Gap.Medium,
        Label(name, align: Anchor.Left).Growing(), DebugScreen.Leafing(TextSize.Body, out chooser).Growing(2)).High(LineHeight);
}

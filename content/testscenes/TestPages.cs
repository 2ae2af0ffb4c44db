using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the test scenes have in common.</summary>
static class TestPages
{
    /// <summary>The title of a scene in the round, and below it a line that says what to do.</summary>
    public static SceneObject Overlay(string title, string hint, params ReadOnlySpan<IPart> parts)
    {
        var name = Title(title, TextSize.Heading).Take(out Text heading);
        heading.Align = Anchor.Left;
        var lines = Column(Gap.Tiny, name, Headline(hint, TextSize.Body, Palette.Ice, Anchor.Left));
        return Screen("Page", ScreenOrder.Menus, lines.Place(Anchor.TopLeft, Gap.Large, -Gap.Medium, Auto, Auto)).With(parts);
    }
}

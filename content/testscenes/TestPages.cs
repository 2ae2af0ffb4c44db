using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the test scenes have in common.</summary>
static class TestPages
{
    /// <summary>The title of a scene in the round, and below it a line that says what to do.</summary>
    public static SceneObject Overlay(string title, string hint, params ReadOnlySpan<IPart> parts) =>
        Screen("Page", ScreenOrder.Menus,
            Column(Gap.Tiny, Title(title, TextSize.Heading), Headline(hint, TextSize.Body, Palette.Ice))
                .Place(Anchor.Top, 0, -Gap.Medium, Auto, Auto)).With(parts);
}

using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What lies over a replay: its badge where the score usually stands, and the fade between its loops.</summary>
static class ReplayScreen
{
    const float Lamp = 26;

    public static SceneObject Build() => Box("Replay",
        Wash(Night).Keep(out var fade),
        Panel("Badge",
            Row(Gap.Medium,
                Picture("disc", Red).Sized(Lamp, Lamp).Pulsing(0.16f, seconds: 0.9f),
                Title(Term("HUD/Replay"), TextSize.Heading)).Padded(Gap.Large, Gap.Small))
            .Place(Anchor.TopLeft, Gap.Large, -Gap.Large, Auto, Auto).Entering(-300, 0),
        new MatchHUDReplay { FadeTransition = fade }).Inactive();
}

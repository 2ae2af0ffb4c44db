using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The plates that are shown before a match and before each period.</summary>
static class IntroPlates
{
    public static SceneObject Period() => Pairing("Period", out var home, out var away).With(
        Headline("", 58).Place(-42, 0, 60, 60).Take(out home.TeamScore),
        Headline(":", 44, Steel).Place(0, 4, 20, 60),
        Headline("", 58).Place(42, 0, 60, 60).Take(out away.TeamScore),
        Tag("", Blue, 24).Place(0, 50, 220, 38).Take(out Text title),
        new MatchHUDPeriod { HomeTeam = home, AwayTeam = away, Title = title });

    public static SceneObject FirstLine() => Box("First line", Roster(Side.Home, out var home), Roster(Side.Away, out var away),
        new MatchHUDFirstLine { HomeTeam = home, AwayTeam = away }).Inactive();

    // The delay keeps it from flashing where the first period goes straight to its faceoff.
    static SceneObject Pairing(string name, out TeamBadge home, out TeamBadge away) =>
        Panel(name, Wing(Side.Home, out home), Wing(Side.Away, out away))
            .Place(Anchor.Bottom, 0, 56, 820, 76).Entering(0, -160, delay: 0.2f).Inactive();

    static SceneObject Wing(Side side, out TeamBadge badge)
    {
        badge = new();
        return Box("Team",
            side.Put(Plate(White), 5, 0, 325, 66).Take(out badge.TeamBackground),
            side.Put(Slot("Crest"), -42, 4, 124, 124).Take(out badge.TeamCrest),
            side.Put(Headline("", 28), 88, 0, 228, 60).Take(out badge.TeamName));
    }

    static SceneObject Roster(Side side, out MatchHUDFirstLine.TeamHUD block)
    {
        block = new();
        var lines = Column(Gap.Tiny).Inset(12, 10, 12, 60);
        for (int i = 0; i < HockeyConstants.kTeamPlayerCount; i++)
        {
            lines.Add(Box("Player",
                Picture("disc").Place(Anchor.Left, 0, 0, 34, 34).Take(out Image disc).With(Label("", 19).Take(out Text number)),
                Label("", 23, align: Anchor.Left).Inset(46, 0, 0, 0).Take(out Text name)).Sized(290, 36));
            block.LineImages.Add(disc);
            block.LineNumbers.Add(number);
            block.LineNames.Add(name);
        }
        return side.Put(Panel("Team", lines,
            Plate(White).Place(Anchor.Top, 0, -5, 310, 48).Take(out block.TeamBackground)
                .With(Headline("", 26).Inset(12, 0, 12, 0).Take(out block.TeamName))), 50, -180, 320, 232)
                    .Entering(side.Sign * 400, 0);
    }
}

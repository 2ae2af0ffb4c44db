using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A team's name on a plate of its colour, with its crest hanging over the outer edge.</summary>
static class TeamPlate
{
    public static SceneObject Build(Side side, TeamBadge badge, float crestSize, float nameSize = TextSize.Large) =>
        Plate(White).Take(out badge.TeamBackground).With(
            side.Inset(Headline("", nameSize).Wrapping(), outer: crestSize / 2 + Gap.Tiny, inner: Gap.Small)
                .Take(out badge.TeamName),
            side.Put(Slot("Crest"), -crestSize / 2, 0, crestSize, crestSize).Take(out badge.TeamCrest));

    /// <summary>Both teams' plates on one panel, with something between them.</summary>
    public static SceneObject Pairing(string name, SceneObject home, SceneObject between, SceneObject away) =>
        Panel(name, Row(Gap.Tiny, home.Growing(), between, away.Growing()).Padded(PanelRim));

    /// <summary>Two scores with a colon between them.</summary>
    public static SceneObject Score(out Text home, out Text away)
    {
        const float Size = 58, Width = 170;
        return Row(Gap.None,
            Headline("", Size).Growing().Take(out home),
            Headline(":", TextSize.Heading, Steel),
            Headline("", Size).Growing().Take(out away)).Wide(Width);
    }
}

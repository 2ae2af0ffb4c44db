using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The bars over the players. A goalie's is large and always there, since goals come when it is empty.</summary>
static class EnergyBars
{
    public static SceneObject Build() =>
        Box("Bars", new MatchHUDPlayersEnergy { GoalieBar = new(Goalie), SkaterBar = new(Skater), WholeTeamHasBars = true });

    static SceneObject Goalie() => Over(84, 16, hides: false, Picture("icon_ability", Gold).Place(Anchor.Left, -21, 0, 30, 30));

    static SceneObject Skater() => Over(50, 11, hides: true);

    static SceneObject Over(float width, float height, bool hides, params ReadOnlySpan<IPart> trimmings)
    {
        var bar = Box("Bar", Plate(White).Inset(-1.5f), Bar(White, out var fill),
            Plate(White.Faded(0.3f)).Inset(5, height * 0.55f, 5, 3));
        var slider = bar.With(trimmings).Inactive().Add(new Slider { Fill = fill, Interactable = false });
        return Box("Energy", bar,
            new UIAnchor { LocalOffset = new(0, 2.15f, 0), ScreenOffset = new(0, height) },
            new PlayerEnergyBar { Slider = slider, UserTeamColor = Green, AITeamColor = Red, HideWhenUnchanging = hides })
                .Sized(width, height);
    }
}

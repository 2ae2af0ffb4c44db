using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The bars over the players. A goalie's is large and always there, since goals come when it is empty.</summary>
static class EnergyBars
{
    const float HeadHeight = 2.15f, SignSize = 34, ArrowSize = 19, PointerSize = 30;

    /// <summary>Some people see the palette's red as nearly black, and so a full bar as an empty one.</summary>
    static readonly Color BrightRed = Color.Hex("#FF5560");

    /// <summary>In the order of the shield types.</summary>
    static readonly string[] PowerIcons = ["icon_shield", "icon_health", "icon_shoot"];

    public static SceneObject Build()
    {
        var bars = new MatchHUDPlayersEnergy { GoalieBar = new(Goalie), SkaterBar = new(Skater), WholeTeamHasBars = true };
        return Box("Bars", bars, CarrierPointer(bars));
    }

    static SceneObject CarrierPointer(MatchHUDPlayersEnergy bars)
    {
        var pointer = Picture("arrow_offscreen", Orange).Rotated(180).Inactive();
        var anchor = new UIAnchor { LocalOffset = new(0, HeadHeight, 0), ScreenOffset = new(0, Gap.Small) };
        return Box("Carrier", pointer, anchor, new PuckCarrierPointer { Anchor = anchor, Pointer = pointer, Bars = bars })
            .Sized(PointerSize, PointerSize);
    }

    static SceneObject Goalie() => Over(84, 16, hides: false, Picture("icon_ability", Gold).Place(Anchor.Left, -21, 0, 30, 30));

    static SceneObject Skater() => Over(50, 11, hides: true);

    static SceneObject Over(float width, float height, bool hides, params ReadOnlySpan<IPart> trimmings)
    {
        var bar = Box("Bar", Plate(White).Inset(-1.5f), Bar(White, out var fill),
            Plate(White.Faded(0.15f)).Inset(5, height * 0.55f, 5, 3));
        var slider = bar.With(trimmings).Inactive().Add(new Slider { Fill = fill, Interactable = false });

        SceneObject[] raised = [.. PowerIcons.Select(_ => Arrow(Green, degrees: 90))];
        SceneObject[] lowered = [.. PowerIcons.Select(_ => Arrow(Red, degrees: -90))];
        SceneObject[] shields = [.. PowerIcons.Select((icon, i) => Sign(icon).With(raised[i], lowered[i]))];
        var puzzled = Sign("icon_unseen");

        // Each hides those before it: who has lost all his powers is seen to be open to checks.
        var signs = Box("Signs", [.. shields.Reverse(), puzzled]).Place(Anchor.Bottom, 0, height + Gap.Tiny, SignSize, SignSize);

        return Box("Energy", bar, signs,
            new UIAnchor { LocalOffset = new(0, HeadHeight, 0), ScreenOffset = new(0, height) },
            new PlayerEnergyBar
            {
                Slider = slider, UserTeamColor = Green, AITeamColor = BrightRed, HideWhenUnchanging = hides,
                Signs = signs, Shields = shields, ShieldsPlus = raised, ShieldsMinus = lowered,
                InvisiblePossessingOpponentIcon = puzzled,
            }).Sized(width, height);
    }

    static SceneObject Sign(string icon) => Picture("disc", Navy).With(Picture(icon).Inset(5)).Inactive();

    static SceneObject Arrow(Color color, float degrees) => Picture("disc", color)
        .Place(Anchor.BottomRight, Gap.Tiny, -Gap.Tiny / 2, ArrowSize, ArrowSize)
        .With(Picture("chevron").Inset(2).Rotated(degrees)).Inactive();
}

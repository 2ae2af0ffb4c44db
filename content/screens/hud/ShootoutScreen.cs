using TollmarkGameControls;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The goalkeeping minigame: a goal with five areas, each marked with the way in which the stick chooses it.</summary>
static class ShootoutScreen
{
    const float GoalWidth = 702, GoalHeight = 450, MarkSize = 120, PuckSize = 168;

    public static SceneObject Build()
    {
        // In the order of the locations.
        Area[] areas =
        [
            new(arrowDegrees: 180, Anchor.Left), new(arrowDegrees: 0, Anchor.Right),
            new(arrowDegrees: 225, Anchor.Center), new(arrowDegrees: 270, Anchor.Center), new(arrowDegrees: 315, Anchor.Center),
        ];
        var goal = Picture("shootout_goal").Take(out Image mouth).Sized(GoalWidth, GoalHeight).With(
            Column(Gap.None,
                Row(Gap.None, areas[0].Box, areas[1].Box).Growing(),
                Row(Gap.None, areas[2].Box, areas[3].Box, areas[4].Box).Growing())
                .Inset(Gap.Large),
            Picture("shootout_glove").Place(0, 0, MarkSize, MarkSize).Inactive().Take(out Image glove));
        var panel = Box("Minigame", Wash(Night.Faded(0.15f), Night.Faded(0.6f)),
            Column(Gap.Small, Title(Term("HUD/Shootout_Save"), 54), goal, Hint()).Place(0, -Gap.Huge, GoalWidth, Auto)
                .Popping(0.8f))
            .Inactive();

        return Box("Shootout", panel, new MatchHUDShootoutMinigame
        {
            MinigamePanel = panel, MinigamePanelImage = mouth, MinigameTouchPositionImage = glove,
            MinigameTargetImages = [.. areas.Select(area => area.Target)],
            MinigamePuckImages = [.. areas.Select(area => area.Puck)],
        });
    }

    static SceneObject Hint()
    {
        var keys = Headline(Term("HUD/Shootout_Keys"), TextSize.Body);
        var mouse = Headline(Term("HUD/Shootout_Mouse"), TextSize.Body);
        var pad = Headline(Term("HUD/Shootout_Pad"), TextSize.Body);
        return Box("Hint", new DeviceHint { Keyboard = keys, Mouse = mouse, Pad = pad }, keys, mouse, pad);
    }

    /// <summary>A share of the goal's mouth, all of which takes a click.</summary>
    sealed class Area
    {
        public readonly Image Target = new() { Color = White.Faded(0) };
        public readonly Image Puck;
        public readonly SceneObject Box;

        public Area(float arrowDegrees, Vector2 side)
        {
            const float ThirdOfMouth = (GoalWidth - 2 * Gap.Large) / 3;
            var spot = UiBuilding.Box("Spot",
                Picture("shootout_target", Sky).Place(0, 0, MarkSize, MarkSize),
                Picture("shootout_arrow", Palette.Ice).Place(0, 0, MarkSize / 2, MarkSize / 2).Rotated(arrowDegrees),
                Picture("shootout_puck").Place(0, 0, PuckSize, PuckSize).Inactive().Take(out Puck)
                    .Popping(1.6f, seconds: 0.1f));
            Box = UiBuilding.Box("Area", Target, spot.Place(side, 0, 0, ThirdOfMouth, PuckSize)).Growing();
        }
    }
}

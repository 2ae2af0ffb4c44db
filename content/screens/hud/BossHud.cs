using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What takes the scoreboard's place in a boss match. It keeps to the same corner, clear of the boss himself.</summary>
static class BossHud
{
    const float Width = 440, Height = 62, EmblemSize = 104, BarHeight = 24, NotchWidth = 7, PrizeSize = 54;
    const float ClockWidth = 104, ClockHeight = 46, MarkerSize = 78, ArrowSize = 44;

    /// <summary>The markers' tips stay inside these, clear of the bar above.</summary>
    const float MarkerMargin = 20, MarkerTopMargin = 100;

    /// <param name="digits">The time, which the scoreboard writes.</param>
    public static SceneObject Build(SceneObject digits)
    {
        var bar = Box("Bar", Plate(White).Inset(-2), Bar(Red, out var fill),
            Plate(White.Faded(0.3f)).Inset(5, BarHeight * 0.55f, 5, 3));
        var next = Box("Next reward").Sized(PrizeSize, PrizeSize);
        var board = Box("Board",
            Panel("Clock", digits.Inset(Gap.Small, Gap.Tiny, Gap.Small, Gap.Small))
                .Place(Anchor.BottomLeft, EmblemSize * 0.75f, Gap.Small - ClockHeight, ClockWidth, ClockHeight),
            Panel("Energy", Row(Gap.Medium, bar.High(BarHeight).Growing(), next).Padded(EmblemSize * 0.75f, 0, Gap.Small, 0)),
            Picture("Ladders/boss").Place(Anchor.Left, -EmblemSize / 3, -Gap.Small, EmblemSize, EmblemSize).Pulsing());

        var puck = Picture("disc", Palette.Ice).Inset(Gap.Small).With(Picture("shootout_puck").Inset(Gap.Tiny));
        var heapMarker = Marker(Blue, puck, out var heapInner);
        var pictured = Box("Reward", Box("Placeholder")).Sized(PrizeSize, PrizeSize);
        var pickupMarker = Marker(Gold, pictured, out var pickupInner);
        var hud = new BossMatchHUD
        {
            BossBar = bar.Add(new Slider { Fill = fill, Interactable = false, Value = 1 }),
            BossBarRewardMarkerPrefab = new(Notch),
            RewardPrefabs = RewardWidget.Templates(PrizeSize), RewardPrefabContainer = next,
            UnclaimedReward = Gold, ClaimedReward = Steel.Faded(0.6f),
            PuckMarker = heapMarker.Rect, PuckMarkerInner = heapInner.Rect, PuckMarkerMinimumScale = 0.55f,
            RewardPickupMarker = pickupMarker.Rect, RewardPickupMarkerInner = pickupInner.Rect,
            RewardPickupMarkerContainer = pictured,
        };

        return Box("Boss", hud,
            Box("Markers", heapMarker, pickupMarker).Inset(MarkerMargin, MarkerMargin, MarkerMargin, MarkerTopMargin),
            board.Place(Anchor.TopLeft, Gap.Huge + Gap.Small, -Gap.Medium, Width, Height).Entering(0, 120)).Inactive();
    }

    static SceneObject Notch() => Wash(White).Sized(NotchWidth, Gap.Medium);

    /// <summary>A pin whose tip is its middle.</summary>
    static SceneObject Marker(Color color, SceneObject picture, out SceneObject inner)
    {
        inner = Picture("disc", color).Place(0, -(ArrowSize + MarkerSize) / 2 - Gap.Small, MarkerSize, MarkerSize)
            .With(Picture("disc", Night).Inset(Gap.Tiny), picture);
        var arrow = Picture("arrow_offscreen", color).Place(0, -ArrowSize / 2, ArrowSize, ArrowSize);
        return Box("Marker", arrow, inner).Sized(Vector2.Zero).Inactive();
    }
}

/*
 * Builds the free rewards popup around two kinds of tile: a row of them in the wider section, and
 * a single short-term tile beside it. RowTile and ShortTerm each fill a widget with its pieces and
 * pass it to Tile, which adds the handler for the advert and puts the pieces on a coloured plate.
 * Add lays out both sections, then gives the popup's controller the row, the function that makes
 * its tiles, and the texts for the two timers.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The free rewards: a line of tiles that are taken from left to right, and the small one beside them.</summary>
static class FreeRewardsScreen
{
    const float Width = 1110, TileWidth = 186, TileHeight = 290, IconSize = 116, PackSize = 146, StateHeight = 58;
    const float IconHeight = 52, AmountHeight = -44, HeadingHeight = 36;

    public static FreeRewardsPopup Add(FrontEnd front)
    {
        // Holds no tiles yet. The controller gets this row as its container and RowTile, uncalled,
        // as the source of its tiles.
        var rows = Row(Gap.Small).High(TileHeight);
        var heading = Row(Gap.Medium,
            Headline(Term("FreeRewards/Ladder"), align: Anchor.Left).Growing(),
            Label("", color: Gold).Take(out Text resets));
        // Tile makes the widget a part of the tile itself, which is why Get can find the
        // FreeRewardShortTerm on it below.
        var shortTerm = ShortTerm(out var availableIn);
        var popup = Popup(Term("FreeRewards/Title"), Width, front.Navigation.ClosePopup,
            Row(Gap.Large,
                Section(heading, rows).Growing(),
                Section(Headline(Term("FreeRewards/ShortTerm")), shortTerm)),
            Label(Term("FreeRewards/Message"), color: Palette.Ice));
        var screen = new FreeRewardsPopup
        {
            RewardRowsContainer = rows, RewardRowPrefab = new(RowTile), ResetTimerText = resets,
            FreeRewardShortTerm = shortTerm.Get<FreeRewardShortTerm>()!, ShortTermResetTimerText = availableIn,
            CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(), PackOpening = front.Get<PackOpening>(),
        };
        front.AddPopup("FreeRewards", popup, screen);
        return screen;
    }

    static SceneObject Section(SceneObject heading, SceneObject tiles) =>
        Plate(Night.Faded(0.55f), null, Column(Gap.Small, heading.High(HeadingHeight), tiles).Padded(Gap.Medium));

    static SceneObject RowTile()
    {
        // Being set on the widget does not put a piece on the tile. The icons, the tag and the
        // states peculiar to this kind must also be listed in the call to Tile, which adds the
        // amount and the three advert states itself.
        var row = new FreeRewardRow
        {
            WatchVideo = Watch(out var button), NoAdsAvailable = NoAdvert(), FetchingAd = Fetching(), RewardValue = Amount(),
            Collected = State(Picture("Menu/tick")), WatchVideoLocked = State(Picture("Cards/padlock").Inset(Gap.Tiny)),
            RowIcon = Icon(IconSize), RowIconLarge = Icon(PackSize),
            OpenImmediately = Tag(Term("FreeRewards/OpensAtOnce"), Orange).Place(Anchor.Top, 0, Gap.Tiny, Auto, Auto),
        };
        return Tile(row, button, Blue,
            row.RowIcon.Owner, row.RowIconLarge.Owner, row.OpenImmediately, row.Collected, row.WatchVideoLocked);
    }

    static SceneObject ShortTerm(out Text countdown)
    {
        var wait = Row(Gap.Tiny, Picture("Objectives/stopwatch").Sized(36, 36), Headline("", color: Gold).Take(out countdown));
        var reward = new FreeRewardShortTerm
        {
            WatchVideo = Watch(out var button), NoAdsAvailable = NoAdvert(), FetchingAd = Fetching(), RewardValue = Amount(),
            AvailableIn = State(wait), Icon = Icon(IconSize),
        };
        return Tile(reward, button, Violet, reward.Icon.Owner, reward.AvailableIn);
    }

    static SceneObject Tile(FreeRewardWidget widget, Button watch, Color color, params ReadOnlySpan<IPart> parts)
    {
        watch.OnClick.Add(widget, widget.OnWatchVideoPressed);
        var glow = Picture("Menu/rays", Color.Lerp(color, White, 0.6f)).Place(0, IconHeight, TileWidth, TileWidth);
        return Plate(color, Color.Lerp(color, Night, 0.65f),
            [widget, Rim(White.Faded(0.3f)), glow, .. parts, widget.RewardValue.Owner,
                widget.WatchVideo, widget.NoAdsAvailable, widget.FetchingAd])
            .Sized(TileWidth, TileHeight).Popping(delay: 0.1f);
    }

    /// <summary>
    /// Both icons of a row's tile share one centre, 52 above the middle, so the 146 one covers the
    /// 116 one's place.
    /// </summary>
    static Image Icon(float size) => Slot("Icon").Place(0, IconHeight, size, size).Get<Image>()!;
    static Text Amount() => Headline("", TextSize.Heading).Place(0, AmountHeight, Auto, Auto).Get<Text>()!;
    /// <summary>
    /// The bare key is right here, because AdvertButton.Build passes it through Term itself.
    /// </summary>
    static SceneObject Watch(out Button button) => State(AdvertButton.Build("FreeRewards/Watch", TextSize.Body, out button));
    static SceneObject NoAdvert() => State(Label(Term("FreeRewards/NoAdvert"), color: Steel).Wrapping());
    static SceneObject Fetching() => State(Waiting().Inset(Gap.Small));

    /// <summary>
    /// The states lie on the same spot at the tile's foot and start hidden, so that the widget can
    /// show the one that applies. The width is the tile's 186 less a medium gap on both sides.
    /// </summary>
    static SceneObject State(SceneObject content) =>
        Box("State", content).Place(Anchor.Bottom, 0, Gap.Medium, TileWidth - 2 * Gap.Medium, StateHeight).Inactive();
}

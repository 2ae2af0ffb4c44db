/*
 * Builds the hub's season tile: a picture that is itself a button, and a strip below it for the
 * pass. The pieces for a running, an upcoming and a closed season, and for loading, are all made
 * at once and handed to one ArcadeSeasonButton, which also receives the presses. GoElite is shared
 * with the season's progress screen.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The hub's picture of the season, with the offer of its pass below it.</summary>
static class SeasonButtonTile
{
    public const float Height = PictureHeight + PassHeight + Gap.Tiny;

    const float PictureHeight = 180, PassHeight = 46, BadgeSize = 38;

    public static SceneObject Build(FrontEnd front, float width)
    {
        var look = new SeasonLook();
        // Set here but not for the season's popups or progress screen. The theme goes to the
        // ArcadeSeasonButton as its SeasonTheme.
        look.Theme.InitialiseOnEnable = false;
        var themed = Box("Themed", look.Poster().Inset(5, 11, 5, 5),
            look.Emblem().Place(Anchor.Top, 0, -4, 120, 96).Pulsing(0.02f, 2.4f),
            look.Name(32).Place(Anchor.Bottom, 0, 42, width - Gap.Huge, 38));
        var tile = PushButton("", Navy).Take(out Button button).Across(Anchor.Top.Y, 0, PictureHeight);
        // First among the button's children, so that the poster lies behind whatever else the
        // button holds.
        tile.Add(themed).SiblingIndex = 0;

        // This button and the owned plate take the same strip below the picture, so they stand in
        // for one another.
        var goElite = GoElite(TextSize.Body).Across(Anchor.Bottom.Y, 0, PassHeight);
        var owned = Plate(Violet, Color.Lerp(Violet, Night, 0.5f), Rim(Gold), WithPass("ArcadeSeason/EliteOwned", TextSize.Body))
            .Across(Anchor.Bottom.Y, Gap.Tiny, PassHeight - Gap.Tiny);
        // The three foot lines share one place, 44 - 180 = -136 from the top edge. This one sits
        // inside the active box and goes with it; the other two stand beside that box.
        var running = Foot(SeasonLook.Countdown("ArcadeSeason/EndsIn", out var timeLeft, TextSize.Small));
        var upcoming = Foot(SeasonLook.Countdown("ArcadeSeason/StartsIn", out var timeToWait, TextSize.Small));
        var closed = Foot(Row(Gap.Small,
            Picture("Cards/padlock").Sized(24, 24), Headline("", TextSize.Small).Take(out Text closedReason)));
        var active = Box("Active", running, goElite, owned,
            RosterEntry.Callout(BadgeSize, out var callout).Place(Anchor.TopRight, 12, 12, BadgeSize, BadgeSize));
        var loading = Waiting().Sized(Gap.Huge, Gap.Huge);

        var season = new ArcadeSeasonButton
        {
            GameModeController = front.Get<GameModeController>(), ArcadeSeasonProgress = front.Get<ArcadeSeasonProgress>(),
            SeasonButton = button, SeasonTheme = look.Theme, ThemedElements = themed,
            Active = active, Loading = loading, NotActiveOrUpcoming = closed, ClosedReason = closedReason, Upcoming = upcoming,
            SeasonPassButton = goElite, SeasonPassOwnedObject = owned,
            SeasonRemainingTime = timeLeft, UpcomingRemainingTime = timeToWait, RewardsCallout = callout,
        };
        button.OnClick.Add(season, season.SeasonButtonPressed);
        goElite.Get<Button>()!.OnClick.Add(season, season.SeasonPassButtonPressed);
        // Read through Later, unlike the two controllers fetched above, so the tile can be built
        // before the hub is there.
        front.Later(() => season.Tutorials = front.Get<ArcadeHUB>().Tutorials);
        return Box("Season", tile, active, upcoming, closed, loading, look.Theme, season);
    }

    /// <summary>
    /// The button's own text is empty; its words come with the row laid over it.
    /// </summary>
    public static SceneObject GoElite(float size) =>
        PushButton("", Violet, size: 1).With(WithPass("ArcadeSeason/GoElite", size).Inset(0, Gap.Tiny, 0, 0));

    static SceneObject WithPass(string term, float size) =>
        Row(Gap.Small, Picture("Seasons/elite_pass").Sized(size * 1.8f, size * 1.8f), Headline(Term(term), size));

    /// <summary>A line at the lower edge of the picture.</summary>
    static SceneObject Foot(SceneObject line) =>
        Plate(Night.Faded(0.75f), null, line).Place(Anchor.Top, 0, 44 - PictureHeight, 220, 27);
}

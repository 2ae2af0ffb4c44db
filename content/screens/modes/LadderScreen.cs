using static Blueline.Content.ModePieces;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The map of a mode's ladder, over the mode's own place.</summary>
static class LadderScreen
{
    const float LevelWidth = 120, LevelGap = 70, TierWidth = 270, TrophySize = 52, FlyoutGap = 104;

    public static void AddTo(FrontEnd front, GameModeController controller)
    {
        var content = Box("Map", new Pile(), new ScrollOcclusion { Overhang = LevelWidth / 2 })
            .Pivoted(Anchor.Left).Wide(LevelWidth);
        var view = new ScrollView { Content = content.Rect, Horizontal = true, Vertical = false };
        var close = new Button { Selectable = false };
        var window = Box("Window", view, new Mask(), Box("Behind", new PointerArea(), close), content);
        var body = Box("Ladder",
            window.Inset(-Gap.Large, FooterHeight + Gap.Small, -Gap.Large, -Gap.Tiny),
            Footer(Box("News", Tag("", Navy, TextSize.Large).Sized(Auto, Auto).Take(out Text news)),
                out var rating, out var play, out var cost));
        var page = MenuPage("", front.Navigation.NavigateBack, body);

        var menu = front.AddMenu(MenuNames.LevelProgression, Scenery(brightness: 0.88f, view), page, new ArcadeLevelProgression
        {
            GameModeController = controller, MenuNavigation = front.Navigation, RatingColours = RatingColours,
            ModeName = page.Named("Heading")!.AllBelow<Text>(includeInactive: true)[^1],
            InfoText = news, OverallRatingText = rating, PlayButton = play, PlayGameText = cost,
            ContentContainer = content, PopoutCloseButton = close,
            LevelWidth = LevelWidth, Padding = LevelGap, TierWidth = TierWidth,
            FlyoutLeftPadding = FlyoutGap, ScrollXOffset = 0, ScrollSlideDuration = 0.45f,
            TierPrefab = new(LadderPieces.TierMarker), LinePrefab = new(LadderPieces.Line),
            OpponentPrefab = new(LadderPieces.Opponent), BossOpponentPrefab = new(LadderPieces.Boss),
            TokenPrefab = new(() => Token(LadderPieces.TokenSize)), TrophyPrefab = new(() => Trophy(TrophySize)),
            OpponentFlyoutPrefab = new(() => LadderPieces.Flyout(OpponentPanels.OfOpponent(inDetail: false))),
            BossOpponentFlyoutPrefab = new(() => LadderPieces.Flyout(OpponentPanels.OfBoss())),
            TutorialArrowPrefab = new(LadderPieces.Arrow),
        });
        front.Navigation.CustomBackMenus.Add(menu);
    }
}

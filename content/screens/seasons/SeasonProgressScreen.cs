/*
 * Builds the season's main menu, with the featured character on the left and four tabbed pages on
 * the right: rewards, daily objectives, weekly objectives and the leaderboard. Tab pairs a head
 * with its page, while Tracks, List and BestTeams make what the pages show. Add then gives the
 * containers, texts and toggles to one ArcadeSeasonProgress, along with functions that make cards,
 * columns and rows for it. Its handlers are added after that, and the menu is registered last,
 * with the season's scenery behind it.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.SeasonTrackPieces;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The season before its scenery: a featured character on the left, and on the right its tracks or objectives.</summary>
static class SeasonProgressScreen
{
    /// <summary>
    /// The body is 290 + 930 + 12 = 1232 wide, the 12 being the space between hero and pages.
    /// </summary>
    const float HeroWidth = 290, PagesWidth = 930, BodyHeight = 600;
    const float TabsHeight = 54, FootHeight = 62, SignWidth = 92, BadgeSize = 30;
    /// <summary>
    /// Two tracks with the strip between them. The scroll bar's room is added to the scrolling part
    /// alone, not to the lanes behind it.
    /// </summary>
    const float TracksHeight = 2 * TrackHeight + StripHeight, ScrollBarRoom = 18;

    /// <summary>
    /// What Add needs of a tab after it is built: the head and page to lay out, and the toggle,
    /// callout and page to give to the controller.
    /// </summary>
    sealed record TabPieces(SceneObject Head, Toggle Toggle, Text Callout, SceneObject Page);

    public static ArcadeSeasonProgress Add(FrontEnd front)
    {
        var look = new SeasonLook();
        // The out values are the parts that the controller fills or resizes later, so the pages
        // have to be built before it.
        var rewards = Tab("ArcadeSeason/Rewards", Tracks(look, out var row, out var bar, out var fill));
        var daily = Tab("ArcadeSeason/Daily", List(look, "ArcadeSeason/NewObjectivesIn", out var dailyRows, out var dayLeft));
        var weekly = Tab("ArcadeSeason/Weekly", List(look, "ArcadeSeason/NextWeekIn", out var weeklyRows, out var weekLeft));
        var leaderboard = Tab("ArcadeSeason/Leaderboard", BestTeams(look));
        // Tab leaves its page hidden, so the first one is opened by hand here. The toggle is set
        // without notice, and its handler is not attached until later, so the controller hears
        // nothing of it.
        rewards.Toggle.Set(true, notify: false);
        rewards.Page.SetActive(true);

        var collect = PushButton(Term("ArcadeSeason/CollectAll"), Green).Sized(250, FootHeight).Take(out Button collectAll);
        // Put on the rewards page, so it is hidden with that page. The purse goes on the common
        // box instead and stays in view under all four tabs.
        rewards.Page.Add(collect.Place(Anchor.BottomRight, 0, 0, 250, FootHeight));
        var moreStars = PushButton(Term("ArcadeSeason/GetStars"), Blue, size: TextSize.Body).Sized(170, 52);
        var purse = Row(Gap.Medium, Stars(look, out var stars), moreStars).Place(Anchor.BottomLeft, 0, 0, Auto, FootHeight);
        var goElite = SeasonButtonTile.GoElite(32).Across(Anchor.Bottom.Y, 0, FootHeight);

        var tabs = MenuLine("Tabs", new ToggleGroup(),
            Row(Gap.Tiny, rewards.Head, daily.Head, weekly.Head, leaderboard.Head).Padded(Gap.Small));
        var pages = Box("Pages",
            tabs.Place(Anchor.TopLeft, 0, 0, 600, TabsHeight),
            Box("Time left", look.Shade(0.8f), SeasonLook.Countdown("ArcadeSeason/EndsIn", out var timeLeft))
                .Place(Anchor.TopRight, 0, 0, 318, TabsHeight),
            rewards.Page, daily.Page, weekly.Page, leaderboard.Page, purse);
        // The pass button is added to the hero here and not in Hero, because the controller needs
        // it as well.
        var body = Box("Season",
            pages.Place(Anchor.Right, 0, 0, PagesWidth, BodyHeight).Entering(120, 0),
            Hero(look).With(goElite).Place(Anchor.Left, 0, 0, HeroWidth, BodyHeight))
            .Sized(HeroWidth + PagesWidth + 12, BodyHeight);

        // The prefabs are functions, so no card or row is built yet. The four kinds of active card
        // come from one Card method, by its two flags for elite and milestone, while empty places
        // use EmptyCard. Rewards come in two sizes, the larger set of templates being for
        // milestones.
        var screen = new ArcadeSeasonProgress
        {
            GameModeController = front.Get<GameModeController>(), CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(),
            SeasonPassPopup = front.Get<ArcadeSeasonPassPurchasePopup>(),
            SeasonLevelsPopup = front.Get<ArcadeSeasonLevelsPurchasePopup>(),
            ProgressMenuContainer = rewards.Page, SimpleToggleProgres = rewards.Toggle, RewardsCallout = rewards.Callout,
            ObjectivesMenuContainer = daily.Page, SimpleToggleObjectives = daily.Toggle, ObjectivesCallout = daily.Callout,
            LongTermObjectivesMenuContainer = weekly.Page, SimpleToggleLongTermObjectives = weekly.Toggle,
            LongTermObjectivesCallout = weekly.Callout,
            LeaderboardMenuContainer = leaderboard.Page, SimpleToggleLeaderboard = leaderboard.Toggle,
            RewardsContainer = row, LevelBarBackground = bar.Rect, LevelBarFill = fill.Rect, RewardLevelsText = stars,
            ObjectivesContainer = dailyRows, ObjectiveRemainingTimeText = dayLeft,
            LongTermObjectivesContainer = weeklyRows, LongTermObjectiveRemainingTimeText = weekLeft,
            SeasonPassObjectiveEntryPrefab = new(() => ObjectiveRow.Build()),
            SeasonPassLongTermObjectiveDividerPrefab = new(ObjectiveRow.TermHeading),
            RemainingTimeText = [timeLeft], ScrollSlideDuration = 1,
            BuyElitePassButtonBox = goElite, BuySeasonLevelsButtonBox = moreStars, CollectRewardsButton = collectAll,
            ArcadeSeasonLevelColumnPrefab = new(SeasonTrackPieces.Column), ArcadeMajorMilestoneBackgroundPrefab = new(Highlight),
            ActiveCardPrefab = new(() => Card(isElite: false, isMilestone: false)),
            ActiveEliteCardPrefab = new(() => Card(isElite: true, isMilestone: false)),
            ActiveMajorMilestoneCardPrefab = new(() => Card(isElite: false, isMilestone: true)),
            ActiveMajorMilestoneEliteCardPrefab = new(() => Card(isElite: true, isMilestone: true)),
            InactiveCardPrefab = new(EmptyCard),
            RewardPrefabs = RewardWidget.Templates(RewardSize),
            MajorMilestoneRewardPrefabs = RewardWidget.Templates(MilestoneRewardSize),
        };
        // Each handler gets the toggle's state, so the controller is told when a tab is left as
        // well as when it is chosen.
        rewards.Toggle.OnChanged.Add(screen, tab => screen.OnToggleChangedProgress(tab.IsOn));
        daily.Toggle.OnChanged.Add(screen, tab => screen.OnToggleChangedObjectives(tab.IsOn));
        weekly.Toggle.OnChanged.Add(screen, tab => screen.OnToggleChangedLongTermObjectives(tab.IsOn));
        leaderboard.Toggle.OnChanged.Add(screen, tab => screen.OnToggleChangedLeaderboard(tab.IsOn));
        collectAll.OnClick.Add(screen, screen.OnRewardAllUnclaimedButtonClick);
        moreStars.Get<Button>()!.OnClick.Add(screen, screen.OnBonusLevelsButtonClick);
        goElite.Get<Button>()!.OnClick.Add(screen, screen.OnSeasonPassButtonClick);

        front.AddMenu(MenuNames.SeasonProgress, look.Scenery(),
            MenuPage(Term("ArcadeSeason/Title"), front.Navigation.NavigateBack, body), look.Theme, screen);
        return screen;
    }

    static TabPieces Tab(string term, SceneObject page)
    {
        // The callout on the tab's corner starts hidden, and its text goes to the controller.
        var head = Option(Term(term), out var toggle)
            .With(RosterEntry.Callout(BadgeSize, out var callout).Place(Anchor.TopRight, 4, 12, BadgeSize, BadgeSize).Inactive());
        // The upper inset, 54 plus a small gap, keeps the page clear of the line of tabs.
        return new(head, toggle, callout, page.Inset(0, 0, 0, TabsHeight + Gap.Small).FadingIn().Inactive());
    }

    /// <summary>
    /// One place on the stage makes the theme show the featured characters in turns, which is what
    /// the dots are for. The heights fit together from below: the pass button takes 62, the dots 68
    /// to 82, and the name 84 to 116.
    /// </summary>
    static SceneObject Hero(SeasonLook look) => Box("Hero",
        look.Pattern(Picture("glow")).Place(Anchor.Bottom, 0, 70, 340, 340),
        Box("Shadow", new Image { Sprite = new("Sprites/glow"), Color = Night }).Place(Anchor.Bottom, -28, 104, 260, 60),
        look.Emblem().Place(Anchor.Top, 0, 6, 150, 120).Popping(0.3f),
        look.Name(38).Across(Anchor.Top.Y, -104, 46).Popping(1.6f, delay: 0.1f),
        look.Stage(metres: 3.4f, new Vector3(-0.26f, 0.1f, 0)).Place(Anchor.Bottom, 0, 100, 340, 372),
        look.FeaturedName(TextSize.Large).Across(Anchor.Bottom.Y, 84, 32),
        look.Dots().Across(Anchor.Bottom.Y, 68, 14));

    /// <summary>
    /// The star is 66 high in a box of 54, so it juts out above and below. The number begins at 66,
    /// where the star ends.
    /// </summary>
    static SceneObject Stars(SeasonLook look, out Text stars) => Box("Stars",
        look.Background(Plate(White)), look.Outline(Rim(White)),
        Picture("Seasons/star").Place(Anchor.Left, 0, 2, 66, 66),
        Title("", TextSize.Heading).Inset(66, 0, Gap.Medium, 0).Take(out stars)).Sized(170, 54);

    static SceneObject Tracks(SeasonLook look, out SceneObject row, out SceneObject bar, out SceneObject fill)
    {
        const float BarHeight = 20;
        // Made before the bar, since it is the bar's child, and the bar before the row for the
        // same reason. As part of the row, the bar scrolls along with the levels.
        fill = look.Foreground(Plate(White)).Inset(0, 3);
        bar = Plate(Night, null, look.Detail(Rim(White)), fill).Across(Anchor.Center.Y, 0, BarHeight);
        row = Box("Levels", bar);
        var golden = Plate(Color.Lerp(Gold, White, 0.15f), Color.Lerp(Orange, Night, 0.15f), Rim(Color.Lerp(Gold, White, 0.5f)));
        // The lanes and their signs do not scroll; they lie behind the moving row.
        var lanes = Box("Lanes",
            look.Shade(0.72f).Inset(0, TrackHeight - Gap.Large, 0, 0),
            Box("Basic lane", Sign("free_pass", "ArcadeSeason/Free", Blue)).Across(Anchor.Top.Y, 0, TrackHeight),
            golden.With(new Cover { Inset = Gap.Small }, Sign("elite_pass", "ArcadeSeason/Elite", Violet))
                .Across(Anchor.Bottom.Y, 0, TrackHeight));
        // The scrolling part is 930 - 92 - 12 = 826 wide and held to the right, which leaves the
        // signs at the left uncovered.
        return Box("Tracks",
            lanes.Across(Anchor.Top.Y, 0, TracksHeight),
            ScrollingSideways(row)
                .Place(Anchor.TopRight, -Gap.Tiny, 0, PagesWidth - SignWidth - 12, TracksHeight + ScrollBarRoom));
    }

    /// <summary>Names a track at its left end.</summary>
    static SceneObject Sign(string picture, string term, Color colour) =>
        Plate(Color.Lerp(colour, White, 0.15f), Color.Lerp(colour, Night, 0.45f),
            Picture($"Seasons/{picture}").Place(0, 20, SignWidth - Gap.Small, SignWidth - Gap.Small),
            Headline(Term(term), 24).Place(0, -38, SignWidth - Gap.Medium, 30))
            .Place(Anchor.Left, Gap.Tiny, 0, SignWidth, TrackHeight - Gap.Small);

    static SceneObject BestTeams(SeasonLook look)
    {
        const int Places = 8;
        // The lower inset leaves room for the purse, which stays in view below this page too.
        return Box("Leaderboard",
            Box("List", look.Shade(0.6f),
                Column(Gap.Small, Headline(Term("Trophies/Rating"), color: Gold), RatingList.Build(Places).Growing())
                    .Padded(Gap.Medium, Gap.Small)).Inset(0, FootHeight + Gap.Small, 0, 0));
    }

    static SceneObject List(SeasonLook look, string renewalTerm, out SceneObject rows, out Text renewal)
    {
        // SeasonTrackPieces, imported above, has a Column as well, so the class is named here. The
        // rows start empty and are filled by the controller.
        rows = UiBuilding.Column(Gap.Small).Padded(Gap.Tiny);
        // The time until renewal sits at the lower right, in the room left below the list, across
        // from the purse at the lower left.
        return Box("Objectives",
            Box("List", look.Shade(0.6f), Scrolling(rows).Inset(Gap.Small)).Inset(0, FootHeight + Gap.Small, 0, 0),
            Box("Renewal", look.Shade(0.8f), SeasonLook.Countdown(renewalTerm, out renewal))
                .Place(Anchor.BottomRight, 0, Gap.Tiny, 420, TabsHeight));
    }
}

using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using PlayButton = ZazovaZido.PlayButton;

namespace Blueline.Content;

/// <summary>The club's home: its next match over its packs on the left, its table over all else on the right.</summary>
static class FranchiseHubScreen
{
    const float MatchWidth = 560, CrestSize = 132, RatingSize = 56, TileHeight = 170, SmallTileHeight = 96, BadgeSize = 34;

    static readonly Color Teal = Color.Hex("#12A5A0");

    public static FranchiseHub Add(FrontEnd front)
    {
        var navigation = front.Navigation;
        var match = NextMatch(out var play);
        var standings = Standings();
        var team = Team();
        var arena = Arena();
        var store = StoreTile.Build(front, new(Auto, TileHeight), () =>
            front.Get<FranchiseHub>().OnStoreButtonPressedChooseTab());
        var trophies = SmallTile(Navy, TrophyScreens.PictureOf(UserStats.TrophyType.Champions, 3), "TrophyRoom/Title");
        var lockedNote = Row(Gap.Tiny, Picture("Cards/padlock").Sized(22, 22),
            Label(Term("ArcadeSeason/ClosedToNewcomer"), TextSize.Small, align: Anchor.Left).Wrapping().Growing()).Inactive();
        var objectives = SmallTile(Navy, "Objectives/clipboard", "HUB/Objectives", lockedNote)
            .With(Badge().Keep(out var objectivesBadge));
        var gifts = SmallTile(Navy, "Objectives/gift", "HUB/FreeRewards").With(Badge().Keep(out var giftsBadge));

        var body = Row(Gap.Large,
            Column(Gap.Medium, match.Growing(), PackSlots.Build(front)).Wide(MatchWidth).Entering(-80, 0),
            Column(Gap.Medium,
                standings.Growing(),
                Row(Gap.Medium, team.Growing(), arena.Growing(), store.Growing()).High(TileHeight),
                Row(Gap.Medium, trophies.Growing(), objectives.Growing(), gifts.Growing()).High(SmallTileHeight))
                .Growing().Entering(80, 0)).Sized(1232, 590);
        var page = MenuPage("", MenuNavigation.GoHome, body);

        var hub = new FranchiseHub
        {
            TeamName = [page.Named("Heading")!.AllBelow<Text>()[^1]],
            MenuNavigation = navigation, CloudNotices = front.Get<CloudNotices>(), Overlay = front.Get<CurrencyOverlay>(),
            Store = front.Get<Store>(), ArenaStore = front.Get<StoreArena>(), PackOpening = front.Get<PackOpening>(),
            ObjectiveNotification = objectivesBadge, FreeRewardsNotification = giftsBadge,
            ObjectivesButton = objectives.Get<Button>()!, ObjectivesLockedNote = lockedNote,
            HubButtons = [.. body.AllBelow<HubButton>()],
            CardPackAwardedPopup = front.Get<CardPackAwardedPopup>(),
            CardPackNotAwardedPopup = front.Get<CardPackNotAwardedPopup>(),
            TrophyPopup = front.Get<TrophyAwardedPopup>(), ChampionsCeremony = front.Get<ChampionsCeremony>(),
            BuildCompletedPopup = front.Get<BuildingCompletePopup>(),
            FreeRewardsPopup = front.Get<FreeRewardsPopup>(), DailySpecialPopup = front.Get<DailySpecialPackPopup>(),
            FacebookLogInPopup = front.Get<FacebookLogin>().Owner, DailyBonusPopup = front.Get<DailyBonusReadyPopup>(),
            SpecialOfferPopup = front.Get<SpecialOfferPopup>().Owner,
        };
        arena.Get<ArenaButton>()!.ArenaStore = hub.ArenaStore;
        OnClick(play, hub.OnNextMatchButtonPressed);
        OnClick(standings, () => navigation.NavigateForward(front.Menu(MenuNames.Standings)));
        OnClick(team, () => hub.TeamManagement!.ForceSlideAnimatorOpen());
        OnClick(team, () => navigation.NavigateForward(hub.TeamManagement!.Owner));
        OnClick(arena, hub.OnArenaStoreButtonPressed);
        OnClick(trophies, () => navigation.NavigateForward(front.Menu(MenuNames.TrophyRoom)));
        OnClick(objectives, () => navigation.PopupShow(front.Get<ObjectivesPopup>().Owner));
        OnClick(gifts, () => navigation.PopupShow(hub.FreeRewardsPopup.Owner));
        navigation.CustomBackMenus.Add(front.AddMenu(MenuNames.FranchiseHub, page.StartingAt(play.Get<Button>()!), hub));
        FranchiseSteps.InHub(hub, play, store, arena);
        return hub;
    }

    static void OnClick(SceneObject button, Action clicked) => button.Get<Button>()!.OnClick.Add(button, clicked);
    static SceneObject Tile(Color color, params ReadOnlySpan<IPart> parts) => PushButton("", color).With(parts);
    static SceneObject Caption(string term) => Headline(Term(term)).Across(Anchor.Bottom.Y, Gap.Medium, Auto);

    static SceneObject SmallTile(Color color, string sprite, string term, params ReadOnlySpan<SceneObject> notes) =>
        Tile(Color.Lerp(color, Blue, 0.3f),
            Row(Gap.Tiny, Picture(sprite).Sized(56, 56),
                Column(Gap.None, [Headline(Term(term), TextSize.Body), .. notes]).Growing())
                .Padded(Gap.Small, Gap.Small, Gap.Small, 0));

    static SceneObject Badge()
    {
        var badge = RosterEntry.Callout(BadgeSize, out var mark).Place(Anchor.TopRight, 10, 10, BadgeSize, BadgeSize);
        mark.Value = "!";
        return badge;
    }

    static SceneObject NextMatch(out SceneObject play)
    {
        var teams = Row(Gap.None, Side(out var home).Growing(), Title(Term("HUB/Versus"), 56).Wide(84),
            Side(out var away).Growing());
        var laurels = Picture("Ladders/laurels");
        var wreath = Box("Wreath", laurels, Picture("Crests/Club").Place(0, 0, CrestSize, CrestSize));
        var ended = Column(Gap.Small, wreath.Sized(250, 150), Paragraph("").Take(out Text message));
        play = PushButton("", Gold, size: 48).High(88).Take(out Text name);
        return Panel("Next match", Column(Gap.Small,
                Label("", TextSize.Large, Sky).High(34).Take(out Text number),
                Box("Teams", teams, ended.Inactive()).Growing(),
                play).Padded(Gap.Large, Gap.Large, Gap.Large, Gap.Medium),
            new PlayButton
            {
                NextMatchContainer = teams, EndOfSeasonContainer = ended, Laurels = laurels,
                ButtonName = name, MatchNumber = number, Message = message,
                Home = home, Away = away,
            });
    }

    static SceneObject Side(out PlayButton.Side side)
    {
        var rating = Box("Rating",
            Picture("disc", Night), Picture("disc", Green).Inset(3).Take(out Image dial), Picture("disc", Night).Inset(9),
            Headline("", TextSize.Body).Take(out Text overall)).Place(Anchor.BottomRight, 22, -6, RatingSize, RatingSize);
        dial.FillMethod = FillMethod.Radial;
        var column = Column(Gap.Small,
            Box("Badge", Slot("Crest").Take(out Image crest), rating).Sized(CrestSize, CrestSize),
            Headline("", 26).Wrapping().High(66).Take(out Text name));
        side = new(name, overall, dial, crest);
        return column;
    }

    static SceneObject Standings()
    {
        var cups = Box("Trophies",
            Slot("Previous").Place(-72, -16, 76, 76).Take(out Image previous),
            Slot("Next").Place(72, -16, 76, 76).Take(out Image next),
            Slot("Present").Place(0, 0, 150, 150).Take(out Image present)).Sized(220, 160);
        next.Color = Night.Faded(0.7f);
        var progress = Column(Gap.Tiny,
            Label("", TextSize.Small, Palette.Ice).Take(out Text toNextTier), Bar(Gold, out var bar).High(16)).Wide(200);
        var content = Row(Gap.Medium,
            Column(Gap.Small, cups, progress),
            Column(Gap.Small,
                Title("", 36).Take(out Text tier),
                Label("", TextSize.Body, Palette.Ice).Take(out Text level),
                Row(Gap.Small, Label(Term("Standings/Place"), TextSize.Large), Title("", 64).Take(out Text place)),
                Row(Gap.Small, Figure("Standings/Played", out var played), Figure("Standings/Won", out var won),
                    Figure("Standings/Points", out var points), Figure("Standings/Left", out var left))).Growing())
            .Padded(Gap.Medium, Gap.Medium, Gap.Medium, Gap.Small);
        return Tile(Blue, content, new StandingsButton
        {
            Container = content, ProgressContainer = progress, LevelNumber = level, LeaguePosition = place,
            CurrentTierText = tier,
            ProgressToNextTierText = toNextTier, Played = played, Won = won, Points = points, GamesRemaining = left,
            PreviousTrophy = previous, CurrentTrophy = present, NextTrophy = next, ProgressSlider = bar,
            Trophies = [.. TrophyScreens.Tiers.Select(one => new Sprite($"Sprites/{TrophyScreens.PictureOf(default, one)}"))],
        });
    }

    static SceneObject Figure(string term, out Text value) => Plate(Night.Faded(0.55f), null,
        Column(Gap.None, Headline("").Take(out value), Label(Term(term), TextSize.Small, Palette.Ice)).Padded(Gap.Tiny))
            .Growing();

    static SceneObject Team() => Tile(Teal,
        Row(Gap.Tiny, Slot("Shirt").Sized(84, 84).Take(out Image shirt), Title("", 48).Take(out Text overall))
            .Across(Anchor.Top.Y, -Gap.Small, 84),
        Bar(Gold, out var bar).Place(Anchor.Bottom, 0, 54, 150, 14),
        Caption("HUB/Team"),
        new TeamButton { TeamOverall = overall, Line1Bar = bar, TeamShirt = shirt });

    static SceneObject Arena()
    {
        var present = Box("Present", Slot("Stadium").Take(out Image stadium),
            Plate(Night.Faded(0.8f), null, Row(Gap.Tiny, Label(Term("HUB/Income"), TextSize.Small, Palette.Ice),
                Label("", TextSize.Small, Green).Take(out Text income))).Place(Anchor.Bottom, 0, 0, 150, 26).Keep(out var boost));
        var building = Box("Building", Slot("Item").Take(out Image item),
            Plate(Night.Faded(0.8f), null, Row(Gap.Tiny, Label("", TextSize.Small, Gold).Take(out Text time),
                CurrencyIcon(CurrencyNames.Pucks).Sized(20, 20), Label("", TextSize.Small).Take(out Text rush)))
                .Place(Anchor.Bottom, 0, 0, 170, 26));
        return Tile(Orange, Box("Picture", present, building.Inactive()).Inset(Gap.Small, 52, Gap.Small, Gap.Small),
            Caption("HUB/Arena"),
            new ArenaButton
            {
                CurrentContainer = present, CurrentStadium = stadium, IncomeContainer = boost, IncomeBoost = income,
                BuildingContainer = building, BuildItem = item, BuildTime = time, RushAmount = rush,
            });
    }
}

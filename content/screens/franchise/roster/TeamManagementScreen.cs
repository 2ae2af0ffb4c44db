/*
 * Puts together the roster: a rink with the four places of the line, a panel with three tabs, and
 * a bar of ratings, balances and buttons. Add builds the parts, then the page, then the
 * TeamManagement that is given them all, and connects the events last because they call that
 * object. Spots, places, toggles and kPlayer3ManLineup share one index, which ties a position to
 * its place on the ice. Slide makes the state graph that swaps the invitation for the panel.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.RosterPieces;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The line stands in its half of a rink, and a panel with three tabs slides in over the other half.</summary>
static class TeamManagementScreen
{
    const float Width = 1232, RinkHeight = 516, BarHeight = 72, PanelWidth = 668, SlideSeconds = 0.28f, PlaceNameSize = 15;

    /// <summary>So far from its edges the picture of the rink is solid, also in the corners.</summary>
    const float RoundOfBoards = 36;

    /// <summary>From the left end of the rink: centre, left wing, right wing, goalie.</summary>
    static readonly Vector2[] Spots = [new(462, 0), new(296, 128), new(296, -112), new(126, 0)];

    public static TeamManagement Add(FrontEnd front)
    {
        // One place for each spot, in the same order: centre, left wing, right wing, goalie.
        // OnTheIce reads kPlayer3ManLineup with the same index, so changing the order of one means
        // changing the other.
        SceneObject[] places = [.. Spots.Select(_ => Place())];
        LinePlaceToggle[] toggles = [.. places.Select(place => place.Get<LinePlaceToggle>()!)];
        var warning = Warning();
        var invitation = Invitation(out var browse);
        var stats = new StatsPage(front);
        var training = AttributesPage.Build(out var attributes);
        // Two notices, because an object has one parent and both the first and the third page need
        // one. The roster gets them as a pair.
        SceneObject[] nobody = [Nobody(), Nobody()];
        var collection = Collection(out var grid, out var filters, out var sellArea);
        (Wording, SceneObject Page)[] pages =
        [
            (Term("Roster/Stats"), Box("Stats", nobody[0], stats.Content)),
            (Term("Roster/Collection"), collection),
            (Term("Roster/Training"), Box("Training", nobody[1], training)),
        ];
        var tabBar = TabBar(pages).High(54);
        // In the order of the pages: 0 is the statistics, 1 the collection, 2 the training. The
        // roster is given its three toggles by these indices, so a page put in between shifts
        // them.
        var tabs = tabBar.AllBelow<Toggle>();
        tabs[1].IsOn = true;
        // Open, it covers the rink from 1232 - 668 = 564. The centre's card reaches to 462 + 112 ×
        // 1.3 / 2 = 534.8, so the line stays in view beside it. A wider panel or larger cards use
        // up those 29.
        var panel = Panel("Extension",
                Column(Gap.Small, tabBar, Box("Pages", [.. pages.Select(tab => tab.Page)]).Growing())
                    .Padded(Gap.Small + Gap.Tiny))
            .Place(Anchor.Right, 0, 0, PanelWidth, RinkHeight).Inactive();

        // Later children lie over earlier ones: the warning, the invitation and the panel come
        // after the places, and the panel is last because it has to cover what is behind it.
        var rink = Picture("Roster/rink").Across(Anchor.Top.Y, 0, RinkHeight)
            .With([new Cover { Inset = RoundOfBoards }, .. places.Select(OnTheIce), warning, invitation, panel]);
        var strategies = PushButton(Term("Roster/Strategies"), Violet, size: 24).Sized(160, 60);
        var turn = TurnSwitch();
        var play = PushButton(Term("Roster/Play"), Gold, size: 44).Sized(236, BarHeight);
        var bar = Row(Gap.Small + Gap.Tiny, Rating(out var overall, out var boost), strategies, turn, Spacer(),
            Balance("Contracts"), Balance("Medical"), Balance("Training"), play).Across(Anchor.Bottom.Y, 0, BarHeight);
        // The heading is left empty because the roster writes the team's name there: it is given
        // the last text below "Heading", so the page must keep an object of that name with a text
        // in it.
        var page = MenuPage("", front.Navigation.NavigateBack, Box("Roster", rink, bar.Entering(0, -60)).Sized(Width, 598),
            KeyHint(Term("Roster/PickUp"), "X", "pad_west"));

        // The popups and the tournament runner are looked up at this moment, so StrategyScreen and
        // IneligibleScreen, for two, have to be added before this screen. The hand finds the
        // likely target of a card by the index of its position in kPlayer3ManLineup, so that
        // position has to occur there.
        var roster = new TeamManagement
        {
            MenuNavigation = front.Navigation, TeamName = page.Named("Heading")!.AllBelow<Text>()[^1],
            LinePlayerTemplate = Skater, LineGoalieTemplate = Goalie, ContainerTemplate = Container,
            CollectionParent = grid, FilterGroup = filters, TradePlayerArea = sellArea, AutoScroller = Scroller(grid),
            DragItem = AddHand(front, page,
                card => toggles[Array.IndexOf(PlayerConstants.kPlayer3ManLineup, card.Position)]),
            LineContainers = places, LinePlayerToggles = toggles, LineOverall = overall, LineBoost = boost,
            LineWarnings = [warning.Get<Image>()!], SlideAnimator = Slide(panel, invitation),
            StatsTabToggle = tabs[0], CollectionTabToggle = tabs[1], TrainingTabToggle = tabs[2],
            StatsPlayer = stats.SkaterView, StatsGoalie = stats.GoalieView, Attributes = attributes,
            NoPlayerSelectedObjects = nobody,
            ContractsContainer = stats.Contracts.Box, ContractsButton = stats.Contracts.Button,
            ContractsButtonLabel = stats.Contracts.Price, ContractsText = stats.Contracts.Words,
            HealContainer = stats.Healing.Box, HealButton = stats.Healing.Button, HealCost = stats.Healing.Price,
            RenameButton = stats.Rename, ContinueButton = play.Get<Button>()!,
            TournamentController = front.Get<TournamentRunner>(),
            IneligiblePopup = front.Get<IneligiblePlayersPopup>(), StrategySelectionPopup = front.Get<StrategyPopup>(),
            RenamePopup = front.Get<RenamePlayerPopup>(), NotEnoughCurrencyPopup = front.Get<CannotAffordPurchasePopup>(),
        };
        browse.OnClick.Add(roster, roster.OnCollectionButtonPressed);
        strategies.Get<Button>()!.OnClick.Add(roster, roster.OnStrategyButtonPressed);
        // The switch is on when the cards are turned, so its value is reversed: off means
        // showPlayer is true.
        turn.Get<Toggle>()!.OnChanged.Add(roster, toggle => roster.RotateCardsButtonClick(showPlayer: !toggle.IsOn));
        // The overlay is looked up when the event comes, so it may be added after this screen.
        // Only showing is passed on, not hiding.
        roster.OnTeamManagementEnable.Add(roster, shown =>
        {
            if (shown) front.Get<CurrencyOverlay>().OnTeamManagementEnable(true);
        });

        // The animator starts afresh when it is shown, which must be before the roster tells it anything.
        var menu = front.AddMenu(MenuNames.TeamManagement, page.StartingAt(roster.ContinueButton), roster.SlideAnimator, roster);
        SoundChanges(front, menu, "squad_in");
        FranchiseSteps.InRoster(roster, strategies, browse);
        return roster;
    }

    static SceneObject Place()
    {
        var container = new DragDropPlayerContainer();
        var place = Box("Place", new PointerArea(), container).Sized(CardSize);
        var toggle = new LinePlaceToggle
        {
            Container = container, OnMark = Halo(Gold, 4), SelectedMark = Halo(Blue, 7), Springy = place.Rect,
        };
        // The order is that of drawing: the dark bed, the blue halo, then the gold one. Blue
        // reaches out by 7 and gold by 4, so when both are lit a blue edge of 3 remains. The card
        // comes later and lies over them.
        return place.With(toggle, Plate(Navy.Faded(0.35f)).Inset(0, -7, 0, 7), toggle.SelectedMark, toggle.OnMark);
    }

    /// <summary>
    /// Puts a place on the rink with its name and its notices. These belong to the spot and not to
    /// the place, so the scale that enlarges the card leaves their writing alone.
    /// </summary>
    static SceneObject OnTheIce(SceneObject place, int index)
    {
        var position = Term($"Roster/{PlayerConstants.kPlayer3ManLineup[index]}");
        var name = Tag(position, Navy, PlaceNameSize).Place(Anchor.Bottom, 0, -28, Auto, Auto);
        var outOfPlace = OutOfPlace(position).Place(Anchor.Bottom, 0, -42, Auto, Auto).Inactive();
        var enlarged = Box("Enlarged", place);
        enlarged.Rect.Scale = new(Enlarged);
        // The scale is on the wrapper, so the spot has to be given the enlarged size itself: 112 ×
        // 1.3 = 145.6 wide.
        var size = CardSize * Enlarged;

        // Over the card, which is put into its place later.
        var locked = Plate(Night.Faded(0.6f)).Inset(-2).Inactive();
        // The toggle was made in Place, before these three existed, so it is completed here.
        var toggle = place.Get<LinePlaceToggle>()!;
        toggle.LockedMark = locked;
        toggle.NamePlate = name;
        toggle.OutOfPlaceNotice = outOfPlace;
        // A spot names the middle of a card, but the object is placed by its left edge, hence half
        // the width is taken off: the goalie's 126 becomes 126 - 72.8 = 53.2. The height counts
        // from the middle of the rink.
        return Box("Spot", enlarged, locked, name, outOfPlace)
            .Place(Anchor.Left, Spots[index].X - size.X / 2, Spots[index].Y, size.X, size.Y)
            .Popping(0.6f, delay: 0.06f * index);
    }

    /// <summary>Still names the place, or nobody would know whom to look for.</summary>
    static SceneObject OutOfPlace(Wording position) => Plate(Night, null,
        Plate(Red, Color.Lerp(Red, Night, 0.2f)).Inset(2),
        Column(0, Headline(position, PlaceNameSize), Headline(Term("Roster/OutOfPlace"), 12)).Inset(Gap.Small, Gap.Tiny));

    static SceneObject Warning() => Plate(Red, Color.Lerp(Red, Night, 0.3f), Rim(White),
            Headline(Term("Roster/Warning"), 19).Wrapping().Inset(Gap.Small))
        .Place(Anchor.TopLeft, 44, -44, 158, 72).Rotated(4).Pulsing();

    /// <summary>
    /// It reaches from 1232 - 124 - 380 = 728 to 1108, all within the stretch that the open panel
    /// takes, so the two are never meant to be seen together; Slide shows one and hides the other.
    /// </summary>
    static SceneObject Invitation(out Button browse) => Panel("Invitation",
            Column(Gap.Medium, Title(Term("Roster/YourLine"), TextSize.Heading),
                Label(Term("Roster/Invitation")).Wrapping(),
                PushButton(Term("Roster/Collection"), Blue).Wide(240).Take(out browse)).Padded(Gap.Large))
        .Place(Anchor.Right, -124, 0, 380, Auto);

    static SceneObject Nobody() => Column(Gap.Medium,
        Coach.Face(), Label(Term("Roster/NobodySelected"), 26, Palette.Ice).Wrapping()).Padded(120, 0);

    static SceneObject Collection(out SceneObject grid, out ToggleGroup filters, out SellPlayerArea sellArea)
    {
        filters = new() { AllowSwitchOff = true };
        // One option for each name in PlayerFilter, in the order of the values. Casting a filter
        // to an index, as is done below, holds only while those values run from 0 without gaps.
        var options = Row(Gap.Tiny,
            [.. Enum.GetNames<TeamManagement.PlayerFilter>().Select(filter => Option(Term($"Roster/{filter}"), out _))]);
        var line = MenuLine("Filters", filters, options.Padded(Gap.Tiny)).High(44);
        // The first filter is marked from the start, but without notice to listeners, since this
        // is only the initial state.
        filters.Toggles[0].Set(true, notify: false);

        // The club has no defenders.
        filters.Toggles[(int)TeamManagement.PlayerFilter.Defence].Owner.SetActive(false);
        var cards = CardList(out grid);
        var hint = Label(Term("Roster/NoCards"), TextSize.Body, Steel).Wrapping().Inset(60);
        // The hint lies behind the cards and is shown by ShownWhileEmpty, which gets the grid to
        // watch and the hint to switch.
        var list = Box("List", hint, cards, new ShownWhileEmpty { List = grid, Notice = hint });
        // Changes the gap across alone; the one between the rows stays the 12 that CardList gave
        // it.
        grid.Get<GridLayout>()!.Gap.X = Gap.Small;
        return Column(Gap.Tiny, line, Row(Gap.Tiny, list.Growing(), SellSlot(out sellArea)).Growing());
    }

    /// <summary>
    /// The grid must already lie in its scrolling frame, as CardList leaves it: the scroller goes
    /// on that parent and takes its rectangle as the mask.
    /// </summary>
    static ScrollRectEnsureVisible Scroller(SceneObject grid) =>
        grid.Parent!.Add(new ScrollRectEnsureVisible { MaskTransform = grid.Parent.Rect });

    static SceneObject Rating(out Text overall, out Text boost) => Plate(Navy, Night, Rim(Blue.Faded(0.6f)),
        Row(Gap.Medium, Figure("Roster/Line", Title("", 38).Take(out overall)),
            Figure("Roster/Boost", Headline("", 30, Green).Take(out boost)))
            .Padded(Gap.Medium, 0)).Sized(190, BarHeight - Gap.Tiny);

    static SceneObject Figure(string term, SceneObject value) =>
        Column(Gap.None, Label(Term(term), 15, Palette.Ice), value.High(40)).Growing();

    /// <summary>
    /// A toggle that looks like a button. The white rim is its only sign of being selected, and the
    /// words stay the same whether it is on or off.
    /// </summary>
    static SceneObject TurnSwitch()
    {
        var mark = Rim(White).Inset(-5).Inactive();
        var box = Box("Turn", ButtonFace(Blue), mark, Headline(Term("Roster/Turn"), 24).Inset(Gap.Small, 7, Gap.Small, 0))
            .Sized(160, 60);
        return box.With(new Toggle { SelectedMark = mark, Springy = box.Rect });
    }

    static SceneObject Balance(string currency) =>
        Purse(currency, out var amount).With(new CurrencyBalance { CurrencyName = currency, Amount = amount });

    /// <summary>
    /// Two ways lead from the first state to the open one, the Open trigger and the IsOpen flag,
    /// and none leads back.
    /// </summary>
    static Animator Slide(SceneObject panel, SceneObject invitation)
    {
        var graph = new StateGraph(MachineRole.Interface).Bools(TeamManagement.IsOpen).Triggers(TeamManagement.Open);
        graph.Base.State(TeamManagement.StaticState).Animates(panel.Shows(false), invitation.Shows(true))
            .To(TeamManagement.SlideOpenState, TeamManagement.Open)
            .To(TeamManagement.SlideOpenState, TeamManagement.IsOpen);
        // The panel starts moved to the right by its own width of 668 and slides to its place in
        // 0.28 seconds, slowing towards the end. The invitation is gone from the start of the
        // slide.
        graph.Base.State(TeamManagement.SlideOpenState).Animates(panel.Shows(true), invitation.Shows(false),
            panel.Moves(new(PanelWidth, 0)).To(Vector2.Zero, SlideSeconds, Ease.Out));
        // Unscaled time keeps the slide running when the game's time is slowed or stopped.
        return new() { Graph = graph, UpdateMode = AnimatorUpdateMode.Unscaled };
    }
}

/*
 * Assembles the team selection menu around one ArcadeTeamSelect component. Add makes the camera,
 * the player generator, three spots and the grid of cards, hands them to that component, wires the
 * buttons to its methods and only then lays out the page. The camera is shared by the generator
 * and the stage's view. Each LineUpSpot joins a flat box on the canvas to a container in the
 * camera's space, and both are placed by the same index.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The dressing room: three skaters on their mats, beside the cards of all who could take their places.</summary>
static class TeamSelectScreen
{
    /// <summary>
    /// Three spots of 236 take 708 of the stage's 732.
    /// </summary>
    const float RosterWidth = 484, CardWidth = 98, Height = 592;
    const float StageWidth = 732, StageHeight = 440, SpotWidth = 236, PlateHeight = 62;

    /// <summary>The stage's camera sees the spots, so many metres apart, in the middles of their boxes.</summary>
    const float SpotsApart = 1.74f;

    /// <summary>
    /// The navigation's TeamSelectPitch must be set before this runs, as the backdrop is added to
    /// it.
    /// </summary>
    public static void Add(FrontEnd front)
    {
        var camera = new Camera { FieldOfView = 18.4f };
        var generator = MenuCharacters.Generator(camera);
        LineUpSpot[] spots = [.. Enumerable.Range(0, 3).Select(Spot)];
        var cards = Grid(RosterEntry.Size(CardWidth), 12).Padded(Gap.Small, Gap.Medium);
        // The component gets this whole row as its ContinueButton, so whatever it does to that
        // touches both buttons. The notice shares the row's box further down.
        var ways = Row(Gap.Medium,
            PushButton(Term("ArcadeTeamSelect/Exhibition"), Blue, size: 24).Sized(200, 58).Take(out Button exhibition),
            PushButton(Term("ArcadeTeamSelect/Continue"), Gold, size: 36).Sized(320, 72).Take(out Button ladder)).Popping();
        var notice = Tag(Term("ArcadeTeamSelect/Incomplete"), Navy, 26).Sized(420, 52).Popping();
        var heading = Row(Gap.Medium,
            Tag("", Blue, TextSize.Large).Sized(230, 50).Take(out Text overall),
            Plate(Night.Faded(0.7f), null, Label("", 20, Palette.Ice).Wrapping().Inset(Gap.Medium, Gap.Tiny).Take(out Text rules))
                .High(50).Growing());
        var screen = new ArcadeTeamSelect
        {
            MenuNavigation = front.Navigation, MenuPlayerGenerator = generator,
            GameModeController = front.Get<GameModeController>(),
            ArcadePlayerUpgrade = front.Menu(MenuNames.PlayerUpgrade), LineupContainers = spots,
            PlayersContainer = cards, ArcadeRosterCharacterPrefab = new(() => RosterEntry.Pressable(CardWidth)),
            OverallRatingText = overall, GameModeRestrictions = rules, ContinueButton = ways, IncompleteNotice = notice,
            PickSound = Sound("squad_in"), DropSound = Sound("squad_out"),
        };
        // Mind the names: the Exhibition button calls OnContinueButtonPressed, while the golden
        // one labelled Continue calls OnNewContinueButtonPressed.
        exhibition.OnClick.Add(screen, screen.OnContinueButtonPressed);
        ladder.OnClick.Add(screen, screen.OnNewContinueButtonPressed);
        // The loop variable is new in each round, so every handler keeps its own spot.
        foreach (var spot in spots) spot.Taken.Get<Button>()!.OnClick.Add(screen, () => screen.UnselectPlayer(spot));

        var room = Column(Gap.Small,
            heading.Entering(0, 60), Stage(camera, spots).Growing(), Box("Ways on", ways, notice).High(72));
        var body = Row(Gap.Medium, room.Sized(StageWidth, Height), Roster(cards).Sized(RosterWidth, Height).Entering(200, 0));
        var page = MenuPage(Term("ArcadeTeamSelect/Title"), screen.OnBackButtonPressed, body).StartingAt(ladder);
        var menu = front.AddMenu(
            MenuNames.TeamSelect, page, generator.Owner, screen.PickSound, screen.DropSound, screen);
        front.Navigation.CustomBackMenus.Add(menu);
        front.Navigation.TeamSelectMenus.Add(menu);
        front.Navigation.TeamSelectPitch!.Add(Backdrop("Characters/dressing_room"));
        // Put off through Later, because the reward screen need not have been added yet at this
        // point.
        front.Later(() => screen.ArcadeRewardSelect = front.Get<ArcadeRewardSelect>());
    }

    static AudioSource Sound(string name) => new() { Clip = Sounds.One(name), Group = AudioGroup.Interface };

    static SceneObject Roster(SceneObject cards)
    {
        var band = Plate(Color.Lerp(Blue, Sky, 0.2f), Color.Lerp(Blue, Navy, 0.45f),
            Headline(Term("ArcadeTeamSelect/Roster")).Slanted(Lean)).High(48);
        return Panel("Roster", Column(Gap.Tiny, band, Scrolling(cards).Padded(Gap.Tiny).Growing()).Padded(PanelRim));
    }

    /// <summary>The mats lie under the characters, and the spots' plates and buttons over them.</summary>
    static SceneObject Stage(Camera camera, LineUpSpot[] spots)
    {
        // The view holds the camera and the three containers, and is wider than the stage by a
        // large gap on either side.
        var view = MenuCharacters.View(camera,
            [New("Camera", camera).At(0, 2.1f, -10).Turned(4.1f, 0, 0), .. spots.Select(spot => spot.Container)])
            .Place(Anchor.Bottom, 0, PlateHeight - 10, StageWidth + 2 * Gap.Large, StageHeight);
        // Taking 1 from the index centres the row: the offsets are -236, 0 and 236, as for the
        // spots' boxes.
        var mats = spots.Select((_, index) =>
            Picture("Characters/mat").Place(Anchor.Bottom, (index - 1) * SpotWidth, PlateHeight - 18, SpotWidth, 84));
        return Box("Stage",
            [.. mats, view, .. spots.Select(spot => spot.Owner)]);
    }

    /// <summary>
    /// Makes both states of a spot in one box, the vacancy and the taken plate, and leaves the
    /// choice between them to whoever holds the LineUpSpot. It returns that component; the box is
    /// reached through its Owner.
    /// </summary>
    static LineUpSpot Spot(int index)
    {
        const float SpotHeight = 440;
        var mark = Rim(White).Inset(-4).Inactive();
        // The disc with the cross is only a picture. The button is the whole Taken box, so
        // pressing the character also empties the spot.
        var plate = Plate(Color.Lerp(Navy, Blue, 0.35f), Night, mark,
            Column(Gap.None,
                Headline("", 24).High(30).Take(out Text name),
                Label("", TextSize.Small, Gold).High(20).Take(out Text standing)).Inset(Gap.Small, Gap.Tiny),
            Picture("disc", Red).With(Picture("Menu/cross").Inset(7)).Place(Anchor.TopRight, 8, 16, 32, 32))
            .Across(Anchor.Bottom.Y, 0, PlateHeight);
        var taken = Box("Taken", new PointerArea(), new Button { SelectedMark = mark, Springy = plate.Rect, Costs = true }, plate)
            .FadingIn();
        var empty = Box("Empty",
            Picture("Characters/vacancy").Place(0, 10, 190, 190).Pulsing(0.03f),
            Plate(Night.Faded(0.75f), null, Label(Term("ArcadeTeamSelect/EmptySpot"), color: Steel))
                .Across(Anchor.Bottom.Y, 0, PlateHeight)).FadingIn();
        // The container is no child of this box: Stage puts it into the camera's view. Its offsets
        // are in metres, -1.74, 0 and 1.74, to match the box's offsets on the canvas.
        return Box("Spot", empty, taken).Place(Anchor.Bottom, (index - 1) * SpotWidth, 0, SpotWidth - Gap.Medium, SpotHeight)
            .Add(new LineUpSpot
            {
                Container = New($"Spot {index + 1}").At((index - 1) * SpotsApart, 0, 0),
                Placeholder = empty, Taken = taken, NameText = name, StandingText = standing,
            });
    }
}

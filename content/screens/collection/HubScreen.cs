using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The arcade's home: the squad stands at centre ice, between its club on the left and the way to a match.</summary>
public static class HubScreen
{
    /// <summary>
    /// The stadium's picture covers the widest screen, and one of 9:16, as it is: the shadows on its ice are the skaters'.
    /// </summary>
    public static readonly Vector2 PictureSize = new(1720, 2280);

    const float SideWidth = 300, CardWidth = 84, BadgeSize = 38;

    /// <summary>The box in which the skaters are seen, and how many units of it a metre at the camera's aim takes.</summary>
    static readonly Vector2 ViewSize = new(900, 610);
    const float UnitsPerMetre = 186;
    static readonly Vector3 Eye = new(0, 1.35f, -6.4f), Aim = new(0, 1.2f, 0);

    /// <summary>The centre, who is the first of the squad, stands in front. art/hub paints their shadows.</summary>
    static readonly Vector3[] Spots = [new(0, 0, -0.25f), new(-1.32f, 0, 0.75f), new(1.32f, 0, 0.75f)];

    public static ArcadeHUB Add(FrontEnd front, SceneObject readyPopup)
    {
        var navigation = front.Navigation;
        var camera = CameraFor(ViewSize.Y);
        var generator = MenuCharacters.Generator(camera);
        SceneObject[] spots = [.. Spots.Select(spot => New("Spot").At(spot))];
        var lineUp = MenuCharacters.View(camera, [camera.Owner, .. spots]).Sized(ViewSize);

        var club = ClubPlate(out var shirt, out var name, out var abbreviation, out var overall);
        club.Get<Button>()!.OnClick.Add(club, () => navigation.NavigateForward(front.Menu(MenuNames.ClubEditor)));
        var roster = RosterButton(() => navigation.NavigateForward(front.Menu(MenuNames.Roster)), out var callout);
        var play = PushButton(Term("ArcadeHub/Play"), Gold, size: 64).Sized(SideWidth, 112).Take(out Button playButton);
        var body = Box("Body",
            club.Place(Anchor.TopLeft, 0, -Gap.Small, SideWidth, Auto).Entering(-80, 0),
            SeasonButtonTile.Build(front, SideWidth).Place(Anchor.Left, 0, 13, SideWidth, SeasonButtonTile.Height)
                .Entering(-80, 0, delay: 0.03f),
            roster.Place(Anchor.BottomLeft, 0, Gap.Small, SideWidth, Auto).Entering(-80, 0, delay: 0.06f),
            LeagueButton(() => navigation.NavigateForward(front.Menu(MenuNames.FranchiseHub)))
                .Place(Anchor.TopRight, 0, -160, 230, 124).Entering(80, 0, delay: 0.03f),
            Column(Gap.Small, ModePlate(out var mode), play)
                .Place(Anchor.BottomRight, 0, Gap.Small, SideWidth, Auto).Entering(80, 0, delay: 0.06f));
        var page = MenuPage("", back: null, body, KeyHint(Term("ArcadeHub/Quit"), Term("Hints/EscapeKey"), "pad_east"))
            .With(Picture("logo").Place(Anchor.TopLeft, Gap.Large, -2, 214, 74));

        var hub = new ArcadeHUB
        {
            MenuNavigation = navigation, GameModeController = front.Get<GameModeController>(), MenuPlayerGenerator = generator,
            CloudNotices = front.Get<CloudNotices>(), Overlay = front.Get<CurrencyOverlay>(),
            ArcadeModeSelect = front.Menu(MenuNames.ModeSelect), ArcadeRewardSelect = front.Menu(MenuNames.RewardSelect),
            ArcadePlayerReadyPopup = readyPopup,
            ArcadeSeasonStartPopup = front.Get<ArcadeSeasonStartPopup>().Owner,
            ArcadeSeasonCompletePopup = front.Get<ArcadeSeasonCompletePopup>(),
            ArcadeSeasonPassPurchasePopup = front.Get<ArcadeSeasonPassPurchasePopup>(),
            SpecialOfferPopup = front.Get<SpecialOfferPopup>().Owner, NotificationPopup = front.Get<NotificationRequestPopup>(),
            ChampionsCeremony = front.Get<ChampionsCeremony>(), IdentityLogInPopup = front.Get<CloudIdentityLoginPopup>(),
            CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>().Owner,
            TeamName = name, TeamShortName = abbreviation, TeamKitImage = shirt, Overall = overall, ModeText = mode,
            CalloutText = callout, CharacterCards = [.. roster.AllBelow<ArcadeCharacterCard>()], LineupContainers = spots,
        };
        hub.Overlay.ProfileButton = club;
        playButton.OnClick.Add(hub, hub.PlayButtonPressed);
        body.Add(StoreButton(front, hub).Entering(80, 0));
        front.AddMenu(MenuNames.Hub,
            Vista(new() { Sprite = new("Sprites/Hub/rink") }, PictureSize), lineUp, generator.Owner, page.StartingAt(playButton), hub);
        return hub;
    }

    /// <summary>Sees the line-up in a box of this height. The picture of the stadium is taken with the same one.</summary>
    public static Camera CameraFor(float height)
    {
        float halfAngle = MathF.Atan(height / 2 / UnitsPerMetre / Vector3.Distance(Eye, Aim));
        var camera = new Camera { FieldOfView = 2 * float.RadiansToDegrees(halfAngle) };
        New("Camera", camera).At(Eye).LookAt(Aim);
        return camera;
    }

    static SceneObject ClubPlate(out Image shirt, out Text name, out Text abbreviation, out Text overall) => Tile(
        Color.Lerp(Navy, Blue, 0.2f),
        Column(Gap.None,
            Row(Gap.Small,
                Slot("Shirt").Sized(84, 84).Take(out shirt),
                Column(Gap.None,
                    Label("", TextSize.Body, Sky, Anchor.Left).Take(out abbreviation),
                    Headline("", 26, align: Anchor.Left).Wrapping().High(60).Take(out name)).Growing())
                .Padded(Gap.Small, Gap.Tiny),
            Plate(Night.Faded(0.7f), null,
                Row(Gap.Small, Picture("Cards/star").Sized(32, 32), Title("", 30).Take(out overall)).Padded(Gap.Tiny)))
            .Padded(Gap.Small, Gap.Medium, Gap.Small, Gap.Tiny));

    static SceneObject RosterButton(Action clicked, out Text callout)
    {
        const int Shown = 3;
        const float FanDegrees = 5;
        var cards = Enumerable.Range(0, Shown).Select(place => CharacterCard.Build(CardWidth).Rotated((1 - place) * FanDegrees));
        var tile = Tile(Blue, Column(Gap.Small, Row(Gap.Small, [.. cards]), Headline(Term("ArcadeRoster/Title")))
            .Padded(Gap.Small, Gap.Medium, Gap.Small, Gap.Medium));
        tile.Get<Button>()!.OnClick.Add(tile, clicked);
        return tile.With(RosterEntry.Callout(BadgeSize, out callout).Place(Anchor.TopRight, 12, 12, BadgeSize, BadgeSize));
    }

    /// <summary>It gives a glimpse of the featured offers.</summary>
    static SceneObject StoreButton(FrontEnd front, ArcadeHUB hub)
    {
        const float OfferWidth = 58;
        var size = new Vector2(230, 136);
        hub.RefreshShardsItem = CurrencyIcon(CurrencyNames.Shards).Sized(OfferWidth, OfferWidth);
        var goods = Row(Gap.Small,
            Picture("Cards/HeapPucks").Sized(OfferWidth, OfferWidth),
            CharacterCard.Build(OfferWidth).Take(out hub.RefreshCharacterItemOne),
            Box("Second offer", CharacterCard.Build(OfferWidth).Take(out hub.RefreshCharacterItemTwo)),
            hub.RefreshShardsItem);
        return StoreTile.Build(front, size, hub.StoreButtonPressed, goods).Place(Anchor.TopRight, 0, -Gap.Small, size.X, size.Y);
    }

    static SceneObject LeagueButton(Action clicked)
    {
        var tile = Tile(Blue,
            Picture("Trophies/Champions3").Place(Anchor.Top, 0, 2, 84, 84),
            Headline(Term("ArcadeHub/League")).Across(Anchor.Bottom.Y, 12, Auto));
        tile.Get<Button>()!.OnClick.Add(tile, clicked);
        return tile;
    }

    static SceneObject ModePlate(out Text mode) =>
        Plate(Night.Faded(0.85f), null, Label("", TextSize.Body, Palette.Ice).Inset(Gap.Medium, Gap.Small).Take(out mode));

    /// <summary>A button with pictures on it.</summary>
    static SceneObject Tile(Color color, params ReadOnlySpan<IPart> parts) => PushButton("", color).With(parts);
}

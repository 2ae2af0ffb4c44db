/*
 * Builds three popups that give something for an advert and registers them with the front end.
 * Each is laid out first, with the button and whatever else the controller needs caught through
 * out parameters; then the controller is made, its handler goes on the button, and AddPopup takes
 * both. The two packs share AddPackOffer for the last steps. The arcade's popup has its own path,
 * since it closes through its DailyRewardsController and keeps two empty places for rewards.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What is offered once a day for an advert: the arcade's two rewards, and the club's two packs.</summary>
static class DailyRewardScreens
{
    /// <summary>
    /// Serves as both the placement's name and the reward's id in AddSpecialPack, so a change here
    /// alters the two together.
    /// </summary>
    public const string SpecialPackPlacement = "ClubSpecialPack";

    const float Width = 680, CardWidth = 170, PrizeSize = 124, Tilt = 6, PackHeight = 250, HaloSize = 400, IconSize = 56;
    const float ButtonWidth = 420, ButtonTextSize = 32;

    public static ArcadeDailyRewardsPopup AddArcade(FrontEnd front, DailyRewardsController controller)
    {
        // Card adds to this list while it builds. Arguments are evaluated from left to right, so
        // the orange card's place is number 0 and the sky one's is number 1.
        List<SceneObject> places = [];
        var cards = Row(Gap.Medium, Card(Orange, Tilt, delay: 0.15f, places),
            Picture("Objectives/gift").Sized(PrizeSize, PrizeSize).Pulsing(0.06f), Card(Sky, -Tilt, delay: 0.3f, places));
        var popup = Popup(Term("DailyRewards/Title"), Width, controller.ClosePopup,
            Stage(cards), Paragraph(Term("DailyRewards/Message")), Watch("DailyRewards/Watch", out var watch));
        var screen = new ArcadeDailyRewardsPopup
        {
            DailyRewardsController = controller, RewardContainers = places, WatchAdButton = watch,
            RewardPrefabs = RewardWidget.Templates(PrizeSize),
        };
        watch.OnClick.Add(screen, screen.OnWatchAdPressed);
        front.AddPopup("DailyRewards", popup, screen);
        return screen;
    }

    public static void AddSpecialPack(FrontEnd front)
    {
        var contents = Column(Gap.Small,
            Label(Term("DailyRewards/AtLeast"), TextSize.Large, Gold),
            Amount(CurrencyNames.Cash, out var cash),
            Amount(CurrencyNames.Pucks, out var pucks),
            Label(Term("DailyRewards/AndCards"), TextSize.Large));
        var body = Row(Gap.Huge, Stage(Tilted(Slot("Pack").Take(out Image picture))).Wide(PackHeight), contents);
        AddPackOffer(front, "DailySpecialPack", body, new DailySpecialPackPopup
        {
            MenuNavigation = front.Navigation, PackOpening = front.Get<PackOpening>(),
            PlacementName = SpecialPackPlacement, RewardId = SpecialPackPlacement, RewardPackType = Pack.PackType.Daily,
            CashAmount = cash, PucksAmount = pucks, PackImage = picture,
        });
    }

    public static void AddStorePack(FrontEnd front) =>
        AddPackOffer(front, "DailyBonusReady", Stage(Tilted(Picture("Packs/Club"))),
            new DailyBonusReadyPopup { MenuNavigation = front.Navigation, PackOpening = front.Get<PackOpening>() });

    /// <param name="name">Of the popup, and of its terms.</param>
    static void AddPackOffer(FrontEnd front, string name, SceneObject body, AdvertPackPopup screen)
    {
        // The name picks the words too: DailySpecialPack takes its title from
        // DailySpecialPack/Title and its message from DailySpecialPack/Message, so a popup and its
        // terms must be renamed together.
        var popup = Popup(Term($"{name}/Title"), Width, front.Navigation.ClosePopup,
            body, Paragraph(Term($"{name}/Message")), Watch("DailyRewards/OpenPack", out var open));
        open.OnClick.Add(screen, screen.OnButtonOpenPack);
        front.AddPopup(name, popup, screen);
    }

    static SceneObject Watch(string term, out Button button) =>
        AdvertButton.Build(term, ButtonTextSize, out button).Wide(ButtonWidth);

    static SceneObject Stage(SceneObject goods)
    {
        var fanfare = new AudioSource
        {
            Clip = Sounds.One("character_ready"), Group = AudioGroup.Interface, PlayWhenShown = true,
        };
        return Box("Stage", fanfare, RewardSelectScreen.Halo(Gold, HaloSize), goods).High(PackHeight);
    }

    static SceneObject Card(Color color, float tilt, float delay, List<SceneObject> places)
    {
        // Left empty, and as large as the reward templates that AddArcade makes with the same
        // PrizeSize.
        var place = Box("Reward").Sized(PrizeSize, PrizeSize);
        places.Add(place);
        var face = CharacterCard.Face(CardWidth, out var rays);
        rays.Color = color;
        return Box("Card", face, place).Sized(CardWidth, CardWidth * CharacterCard.Tallness).Rotated(tilt).Popping(0.2f, delay);
    }

    /// <summary>
    /// A square with sides of PackHeight, which is also the height of the stage it stands on.
    /// </summary>
    static SceneObject Tilted(SceneObject picture) =>
        Box("Pack", picture.Pulsing(0.025f, 2)).Sized(PackHeight, PackHeight).Rotated(Tilt).Popping(0.2f, delay: 0.15f);

    /// <summary>
    /// The text starts empty and goes out to the popup. Its width is set to 2 * 56 = 112 rather
    /// than left to follow the number.
    /// </summary>
    static SceneObject Amount(string currency, out Text amount) =>
        Row(Gap.Small, CurrencyIcon(currency).Sized(IconSize, IconSize),
            Headline("", TextSize.Heading, align: Anchor.Left).Take(out amount).Wide(2 * IconSize));
}

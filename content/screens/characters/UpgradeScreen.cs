/*
 * Builds the menu in which a character is shown and upgraded. PersonPanel, PowerPanel and Stage
 * each build a part of the page and give back, through out parameters, the pieces that must change
 * later. Add ties these together: Sheet maps the panels' texts and buttons onto a CharacterSheet,
 * UpgradeCeremony gets the turntable, background and effects, and ArcadePlayerUpgrade gets all of
 * these and answers the buttons. The turntable is shared, since the character stands on it, a
 * swipe turns it and the ceremony works with it.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A character on his turntable, between the panel of his person and that of his super power.</summary>
static class UpgradeScreen
{
    /// <summary>
    /// Two panels of 372 and the stage of 460 make 1204, before the gaps.
    /// </summary>
    const float PanelWidth = 372, PanelHeight = 584, CardWidth = 116, ButtonHeight = 66;
    const float StageWidth = 460, StageHeight = 580, PodiumWidth = 440;

    /// <summary>The seconds of a ceremony's two halves; art/sounds/upgrades.py times its sound by them.</summary>
    const float SpinUpSeconds = 1.6f, SpinDownSeconds = 1.7f;

    /// <summary>
    /// CannotAffordPurchasePopup and GameModeController are fetched from the front end at once, not
    /// through Later, so they should be there before this runs.
    /// </summary>
    public static void Add(FrontEnd front)
    {
        var navigation = front.Navigation;
        var left = PersonPanel(out var person);
        var right = PowerPanel(out var power);
        var stage = Stage(out var generator, out var turntable);
        var skins = SkinChooser(out var previousSkin, out var nextSkin, out var skinName);
        var backdrop = Backdrop("Characters/showroom").Take(out Image background);
        // The sparks and the fanfare start inactive, so neither is seen until something switches
        // it on. The two times are the same constants that the sound is made to fit, so change
        // them together with it.
        var ceremony = new UpgradeCeremony
        {
            Navigation = navigation, Turntable = turntable, Background = background,
            UpgradeParticles = RisingSparks().Inactive(),
            Fanfare = Fanfare(out var outcome).Inactive(), OutcomeText = outcome,
            UnlockSound = new() { Clip = Sounds.One("upgrade"), Group = AudioGroup.Interface },
            UpgradeSpinUpTime = SpinUpSeconds, UpgradeSpinDownTime = SpinDownSeconds, UpgradeMaxSpinSpeed = 1500,
            BackgroundUpgradeFadeColor = Color.Hex("#1A1E3C"),
        };
        // The container for the character is the very transform that the carousel turns, so
        // whatever is put there turns along.
        var screen = new ArcadePlayerUpgrade
        {
            CannotAffordPopup = front.Get<CannotAffordPurchasePopup>(),
            MenuPlayerGenerator = generator, PlayerContainer = turntable.RotateTransform, Ceremony = ceremony,
            GameModeController = front.Get<GameModeController>(), Sheet = Sheet(person, power),
            SwapContentAnimator = person.Pages, PrevSkinButton = previousSkin, NextSkinButton = nextSkin, SkinName = skinName,
        };
        person.Upgrade.Button.OnClick.Add(screen, screen.OnUpgradePressed);
        person.Swap.OnClick.Add(screen, screen.OnSwapContentPressed);
        power.Upgrade.Button.OnClick.Add(screen, screen.OnUpgradeAbilityPressed);
        previousSkin.OnClick.Add(screen, screen.OnPrevSkinPressed);
        nextSkin.OnClick.Add(screen, screen.OnNextSkinPressed);

        // Sparks and skin buttons are added to the finished stage, so they lie over the character
        // and not behind him.
        var body = Row(Gap.Small,
            left.Sized(PanelWidth, PanelHeight).Entering(-200, 0),
            stage.With(ceremony.UpgradeParticles, skins).Sized(StageWidth, StageHeight),
            right.Sized(PanelWidth, PanelHeight).Entering(200, 0));
        var page = MenuPage(Term("ArcadePlayerUpgrade/Title"), navigation.NavigateBack, body);
        // The ceremony was made before the page, since the page contains its sparks, so its focus
        // scope can only be filled in now.
        ceremony.Page = page.Get<FocusScope>();

        // The screen comes last, so that all it works with is there when it is shown.
        var menu = front.AddMenu(MenuNames.PlayerUpgrade, backdrop, page, ceremony.Fanfare, generator.Owner,
            Box("Screen", ceremony.UnlockSound, ceremony, screen.Sheet));
        menu.Add(screen);
        navigation.CustomBackMenus.Add(menu);
    }

    /// <summary>A button with a price, and the light round it while that can be taken up.</summary>
    sealed record Offer(Button Button, Text Cost, SceneObject Flash);

    /// <summary>
    /// These two records only carry pieces from the panels' builders to Sheet, which copies them
    /// into the component. A new text on a panel therefore needs a place in the record, in the
    /// builder and in Sheet.
    /// </summary>
    sealed record PersonParts(ArcadeRosterCharacter Entry, Text Name, Text Level, Text Overall, Text Keywords, Text Story,
        Text[] Attributes, Animator Pages, Button Swap, SceneObject TokenHint, Offer Upgrade);

    sealed record PowerParts(Image Icon, Text Name, Text Level, Text Description, Offer Upgrade);

    /// <summary>
    /// The attributes are told apart by position alone: 0 is health, 1 attack and 2 defence, in the
    /// order in which PersonPanel lists them.
    /// </summary>
    static CharacterSheet Sheet(PersonParts person, PowerParts power) => new()
    {
        Entry = person.Entry, NameText = person.Name, LevelText = person.Level, OverallText = person.Overall,
        KeywordsText = person.Keywords, BiographyText = person.Story, TokenContainer = person.TokenHint,
        HitPointsText = person.Attributes[0], AttackText = person.Attributes[1], DefenceText = person.Attributes[2],
        UpgradeButton = person.Upgrade.Button, UpgradeCostText = person.Upgrade.Cost, UpgradeFlash = person.Upgrade.Flash,
        AbilityIcon = power.Icon, AbilityNameText = power.Name, AbilityLevelText = power.Level,
        AbilityDescriptionText = power.Description, AbilityUpgradeButton = power.Upgrade.Button,
        AbilityUpgradeCostText = power.Upgrade.Cost, AbilityUpgradeFlash = power.Upgrade.Flash,
        CantAffordPriceColour = Color.Hex("#FF4048"),
    };

    /// <summary>
    /// Texts that depend on the character are made empty here and returned in parts; only fixed
    /// labels are looked up as terms.
    /// </summary>
    static SceneObject PersonPanel(out PersonParts parts)
    {
        var top = Row(Gap.Medium,
            RosterEntry.Build(CardWidth).Take(out ArcadeRosterCharacter entry),
            Column(Gap.Small,
                Title("", 36).Wrapping().High(84).Take(out Text name),
                Headline("", TextSize.Large).High(34).Take(out Text level),
                Tag("", Blue, TextSize.Body).High(38).Take(out Text overall)).Growing());
        var figures = Column(Gap.Small,
            Attribute("Characters/health", "ArcadePlayerUpgrade/Health", out var health),
            Attribute("Characters/attack", "ArcadePlayerUpgrade/Attack", out var attack),
            Attribute("Characters/defence", "ArcadePlayerUpgrade/Defence", out var defence));
        var story = Plate(Night.Faded(0.55f), null,
            Label("", color: Palette.Ice).Wrapping().Inset(Gap.Medium).Take(out Text biography));
        // The hint sits in a box of its own with a fixed height of 24, so the rows around it stay
        // put when the label inside is hidden.
        var column = Column(Gap.Small,
            top,
            Label("", 19, Sky).High(30).Take(out Text keywords),
            TwoPages(figures, story, out var swap).Growing().Keep(out var pages),
            Box("Hint",
                Label(Term("ArcadePlayerUpgrade/WhereTokens"), TextSize.Small, Steel).Keep(out var hint)).High(24),
            OfferButton(Gold, out var upgrade));
        // The animator is there because TwoPages ends by giving its column a graph.
        parts = new(entry, name, level, overall, keywords, biography, [health, attack, defence], pages.Get<Animator>()!, swap,
            hint, upgrade);
        return Panel("Person", column.Padded(Gap.Medium, Gap.Medium, Gap.Medium, Gap.Large));
    }

    /// <summary>
    /// The figure has a fixed width of 100 and is aligned right, so the numbers of the three rows
    /// end on one line whatever their length.
    /// </summary>
    static SceneObject Attribute(string icon, string term, out Text value) => Plate(Night.Faded(0.55f), null,
        Row(Gap.Small,
            Picture(icon).Sized(40, 40),
            Label(Term(term), 24, align: Anchor.Left).Growing(),
            Headline("", 30, align: Anchor.Right).Rich().Wide(100).Take(out value))
            .Padded(Gap.Small, 0, Gap.Medium, 0)).Growing();

    /// <summary>Two pages in one place, over the button that turns from one to the other.</summary>
    static SceneObject TwoPages(SceneObject first, SceneObject second, out Button swap)
    {
        const float TurnSeconds = 0.2f;
        var button = PushButton(Term("ArcadePlayerUpgrade/Swap"), Blue, size: 18).Sized(190, 40).Take(out swap);
        // One trigger serves both directions: in First it leads to Second, and in Second back to
        // First. The code that fires it needn't know which page is open.
        var graph = new StateGraph(MachineRole.Interface).Triggers(ArcadePlayerUpgrade.SwapContentTrigger);
        graph.Base.State("First").Animates(Turn(first, second)).To("Second", ArcadePlayerUpgrade.SwapContentTrigger);
        graph.Base.State("Second").Animates(Turn(second, first)).To("First", ArcadePlayerUpgrade.SwapContentTrigger);
        return Column(Gap.Small, Box("Pages", first, second).Growing(), button).Animated(graph);

        // Shows one page, hides the other, and stretches the new one from no width to its full
        // width at constant height, so that it seems to turn over.
        static Tween[] Turn(SceneObject shown, SceneObject hidden) =>
            [shown.Shows(true), hidden.Shows(false), shown.Stretches(new(0, 1)).To(Vector2.One, TurnSeconds, Ease.Out)];
    }

    static SceneObject PowerPanel(out PowerParts parts)
    {
        // Rays of 270 stand in a box only 200 high, so they spill over their neighbours without
        // pushing them away. A turn of exactly 360 degrees ends where it began, so the loop has no
        // jump.
        var rays = Picture("Characters/rays", Violet).Sized(270, 270);
        var emblem = Box("Emblem",
            rays.Looping(rays.Turns(0).To(-360, 40, Ease.Linear)),
            Slot("Icon").Sized(168, 168).Popping(0, delay: 0.2f).Take(out Image icon)).High(200);
        var band = Plate(Color.Lerp(Violet, White, 0.15f), Color.Lerp(Violet, Navy, 0.45f),
            Headline(Term("ArcadePlayerUpgrade/SuperPower")).Slanted(Lean)).High(48);
        var details = Column(Gap.Small,
            emblem,
            Title("", 34).High(42).Take(out Text name),
            Headline("", color: Sky, size: TextSize.Body).High(26).Take(out Text level),
            Plate(Night.Faded(0.55f), null,
                Label("", color: Palette.Ice).Wrapping().Inset(Gap.Medium, Gap.Small).Take(out Text description)).Growing(),
            Box("Room").High(Gap.Tiny),
            OfferButton(Violet, out var upgrade));
        parts = new(icon, name, level, description, upgrade);
        // The band reaches right to the panel's rim, while the details get the rest of the padding
        // themselves: PanelRim outside and Medium less PanelRim inside add up to Medium.
        return Panel("Power", Column(Gap.Small, band, details.Padded(Gap.Medium - PanelRim).Growing()).Padded(PanelRim));
    }

    /// <summary>
    /// The button's own lettering serves as the price, which is why it is built empty and returned
    /// as Cost.
    /// </summary>
    static SceneObject OfferButton(Color color, out Offer offer)
    {
        // The plate lies behind the button and sticks out by 8 on each side, so only a border of
        // light is seen. It fades from 0.1 to 0.6 and back to 0.1, which lets the loop run on
        // without a jump.
        var flash = Plate(Color.Lerp(color, White, 0.5f)).Inset(-8);
        flash.Looping(flash.Fades(0.1f).To(0.6f, 0.5f).To(0.1f, 0.7f));
        var face = PushButton("", color).Costing().Rich().Take(out Button button).Take(out Text cost);
        offer = new(button, cost, flash);
        return Box("Offer", flash, face).High(ButtonHeight);
    }

    /// <summary>The podium is painted; the camera sees the character's feet where its top is.</summary>
    static SceneObject Stage(out MenuPlayerGenerator generator, out AutoCarousel turntable)
    {
        // The 900 degrees are two and a half turns. With PodiumTop at 88 the podium is placed at
        // -34, so its lower part hangs below the stage; the camera's height and tilt have to fit
        // this number.
        const float DegreesAcrossScreen = -900, PodiumTop = 88, RoomForStick = 50;
        var plate = New("Turntable");
        var camera = new Camera { FieldOfView = 24 };
        generator = MenuCharacters.Generator(camera);
        // Runs for each character the generator finishes, so a newly made one gets its glow too,
        // timed by the first half of the ceremony.
        generator.PlayerGenerator.Finish += character => MenuCharacters.AddUpgradeGlow(character.Root, camera, SpinUpSeconds);
        // At speed 0 the turntable doesn't turn by itself. The swipe works on the same plate and
        // knows this carousel, so the two must keep sharing one transform.
        turntable = new AutoCarousel { RotateTransform = plate, Speed = 0 };
        var swipe = new SwipeCarousel
        {
            RotateTransform = plate, AutoCarousel = turntable, Deceleration = 0.05f,
            RotationScaleFactors = new(0, DegreesAcrossScreen, 0),
        };
        // The plate is empty here and serves as the place for the character. The view is 50 wider
        // than the stage on each side, to leave room for a stick that is swung round.
        var view = MenuCharacters.View(camera, New("Camera", camera).At(0, 1.95f, -7).Turned(6.2f, 0, 0), plate);
        return Box("Stage",
            Picture("Characters/podium").Place(Anchor.Bottom, 0, PodiumTop - 122, PodiumWidth, 200),
            Box("Turning", new PointerArea(), turntable, swipe, view.Inset(-RoomForStick, 30, -RoomForStick, 0)));
    }

    /// <summary>
    /// One chevron serves both arrows, mirrored for the previous skin. The name between them has a
    /// fixed width, so the arrows stay in place when it changes.
    /// </summary>
    static SceneObject SkinChooser(out Button previous, out Button next, out Text name) => Row(Gap.Small,
        Arrow(Picture("chevron").Sized(24, 24).Mirrored(), out previous),
        Tag("", Navy, 24).Sized(150, 44).Take(out name),
        Arrow(Picture("chevron").Sized(24, 24), out next)).Place(Anchor.Bottom, 0, 0, Auto, 48);

    /// <summary>
    /// The button has no words; the sign is laid over it as a further child.
    /// </summary>
    static SceneObject Arrow(SceneObject sign, out Button button) =>
        PushButton("", Gold).With(sign).Sized(56, 48).Take(out button);

    static SceneObject RisingSparks()
    {
        // At 60 a second and at most 1.3 seconds of life, about 78 sparks live at once, so the
        // limit of 90 doesn't cut the stream short.
        const int Most = 90;
        var sparks = new ParticleSystem
        {
            Loop = true, Rate = 60, MaxParticles = Most,
            Emitter = new(dice => (new(dice.Range(-170f, 170f), dice.Range(-20f, 20f), 0), Vector3.UnitY)),
            StartLifetime = (0.7f, 1.3f), StartSpeed = (220, 480), StartSize = (20, 54), StartColor = (Gold, White),
            SizeOverLife = Particles.Billows, Spin = (-120, 120),
        };
        // The box is a mere point, as the emitter does the spreading: 170 to either side, or 340
        // of the stage's 460.
        return OnCanvas("twinkle", sparks).Place(Anchor.Bottom, 0, 96, 1, 1);
    }

    /// <summary>A flash, a burst of stars, and the words over the character's head.</summary>
    static SceneObject Fanfare(out Text outcome)
    {
        // The number serves as both the burst and the limit, so all 60 stars can come at once at
        // time 0.
        const int Stars = 60;
        var stars = new ParticleSystem
        {
            Duration = 0.05f, Bursts = [(0, Stars)], MaxParticles = Stars, Emitter = Emitter.Disc(radius: 60),
            StartLifetime = (0.9f, 1.6f), StartSpeed = (350, 1300), StartSize = (26, 64), StartAngle = (0, 360),
            Spin = (-300, 300), Gravity = 380, Drag = 2.6f, SizeOverLife = Particles.Shrinks, ColorOverLife = Gradient.White,
        };
        // The glow fades out and grows to twice its starting scale, 0.6 to 1.2, in the same 0.45,
        // so it is gone just when it is largest.
        var flash = Picture("glow").Sized(700, 700);
        return Box("Fanfare",
            flash.Playing(flash.Fades(1).To(0, 0.45f), flash.Scales(0.6f).To(1.2f, 0.45f, Ease.Out)),
            OnCanvas("star", stars).Sized(Vector2.One),
            Title("", 80).Place(0, -215, StageWidth, 100).Popping(2.5f).Take(out outcome));
    }

    /// <summary>
    /// Pairs a particle system with the component that draws it among the canvas's boxes, using an
    /// unlit material. The picture is a file name under Textures/Effects, not one of the sprites
    /// that Picture takes.
    /// </summary>
    static SceneObject OnCanvas(string picture, ParticleSystem particles)
    {
        var look = UiMaterials.New("Unlit").With("_MainTex", Assets.RequireFile<Texture>("Textures/Effects/" + picture));
        return Box("Particles", particles, new UiParticles { Material = look });
    }
}

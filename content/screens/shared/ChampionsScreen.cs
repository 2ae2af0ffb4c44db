/*
 * Builds the champions' menu and registers it with the front end. Add first makes the camera and
 * the spots for the skaters, then the page over them, and collects the texts, images and button on
 * the way, because ChampionsCeremony needs them all. Cup, Firework and Confetti make effects that
 * run by themselves, the first two on state graphs and the last on a particle system. Their delays
 * are tuned to each other: the cup lands just as the banner starts to come in.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The champions where they have won, as for a photograph: the cup in front, confetti and fireworks above.</summary>
static class ChampionsScreen
{
    const float CupSize = 200, BannerWidth = 970, BannerHeight = 108, TitleSize = 118, RaysSize = 1500;

    /// <summary>It covers the widest screen as it is.</summary>
    static readonly Vector2 PlaceSize = new(2300, 970);

    /// <summary>The box in which the skaters are seen, from below their chins.</summary>
    static readonly Vector2 ViewSize = new(1240, 720);
    /// <summary>
    /// The eye is lower than its aim by 0.51 over a distance of 5.2, so the camera looks up by
    /// between five and six degrees.
    /// </summary>
    static readonly Vector3 Eye = new(0, 0.9f, -5.2f), Aim = new(0, 1.41f, 0);

    /// <summary>Each cheers in a way of his own; those at the sides hold their sticks away from the middle.</summary>
    static readonly Vector3[] Spots = [new(0, 0, -0.1f), new(1.55f, 0, 0.2f), new(-1.55f, 0, 0.2f)];

    /// <summary>
    /// Adds the menu once, with empty texts and no trophy chosen; ChampionsCeremony holds the
    /// references to fill them.
    /// </summary>
    public static void Add(FrontEnd front)
    {
        var camera = new Camera { FieldOfView = 33.5f };
        // The camera needs its object before camera.Owner is read for the view below.
        New("Camera", camera).At(Eye).LookAt(Aim);
        var generator = MenuCharacters.Generator(camera);
        // The order of Spots carries over to LineupContainers: index 0 is the middle, 0.3 nearer
        // the camera than the two at the sides.
        SceneObject[] spots = [.. Spots.Select(spot => New("Spot").At(spot))];

        // One image serves twice: Vista shows it as the background, and the ceremony holds it as
        // Place.
        var place = new Image();
        var next = PushButton(Term("Champions/Continue"), Gold, size: TextSize.Heading).Take(out Button button);
        var banner = Plate(Color.Lerp(Blue, Sky, 0.2f), Navy, Rim(Gold),
            Row(Gap.Large,
                Column(Gap.None,
                    Headline("", TextSize.Heading, align: Anchor.Left).Take(out Text club),
                    Label("", TextSize.Large, Gold, Anchor.Left).Take(out Text feat)).Growing(),
                next.Wide(PopupButtonWidth)).Padded(Gap.Large, Gap.Small));
        var sign = Tag("", Orange, TextSize.Large).Take(out Text newMode)
            .Place(Anchor.TopLeft, Gap.Medium, Gap.Large, Auto, Auto);
        // The order is from back to front: halo, skaters, title, fireworks, confetti, cup, banner.
        // Moving an entry changes what covers what.
        var page = Box("Page", new FocusScope(),
            RewardSelectScreen.Halo(Gold.Faded(0.5f), RaysSize),
            MenuCharacters.View(camera, [camera.Owner, .. spots]).Place(Anchor.Bottom, 0, 0, ViewSize.X, ViewSize.Y),

            // Before the skaters, or a raised stick would cross it.
            Title(Term("Champions/Title"), TitleSize).Across(Anchor.Top.Y, -Gap.Large, Auto)
                .Popping(2.4f, delay: 0.25f, seconds: 0.5f),
            Firework(-500, 190, 0.9f), Firework(430, 240, 1.7f), Firework(-330, 290, 2.6f), Firework(540, 130, 3.3f),
            Confetti(),
            Cup(out var trophy).Place(Anchor.Bottom, 0, BannerHeight + Gap.Small, CupSize, CupSize),
            banner.With(sign).Place(Anchor.Bottom, 0, Gap.Medium, BannerWidth, BannerHeight).Entering(0, -160, delay: 1.1f),
            new AudioSource
            {
                Clip = Sounds.One("crowd_lively"), Loop = true, Volume = 0.5f, Group = AudioGroup.Interface, PlayWhenShown = true,
            });

        // Unlike the crowd's sound, this one doesn't start when shown; it is handed to the
        // ceremony as Music.
        var music = new AudioSource { Clip = Sounds.One("win"), Group = AudioGroup.Interface };
        var champions = new ChampionsCeremony
        {
            MenuNavigation = front.Navigation, GameModeController = front.Get<GameModeController>(),
            MenuPlayerGenerator = generator, LineupContainers = spots,
            Club = club, Feat = feat, NewMode = newMode, NewModeSign = sign, Trophy = trophy, Place = place,
            LadderTrophy = new("Sprites/Ladders/trophy"), LeaguePlace = new("Sprites/Ladders/skyline"),
            LeagueTrophy = new($"Sprites/{TrophyScreens.PictureOf(UserStats.TrophyType.Champions, TrophyScreens.Tiers.Last())}"),
            Music = music,
        };
        // The button was made with the banner, before the ceremony existed, so its handler can
        // only be attached here.
        button.OnClick.Add(champions, champions.OnContinuePressed);
        var menu = front.AddMenu(MenuNames.Champions, Vista(place, PlaceSize), page.StartingAt(button), generator.Owner, music, champions);
        front.Navigation.CustomBackMenus.Add(menu);
        front.Get<CurrencyOverlay>().NoCurrencyBarMenus.Add(menu);
    }

    /// <summary>It comes down last, with a bang.</summary>
    static SceneObject Cup(out Image trophy)
    {
        const float Delay = 0.8f, FallSeconds = 0.3f, FallScale = 5;
        // Only this inner box fades and shrinks. Sparkles and sound are its neighbours on the
        // stand, so the fall from five times the size doesn't touch them.
        var cup = Box("Cup", Slot("Trophy").Take(out trophy));
        var sparkles = new ParticlePlayer { OverrideScale = true, Scale = new(2) };
        var sound = new AudioSource { Clip = Sounds.One("trophy_won"), Group = AudioGroup.Interface };
        var graph = new StateGraph(MachineRole.Interface);
        // The cup is hidden for 0.8 seconds, fully visible at 0.95 and down at 1.1, squeezed to
        // 0.85 before it springs back to 1 by 1.4. Sparkles and sound are raised at the same 1.1,
        // which is also the banner's delay in Add; change them together.
        graph.Base.State("Falls")
            .Animates(cup.Fades(0).Hold(Delay).To(1, FallSeconds / 2),
                cup.Scales(FallScale).Hold(Delay).To(0.85f, FallSeconds, Ease.In).To(1, 0.3f, Ease.Overshoot))
            .Raises(Delay + FallSeconds, sparkles.OnShowParticleTrigger).Raises(Delay + FallSeconds, () => sound.Play());
        return Box("Stand", cup, sparkles, sound).Animated(graph);
    }

    /// <summary>Stars burst at a place of the sky, again and again.</summary>
    static SceneObject Firework(float x, float y, float after)
    {
        // The length of one loop. Each value of after has to lie within it; the latest in use is
        // 3.3.
        const float Round = 3.6f;
        var stars = new ParticlePlayer { OverrideScale = true, Scale = new(1.4f) };
        var sound = new AudioSource { Variants = Sounds.Takes("firework"), Volume = 0.5f, Group = AudioGroup.Interface };
        var sky = Box("Firework", stars, sound).Place(x, y, 1, 1);
        var graph = new StateGraph(MachineRole.Interface);
        // Holding the scale at 1 changes nothing to be seen; it gives the state its length of 3.6
        // seconds. A firework with after = 0.9 thus bursts at 0.9, 4.5, 8.1 and so on.
        graph.Base.State("Bursts").Animates(sky.Scales(1).Hold(Round)).Loops()
            .Raises(after, stars.OnShowParticleTrigger).Raises(after, () => sound.Play());
        return sky.Animated(graph);
    }

    static SceneObject Confetti()
    {
        const float Width = 1500, Seconds = 5.5f;
        const int ASecond = 26;
        // Each piece lives exactly 5.5 seconds, so 26 * 5.5 = 143 are in the air once the rain is
        // steady. The limit of 144 leaves one to spare, so that it doesn't hold back new pieces.
        // Raise Rate or lifetime through the constants and the limit follows.
        var rain = new ParticleSystem
        {
            Loop = true, Rate = ASecond, MaxParticles = (int)(ASecond * Seconds) + 1,
            StartLifetime = (Seconds, Seconds), StartSpeed = (100, 210), StartSize = (14, 28),
            Emitter = new(dice => (new(dice.Range(-Width / 2, Width / 2), 0, 0), new(dice.Range(-0.3f, 0.3f), -1, 0))),
            StartAngle = (0, 360), Spin = (-260, 260), Sheet = (4, 2), ColorOverLife = Gradient.White,
        };
        var look = UiMaterials.New("Unlit").With("_MainTex", Assets.RequireFile<Texture>("Textures/Effects/confetti"));
        return Box("Confetti", rain, new UiParticles { Material = look }).Place(Anchor.Top, 0, Gap.Huge, 1, 1);
    }
}

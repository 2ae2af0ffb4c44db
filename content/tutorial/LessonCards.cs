using TollmarkGameControls;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The prompts in a match: what the coach says, with the key, pad button or button on the screen.</summary>
static class LessonCards
{
    const float Width = 640, Height = 108, KeysWidth = 128, KeyHeight = 46, SmallKey = 30;

    /// <summary>Real seconds after which a lesson goes on without its answer.</summary>
    const float Patience = 20, FaceoffPatience = 12, Forever = float.PositiveInfinity;

    /// <summary>A button of the controls as the prompts show it, and where it lies on the screen.</summary>
    sealed record Control(Binding Keys, string Icon, Color Color, Func<SceneObject, SceneObject> AtItsPlace)
    {
        public Control(Binding keys, string icon, Color color, int place)
            : this(keys, icon, color, box => ControlButton.AtPlace(box, place)) { }
    }

    static readonly Control
        Pass = new(Binding.Pass, "pass", Blue, 0), Shoot = new(Binding.Shoot, "shoot", Red, 1),
        Check = new(Binding.Shoot, "check", Orange, 1), Poke = new(Binding.Poke, "poke", Green, 2),
        Special = new(Binding.Special, "ability", Violet, SpecialButtonTemplate.AtItsPlace);

    /// <summary>For a panel that is on all through play.</summary>
    public static SceneObject[] InPlay() =>
    [
        Prompt(LessonPrompts.Movement, Patience, Card("Skate", SkatingKeys())).Delaying(1),
        Prompt(LessonPrompts.Passing, Patience, Card("Pass", KeysOf(Pass)), PointAt(Pass)),
        Prompt(LessonPrompts.MoveUp, Forever, Card("MoveUp", SkatingKeys())),
        Prompt(LessonPrompts.Shooting, Forever, Card("Shoot", KeysOf(Shoot))),
        Prompt(LessonPrompts.ShootingTap, Forever, PointAt(Shoot)),
        Prompt(LessonPrompts.ShootAgain, Forever, Card("ShootAgain", KeysOf(Shoot))),
        Prompt(LessonPrompts.ChargeShot, Patience, Card("Charge", KeysOf(Shoot, held: true))),
        Prompt(LessonPrompts.ChargeShotHold, Forever, PointAt(Shoot, held: true)),
        Prompt(LessonPrompts.SpecialCharging, Patience, Card("Charging", Sign(Special.Icon, Special.Color))),
        Prompt(LessonPrompts.Special, Patience, Card("Special", KeysOf(Special)), PointAt(Special)),
        Prompt(LessonPrompts.SpecialInPlay, Forever, Card("Giant", KeysOf(Shoot)), PointAt(Shoot)),
        .. OfCheck(LessonPrompts.PokeCheck, "Poke", Poke),
        .. OfCheck(LessonPrompts.BodyCheck, "Body", Check),
    ];

    /// <summary>Holds the puck at the moment at which a tap wins it.</summary>
    public static SceneObject Faceoff()
    {
        var card = Card("Faceoff", TapKeys()).AtTheTop();
        return Prompt(LessonPrompts.Faceoff, FaceoffPatience, card).Holding().Delaying(0.4f).UntilAnswered();
    }

    /// <summary>Holds a player's first duel until he has read it. His first keys are still meant for the ice.</summary>
    public static SceneObject Boss()
    {
        var overlay = Prompt(BossMatch.TutorialEvent, Forever, Card("Boss", TapKeys())).Holding().Delaying(1.5f).UntilAnswered();
        overlay.Get<ActionButtonPanelTutorial>()!.MaxTimesToShow = 1;
        return overlay;
    }

    public static SceneObject MatchComplete() => Prompt(LessonPrompts.MatchComplete, Forever,
        Veil(0.6f).FadingIn(),
        Title(Term("Lessons/Complete"), 92).Place(0, 90, 1100, 120).Popping(3, seconds: 0.4f),
        Card("Graduate", Picture("Menu/cup").Sized(80, 80)).Place(0, -60, Width, Height));

    /// <summary>The tips that come when the player needs them.</summary>
    public static SceneObject Tips(HumanGameControls controls)
    {
        var poke = Tip("HoldToPoke", Poke);
        var body = Tip("HoldToCheck", Check);
        var shot = Card("ChargeAgain", KeysOf(Shoot, held: true)).Inactive();
        return Screen("Tips", ScreenOrder.Controls, poke, body, shot,
            new TutorialHoldButtonsToChase
            {
                HumanGameControls = controls, PokeCheckChaseTutorial = poke, BodyCheckChaseTutorial = body,
            },
            new TutorialHoldButtonForChargedShot { HumanGameControls = controls, ChargedShotTutorialHoldMessage = shot });
    }

    static SceneObject[] OfCheck(LessonPrompts.Check prompts, string term, Control control) =>
    [
        Prompt(prompts.Ask, Patience, Card(term, KeysOf(control, held: true))).Holding(),
        Prompt(prompts.Hold, Forever, PointAt(control, held: true)),
        Prompt(prompts.Success, Forever, Card($"{term}Done", Picture("Menu/tick", Green).Sized(70, 70))),
        Prompt(prompts.Failure, Forever, Card($"{term}Missed", KeysOf(control, held: true))),
    ];

    /// <summary>Its lesson takes it away, not the next key.</summary>
    static SceneObject Prompt(string trigger, float seconds, params ReadOnlySpan<IPart> parts) =>
        Box(trigger, new ActionButtonPanelTutorial
        {
            TriggerEvent = trigger, ShouldDisplay = true, DisplayTime = seconds, MustManuallyHide = true,
            MaxUsesToTrigger = int.MaxValue, MaxTimesToShow = int.MaxValue,
        }).With(parts).Inactive();

    static SceneObject Holding(this SceneObject prompt)
    {
        prompt.Get<ActionButtonPanelTutorial>()!.PauseWhenDisplayed = true;
        return prompt;
    }

    static SceneObject Delaying(this SceneObject prompt, float seconds)
    {
        prompt.Get<ActionButtonPanelTutorial>()!.DelayButtonsActive = seconds;
        return prompt;
    }

    static SceneObject UntilAnswered(this SceneObject prompt)
    {
        prompt.Get<ActionButtonPanelTutorial>()!.MustManuallyHide = false;
        return prompt;
    }

    static SceneObject TapKeys() => ControlButton.Hint(Binding.Tap, KeyHeight, Picture("mouse").Sized(64, 64));

    static SceneObject Card(string term, SceneObject sign) => Panel("Card",
        new AudioSource { Clip = Sounds.One("popup_open"), Group = AudioGroup.Interface, PlayWhenShown = true },
        Row(Gap.Medium,
            Coach.Face(),
            Column(Gap.None,
                Headline(Term($"Lessons/{term}"), 30, Gold, Anchor.Left).High(36),
                Label(Term($"Lessons/{term}How"), 21, align: Anchor.Left).Wrapping().High(52)).Growing(),
            Box("Sign", sign).Sized(KeysWidth, Height - Gap.Large)).Inset(Gap.Medium, Gap.Small))
        .Place(Anchor.Bottom, 0, Gap.Large, Width, Height).Popping();

    /// <summary>For moments at which the camera has the skater at the bottom of the picture.</summary>
    static SceneObject AtTheTop(this SceneObject card) => card.Place(Anchor.Top, 0, -76, Width, Height);

    /// <summary>Over the place of the cards, since one may come up while it is there.</summary>
    static SceneObject Tip(string term, Control control) => Panel("Tip",
        Row(Gap.Small, KeysOf(control).Sized(KeysWidth, KeyHeight), Label(Term($"Lessons/{term}")).Growing())
            .Inset(Gap.Medium, 0))
        .Place(Anchor.Bottom, 0, Height + 2 * Gap.Large, 520, 76).FadingOverPlayers(0.5f).Entering(0, -100).Inactive();

    static SceneObject Sign(string icon, Color color) =>
        Picture("action_button", color).With(Picture($"icon_{icon}").Place(0, 2, 38, 38)).Sized(62, 62);

    static SceneObject KeysOf(Control control, bool held = false)
    {
        var keys = ControlButton.Hint(control.Keys, KeyHeight, MouseSign(control, named: !held));
        if (!held) return keys.Pulsing(0.06f, 0.7f);
        return Box("Held", keys.Inset(0, Gap.Large, 0, 0),
            Tag(Term("Lessons/Hold"), Red, 16).Place(Anchor.Bottom, 0, -2, 76, 26));
    }

    /// <summary>Its button on the mouse, or else the one on the screen.</summary>
    static SceneObject? MouseSign(Control control, bool named)
    {
        if (control.Keys.MousePicture is not { } picture) return Sign(control.Icon, control.Color);
        return named ? OnTheMouse(picture, $"Lessons/Mouse{control.Keys.Name}") : null;
    }

    static SceneObject OnTheMouse(string picture, string term) =>
        Column(Gap.None, Picture(picture).Sized(56, 56), Label(Term(term), 15, Sky)).Sized(Auto, Auto);

    /// <summary>The hand comes from above, since other buttons lie beside this one.</summary>
    static SceneObject PointAt(Control control, bool held = false)
    {
        const float RoomForKeys = 26;
        var ring = Picture("ring_player", Gold).Inset(-Gap.Small);
        ring.Looping(ring.Scales(1).To(1.5f, 0.7f, Ease.Out), ring.Fades(1).To(0, 0.7f));
        var hand = Coach.Hand(held ? 1.2f : 0).Place(Anchor.Top, 0, RoomForKeys, 1, 1);
        return control.AtItsPlace(Box("Pointer", ring, hand));
    }

    static string SkatingLetters => Localisation.Format("Lessons/OrLetters",
        Keyboard.NameOf(Key.W), Keyboard.NameOf(Key.A), Keyboard.NameOf(Key.S), Keyboard.NameOf(Key.D));

    static SceneObject SkatingKeys()
    {
        const float KeyGap = 2;
        var hint = new DeviceHint
        {
            Keyboard = Column(KeyGap, Arrow(90), Row(KeyGap, Arrow(180), Arrow(270), Arrow(0)),
                Label(SkatingLetters, 15, Sky)).Sized(Auto, Auto),
            Pad = Picture("pad_stick").Sized(72, 72),
            Mouse = OnTheMouse("mouse", "Lessons/Drag"),
        };
        return Box("Hint", hint, hint.Keyboard, hint.Pad, hint.Mouse);

        static SceneObject Arrow(float degrees) =>
            KeyCap("", SmallKey).With(Picture("chevron", Navy).Place(0, 2, 16, 16).Rotated(degrees));
    }
}

using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static ZazovaZido.CurrencyCard;

namespace Blueline.Content;

/// <summary>A pack in a burst of light: its top is torn off, its wrapper drops away, and its cards fan out.</summary>
static class PackOpeningScreen
{
    const float PackWidth = 360, PackHeight = 504, TopHeight = PackHeight * PackOpening.TopShare;

    /// <summary>The height of the tear above the pack's middle, and of that above the screen's.</summary>
    const float TearHeight = PackHeight / 2 - TopHeight, Lift = 24;
    const float SpreadWidth = 1040, FlightUnit = 7, FingerSize = 130;
    const float TearSeconds = 0.55f, RipSeconds = 0.25f, SlideSeconds = 0.4f;

    public static PackOpening Add(FrontEnd front)
    {
        var speaker = new AudioSource { Clip = Sounds.One("popup_open"), Group = AudioGroup.Interface, PlayWhenShown = true };
        var cards = Box("Cards", new Pile());
        var targets = Row(Gap.None).Sized(SpreadWidth, 1);
        var top = Box("Top", new Image()).Place(Anchor.TopRight, 0, 0, PackWidth, TopHeight);
        var bottom = Box("Bottom", new Image()).Place(Anchor.Bottom, 0, 0, PackWidth, PackHeight - TopHeight);
        var pack = Box("Pack").Sized(PackWidth, PackHeight);
        var effects = Box("Effects");
        var finger = Picture("Tutorial/hand").Place(0, TearHeight + FingerSize * 0.36f, FingerSize, FingerSize);
        var button = new Button();
        var prompt = Prompt(button, out var message);
        var table = Box("Table", targets, cards, pack, effects, finger).Inset(0, Lift, 0, -Lift);

        var screen = new PackOpening
        {
            MenuAssetReferences = MenuAssetReferences.Instance, CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(),
            PackContainer = pack, PackTop = top.Get<Image>()!, PackBottom = bottom.Get<Image>()!,
            ButtonContainer = prompt, TapOrSwipeMessage = message, FingerImage = finger.Get<Image>()!,
            PackAnimator = Wrapper(pack, top, bottom, cards, speaker),
            ParticleAnimator = Effects(effects), FingerAnimator = Swiping(finger),
            CardsContainer = cards, CardTargetGroup = targets, FlightUnit = FlightUnit,
            CardContainerTemplate = new(() => Box("Container").Sized(Vector2.One)),
            CardTargetTemplate = new(() => Box("Target").Growing()),
            GenericCardTemplate = new(() => PackCardLayout.Build(speaker)),
            PlayerCardTemplate = ClubCard.Template(PackCardLayout.Width),
            GenericParticles = new(PackParticles.Stars), CashParticles = new(() => PackParticles.Money(CurrencyNames.Cash)),
            PucksParticles = new(() => PackParticles.Money(CurrencyNames.Pucks)),
            CardRarityStateName = [.. Enum.GetNames<Card.Rarity>()],
            CurrencyCardSettings = [.. Enum.GetValues<CurrencyType>().Select(CurrencyCard)],
        };
        button.OnClick.Add(screen, screen.ButtonPressed);
        screen.ClubPackIntroPopup = Introduction(screen.OnTutorialClosed);

        var canvas = Screen("Pack opening", ScreenOrder.PackOpening, new FocusScope(), speaker,
            Backdrop("Cards/table").CatchingPointer(), table, prompt, screen.ClubPackIntroPopup, screen);
        front.Navigation.CustomBackMenus.Add(front.AddOverlay(canvas.Inactive()));
        return screen;
    }

    /// <summary>The ID of a card's currency, by which its picture and its name are known.</summary>
    public static string IdOf(CurrencyType currency) => currency == CurrencyType.Arena ? "Blueprints" : $"{currency}";

    static PackOpening.CurrencyCardInfo CurrencyCard(CurrencyType currency)
    {
        string id = IdOf(currency);
        string picture = currency is CurrencyType.Cash or CurrencyType.Pucks ? $"Cards/Heap{id}" : $"Currency/{id}";
        return new(currency, $"Currency/{id}", $"PackOpening/{id}Use", new($"Sprites/{picture}"));
    }

    /// <summary>The whole screen is the button, and can be swiped.</summary>
    static SceneObject Prompt(Button button, out Text message) => Box("Prompt", new PointerArea(), button, new TearStrip(),
        Row(Gap.Medium,
            Title("", 44).Take(out message),
            KeyOrPad(KeyCap(Term("Keys/Enter"), 34), "pad_south")).Place(Anchor.Bottom, 0, 36, Auto, Auto).Entering(0, -60));

    static Animator Wrapper(SceneObject pack, SceneObject top, SceneObject bottom, SceneObject cards, AudioSource speaker)
    {
        const float Breath = 1.6f, TornWidth = PackWidth * 0.81f;
        var events = new PackTearEventHandler();
        bottom.Add(Box("Torn edge", new Image { Sprite = new("Sprites/Packs/torn") })
            .Place(Anchor.Top, 0, 10, TornWidth, 22).Take(out Image edge));
        var sway = Box("Sway", bottom, top);
        var rip = Sounds.One("pack_tear");
        var drop = Sounds.One("pack_slide");

        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State("Arriving")
            .Animates([sway.Scales(0.3f).To(1, 0.4f, Ease.Overshoot), sway.Turns(-14).To(0, 0.4f, Ease.Overshoot), .. Shut()])
            .To("Waiting", Condition.Ended);
        graph.Base.State("Waiting")
            .Animates([sway.Turns(0).To(1.5f, Breath / 2, Ease.Out).To(-1.5f, Breath).To(0, Breath / 2, Ease.In), .. Shut()])
            .Loops();
        graph.Base.State(PackOpening.TearState)
            .Animates(
                sway.Scales(1).To(1.05f, RipSeconds).To(1, 0.15f), cards.Fades(0).Hold(RipSeconds).To(1),
                edge.Fills(0).To(1, RipSeconds, Ease.Linear),
                top.Turns(0).To(-16, RipSeconds, Ease.In).To(-70, TearSeconds - RipSeconds, Ease.Linear),
                top.Moves(Vector2.Zero).Hold(RipSeconds).To(new(420, 230), TearSeconds - RipSeconds, Ease.Linear))
            .Raises(0.01f, () => speaker.PlayOnce(rip))
            .Raises(TearSeconds, events.EventTearFinished);
        graph.Base.State(PackOpening.SlideOffState)
            .Animates(
                cards.Fades(1), edge.Fills(1),
                bottom.Moves(Vector2.Zero).To(new(0, -760), SlideSeconds, Ease.In), bottom.Turns(0).To(5, SlideSeconds, Ease.In))
            .Raises(0.01f, () => speaker.PlayOnce(drop))
            .Raises(SlideSeconds, events.EventSlideFinished);
        return pack.With(events, sway).Animated(graph).Get<Animator>()!;

        Tween[] Shut() =>
            [cards.Fades(0), edge.Fills(0), top.Turns(0), top.Moves(Vector2.Zero), bottom.Turns(0), bottom.Moves(Vector2.Zero)];
    }

    /// <summary>Sparks run along the tear, and light breaks out when the wrapper drops.</summary>
    static Animator Effects(SceneObject effects)
    {
        var sparks = effects.Add(PackParticles.Sparks(RipSeconds).Place(0, TearHeight, 1, 1).Inactive());
        var confetti = effects.Add(PackParticles.Confetti().Place(0, TearHeight, 1, 1).Inactive());
        var flash = effects.Add(Picture("glow").Place(0, TearHeight, 420, 420));

        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State("Resting").Animates(sparks.Shows(false), confetti.Shows(false), flash.Shows(false));
        graph.Base.State(PackOpening.TearParticleState).Animates(sparks.Shows(true), confetti.Shows(false),
            flash.Shows(true), flash.Scales(0.25f).To(0.45f, RipSeconds).To(0, TearSeconds - RipSeconds),
            flash.Moves(new(-PackWidth * 0.4f, 0)).To(new(PackWidth * 0.4f, 0), RipSeconds, Ease.Linear));
        graph.Base.State(PackOpening.SlideParticleState).Animates(sparks.Shows(true), confetti.Shows(true),
            flash.Shows(true).Hold(SlideSeconds).To(false), flash.Moves(Vector2.Zero),
            flash.Scales(0).To(1.3f, SlideSeconds / 3, Ease.Out).To(0, SlideSeconds * 2 / 3));
        return effects.Animated(graph).Get<Animator>()!;
    }

    static Animator Swiping(SceneObject finger)
    {
        const float Reach = PackWidth * 0.45f, Wait = 0.4f, Swipe = 0.8f, Fade = 0.2f;
        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State(PackOpening.PointState).Loops().Animates(
            finger.Moves(new(-Reach, 0)).Hold(Wait + Fade).To(new(Reach, 0), Swipe),
            finger.Fades(0).Hold(Wait).To(1, Fade).Hold(Swipe).To(0, Fade));
        return finger.Animated(graph).Get<Animator>()!;
    }

    static SceneObject Introduction(Action close)
    {
        const float IconSize = 76;
        var goods = Row(Gap.Medium, [.. MenuAssets.ClubCurrencies.Select(id => CurrencyIcon(id).Sized(IconSize, IconSize))]);
        return Popup(Term("PackOpening/ClubTitle"), PopupWidth, close: null, goods, Paragraph(Term("PackOpening/ClubMessage")),
            PushButton(Term("Error/PurchaseButton_OK"), Gold, close).Wide(PopupButtonWidth)).Inactive();
    }
}

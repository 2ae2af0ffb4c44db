using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static Blueline.Engine.Condition;

namespace Blueline.Content;

/// <summary>Four cards on a lit table, with the ways in which they are dealt, turned, shuffled and revealed.</summary>
static class RewardSelectScreen
{
    const int Cards = GameMode.kNumberOfPossibleRewards;
    const float CardWidth = 240, CardGap = 44, PromptSize = 56;
    const float FaceUpSeconds = 2.4f, HalfTurnSeconds = 0.13f, PickedScale = 1.18f;

    public static ArcadeRewardSelect Add(FrontEnd front)
    {
        var events = new ChooseRewardCardsEventListener();
        var speaker = new AudioSource { Group = AudioGroup.Interface };
        SceneObject[] cards = [.. Enumerable.Range(0, Cards).Select(place => Card(place, events, speaker))];
        var table = Row(CardGap, [new Pile(), .. cards]).Place(0, -Gap.Small, Auto, Auto)
            .Animated(Shuffling(cards, events, speaker));

        var collect = PushButton(Term("ArcadeRewardSelect/Continue"), Gold, size: TextSize.Heading)
            .Place(Anchor.Bottom, 0, Gap.Small, PopupButtonWidth, Auto);
        var again = PushButton(Term("Adverts/SecondCard"), Green).Place(Anchor.BottomRight, 0, Gap.Small, PopupButtonWidth, Auto);
        var body = Box("Body", table, Box("Advert", again).FadingIn(),
            Prompt("ArcadeRewardSelect/Introduction").Keep(out var introduction),
            Prompt("ArcadeRewardSelect/Choose").Keep(out var choose),
            Box("Continue", Prompt("ArcadeRewardSelect/Won"), collect).FadingIn());

        var generator = RewardCard.Generator(CardWidth);
        var leave = KeyHint(Term("ArcadeRewardSelect/Leave"), Term("Hints/EscapeKey"), "pad_east").Inactive();
        var screen = new ArcadeRewardSelect
        {
            MenuNavigation = front.Navigation, GameModeController = front.Get<GameModeController>(),
            RewardCards = [.. cards.Select(card => card.Below<ArcadeRewardCard>()!)],
            CardAnimators = [.. cards.Select(card => card.Below<Animator>()!)],
            CardButtons = [.. cards.Select(card => card.Get<Button>()!)],
            RewardCardGenerator = generator, ShuffleAnimator = table.Get<Animator>()!, ContinueButton = collect.Get<Button>()!,
            WatchAdButton = again.Get<Button>()!, IntroductionObject = introduction, ChooseRewardObject = choose,
            LeaveHint = leave, shuffleTimer = FaceUpSeconds,
        };
        events.ArcadeRewardSelect = screen;
        var page = MenuPage(Term("ArcadeRewardSelect/Title"), back: null, body, leave);
        var menu = front.AddMenu(MenuNames.RewardSelect, Backdrop("Cards/table"), page, speaker, events, generator, screen);
        front.Navigation.CustomBackMenus.Add(menu);
        return screen;
    }

    /// <summary>Rays that wheel slowly behind a prize.</summary>
    public static SceneObject Halo(Color color, float size)
    {
        const float TurnSeconds = 24;
        var rays = Picture("Menu/rays", color).Sized(size, size);
        return rays.Looping(rays.Turns(0).To(-360, TurnSeconds, Ease.Linear));
    }

    static SceneObject Prompt(string term) => Title(Term(term), PromptSize).Across(Anchor.Top.Y, -Gap.Medium, Auto).Popping(0.4f);

    static SceneObject Card(int place, ChooseRewardCardsEventListener events, AudioSource speaker)
    {
        var dimmer = new CanvasGroup();
        var front = RewardCard.Front(CardWidth, dimmer);
        var back = CharacterCard.Frame("Cards/back", CardWidth).Inactive();
        var halo = Halo(Gold, CardWidth * 2.5f).With(new Underlay()).Inactive();
        var sparkles = new ParticlePlayer { OverrideScale = true, Scale = new(1.5f) };
        var sheet = Box("Sheet", front, back, sparkles);
        var turner = Box("Turner", dimmer, halo, sheet);
        var (turn, reveal) = (Sounds.One("card_turn"), Sounds.One("goods_received"));

        // Each card is a little later than the one before it.
        float dealt = 0.15f + place * 0.09f, turned = place * 0.07f;
        var graph = new StateGraph(MachineRole.Interface)
            .Bools(ArcadeRewardSelect.HideFront, ArcadeRewardSelect.HideFrontImmediate);
        graph.Base.State("Dealt")
            .Animates(sheet.Moves(new(0, -160)).Hold(dealt).To(Vector2.Zero, 0.35f, Ease.Overshoot),
                sheet.Fades(0).Hold(dealt).To(1, 0.1f), front.Shows(true), back.Shows(false), halo.Shows(false))
            .Raises(dealt, () => speaker.PlayOnce(turn))
            .To("Concealed", ArcadeRewardSelect.HideFrontImmediate)
            .To("Hiding", ArcadeRewardSelect.HideFront);
        graph.Base.State("Concealed")
            .Animates(front.Shows(false), back.Shows(true), sheet.Turns(0).To(2, 0.08f).To(-2, 0.16f).To(0, 0.08f).Hold(0.4f))
            .Loops().To("Revealing", Not(ArcadeRewardSelect.HideFrontImmediate));
        graph.Base.State("Hiding")
            .Animates(Turn(sheet, front, back, delay: turned, endScale: 1))
            .Raises(turned, () => speaker.PlayOnce(turn))
            .Raises(turned + 2 * HalfTurnSeconds, events.CardHiddenEvent)
            .To("Revealing", Not(ArcadeRewardSelect.HideFront));
        graph.Base.State("Revealing")
            .Animates([.. Turn(sheet, back, front, delay: 0, PickedScale), halo.Shows(false).Hold(HalfTurnSeconds).To(true)])
            .Raises(HalfTurnSeconds, () => speaker.PlayOnce(reveal))
            .Raises(HalfTurnSeconds, sparkles.OnShowParticleTrigger)
            .Raises(2 * HalfTurnSeconds, events.CardRevealedEvent);

        var mark = back.Add(Box("Mark", Rim(Gold).Inset(6, 11, 6, 1), Rim(Gold).Inset(8, 13, 8, 3)).Inactive());
        var card = Box("Card", new PointerArea(), turner.Animated(graph)).Sized(CardWidth, CardWidth * CharacterCard.Tallness);
        return card.With(new Button { SelectedMark = mark, Springy = card.Rect, Interactable = false });
    }

    static Tween[] Turn(SceneObject sheet, SceneObject from, SceneObject to, float delay, float endScale) =>
    [
        sheet.Stretches(Vector2.One).Hold(delay)
            .To(new(0, 1.1f), HalfTurnSeconds, Ease.In).To(new(endScale), 2 * HalfTurnSeconds, Ease.Overshoot),
        from.Shows(true).Hold(delay + HalfTurnSeconds).To(false),
        to.Shows(false).Hold(delay + HalfTurnSeconds).To(true),
    ];

    /// <summary>The cards slide into one pile, are cut three times, and fan out again.</summary>
    static StateGraph Shuffling(SceneObject[] cards, ChooseRewardCardsEventListener events, AudioSource speaker)
    {
        const float Pause = 0.15f, Slide = 0.25f, Cut = 0.11f, CutWidth = 150, CutDegrees = 9;
        const int Cuts = 3;
        List<Tween> clip = [];
        foreach (var (place, card) in cards.Index())
        {
            var pile = new Vector2(((Cards - 1) / 2f - place) * (CardWidth + CardGap), place * 3);
            var path = card.Moves(Vector2.Zero).Hold(Pause).To(pile, Slide);
            var tilt = card.Turns(0).Hold(Pause + Slide);
            for (int cut = 0; cut < Cuts; cut++)
            {
                float side = (place + cut) % 2 == 0 ? 1 : -1, reach = 0.6f + 0.4f * place / Cards;
                path.To(pile + new Vector2(side * reach * CutWidth, side * Gap.Small), Cut, Ease.Out).To(pile, Cut, Ease.In);
                tilt.To(-side * reach * CutDegrees, Cut, Ease.Out).To(0, Cut, Ease.In);
            }
            clip.AddRange(path.To(Vector2.Zero, Slide, Ease.Overshoot), tilt);
        }

        var sound = Sounds.One("card_shuffle");
        var graph = new StateGraph(MachineRole.Interface).Bools(ArcadeRewardSelect.Shuffle);
        graph.Base.State("Resting").To("Shuffling", ArcadeRewardSelect.Shuffle);
        graph.Base.State("Shuffling").Animates([.. clip])
            .Raises(Pause, () => speaker.PlayOnce(sound))
            .Raises(clip[0].Seconds, events.ShuffleFinishedEvent);
        return graph;
    }
}

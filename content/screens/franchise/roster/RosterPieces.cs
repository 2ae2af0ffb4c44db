using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the roster and its popups share: lists of cards, the card in the hand, the sell slot and prices.</summary>
static class RosterPieces
{
    public const float CardWidth = 112, SellWidth = 136;

    /// <summary>How much larger a card is in the line and in the hand.</summary>
    public const float Enlarged = 1.3f;

    const float HoldSeconds = 0.25f, CardGap = 12, RefusalHeight = 56;

    public static readonly Vector2 CardSize = new(CardWidth, CardWidth * ClubCard.Tallness);

    public static Template Skater => ClubCard.Template(CardWidth);
    public static Template Goalie => ClubCard.Template(CardWidth, goalie: true);

    public static Template Container => new(() =>
    {
        var container = new DragDropPlayerContainer { DragDelay = HoldSeconds };
        return Choosable(Box("Place", container), container.PickUpOrPutDown);
    });

    public static SceneObject CardList(out SceneObject grid)
    {
        grid = Grid(CardSize, CardGap, new CardsInView()).Padded(Gap.Tiny, CardGap);
        return Scrolling(grid);
    }

    /// <summary>What lights up behind the card at which the keys stand.</summary>
    public static SceneObject Halo(Color color, float width = 6) => Plate(color).Inset(-width).Inactive();

    /// <summary>Adds the card in the hand over all else of a focus scope, with the key that picks one up.</summary>
    public static DragPlayerHost AddHand(FrontEnd front, SceneObject scope, Func<PlayerCard, Widget?> likelyTarget)
    {
        var refusal = Plate(Night, Navy, Rim(Gold),
            Column(Gap.None, Label("", color: Gold).Take(out Text reason)).Padded(Gap.Large, Gap.Medium));
        var host = new DragPlayerHost { LikelyTarget = likelyTarget, Refusal = new() { Reason = reason } };
        refusal.With(host.Refusal).Place(Anchor.Bottom, 0, RefusalHeight, Auto, Auto).Popping().Inactive();
        var hand = Box("Hand", host, Sound("card_turn", whenShown: true), Plate(Night.Faded(0.45f)).Inset(4, -10, -4, 10))
            .Sized(CardSize).Rotated(6).Inactive();
        hand.Rect.Scale = new(Enlarged);
        scope.With(new PickUpKey { Scope = scope.Get<FocusScope>()! }, refusal, hand);
        front.Navigation.CustomBackMenus.Add(hand);
        return host;
    }

    public static SceneObject SellSlot(out SellPlayerArea area)
    {
        var card = Box("Card");
        var sell = PriceButton(Green, "Training", out var price).High(54);
        area = new() { SellingPrice = price, SellButton = sell.Get<Button>()!, CardHost = card };
        var empty = Plate(Night, Navy, Rim(Steel.Faded(0.5f)),
            Label(Term("Roster/DropToSell"), TextSize.Small, Steel).Wrapping().Inset(Gap.Small));
        var slot = Choosable(Box("Sell slot", area), area.PutDown).With(empty, card).Sized(CardSize);
        return Plate(Night.Faded(0.55f), null,
            Column(Gap.Medium, Headline(Term("Roster/Sell"), color: Gold), slot, sell).Padded(Gap.Small)).Wide(SellWidth);
    }

    /// <summary>A button that bears a price, after some words if it is given any.</summary>
    public static SceneObject PriceButton(Color color, string currency, out Text price, string? term = null)
    {
        var row = Row(Gap.Small, Headline("", 26).Take(out price), CurrencyIcon(currency).Sized(32, 32))
            .Inset(Gap.Small, 7, Gap.Small, 0);
        if (term is not null) row.Add(Headline(Term(term), 24)).SiblingIndex = 0;
        var button = PushButton("", color);
        button.Add(row).SiblingIndex = button.Get<Button>()!.LockedMark!.SiblingIndex;
        return button.Costing();
    }

    public static SceneObject Purse(string currency, out Text amount) => Plate(Night, Navy, Rim(Blue.Faded(0.6f)),
        CurrencyIcon(currency).Place(Anchor.Left, -2, 0, 40, 40),
        Headline("", TextSize.Body).Take(out amount).Inset(40, 0, Gap.Small, 0)).Sized(104, 38);

    /// <summary>Has a screen answer every change of the squad with a sound.</summary>
    public static void SoundChanges(FrontEnd front, SceneObject screen, string clip)
    {
        var sound = screen.Add(Sound(clip, whenShown: false));
        front.Navigation.OnSquadChanged.Add(sound, () =>
        {
            if (sound.ActiveAndEnabled) sound.Play();
        });
    }

    static AudioSource Sound(string clip, bool whenShown) =>
        new() { Clip = Sounds.One(clip), Group = AudioGroup.Interface, PlayWhenShown = whenShown };

    static SceneObject Choosable(SceneObject place, Action chosen)
    {
        var button = new Button { SelectedMark = Halo(White, 4), Springy = place.Rect };
        button.OnClick.Add(place, chosen);
        return place.With(new PointerArea(), button, button.SelectedMark);
    }
}

using static ZazovaZido.CurrencyCard;

namespace ZazovaZido;

// The cards: how they are made, fly to their places and are turned over.
public sealed partial class PackOpening
{
    /// <summary>The name, the use and the picture of a currency on its card.</summary>
    public sealed record CurrencyCardInfo(CurrencyType Currency, string NameKey, string DesciptionKey, Sprite CardImage);

    sealed record DealtCard(Card Card, CardItem Item, UiRect Container, UiRect Target);

    /// <summary>In units of flight: two a frame at sixty frames a second, until a card is this near its place.</summary>
    const float FlightSpeed = 120, ArrivalDistance = 0.3f;
    const float SecondsBetweenCards = 0.25f;

    /// <summary>Both have their pivot at the same point.</summary>
    public required SceneObject CardsContainer, CardTargetGroup;
    public required Template CardContainerTemplate, CardTargetTemplate, GenericCardTemplate, PlayerCardTemplate;
    public required Template GenericParticles, CashParticles, PucksParticles;
    public List<CurrencyCardInfo> CurrencyCardSettings = [];

    /// <summary>Without any, the cards are turned over with no flourish.</summary>
    public List<string> CardRarityStateName = [];
    public string CardStartStateName = FaceDownState, CardRevealStateName = RevealState;

    /// <summary>How many units of the canvas make one of flight.</summary>
    public float FlightUnit = 1;

    readonly List<DealtCard> cards = [];
    int revealedCards;

    /// <summary>Has each kind of particle drawn once, behind everything, before a card needs it.</summary>
    public void CacheParticles()
    {
        foreach (var particles in (Template[])[GenericParticles, CashParticles, PucksParticles]) PutBehind(particles, Owner);
    }

    public void EventCardFlipOnEdge(CardItem item)
    {
        if (item.PlayerCard is null) return;
        item.PlayerCard.SetActive(true);
        item.CardInsert.SetActive(false);
    }

    public void EventCardRevealed(CardItem item)
    {
        if (item.Index == cards.Count - 1) UiInput.Current.LetRead();
        if (CardRarityStateName is [])
        {
            EventCardRarityAnimFinished(item);
            return;
        }
        var card = cards[item.Index].Card;
        item.CardAnimator.Play($"{card.RarityType}");
        PutBehind(GenericParticles, item.Owner);
        if (card is CurrencyCard { Currency: CurrencyType.Cash }) PutBehind(CashParticles, item.Owner);
        if (card is CurrencyCard { Currency: CurrencyType.Pucks }) PutBehind(PucksParticles, item.Owner);
    }

    public void EventCardRarityAnimFinished(CardItem item)
    {
        revealedCards++;
        if (revealedCards == cards.Count) Finish();
    }

    static void PutBehind(Template particles, SceneObject parent) => particles.Copy(parent).SiblingIndex = 0;

    void MakeCards(Pack pack)
    {
        revealedCards = 0;
        foreach (var (index, card) in pack.Cards.Index())
        {
            var container = CardContainerTemplate.Copy(CardsContainer);
            container.SiblingIndex = 0;
            var item = GenericCardTemplate.Copy(container).Get<CardItem>()!;
            item.Index = index;
            if (card is CurrencyCard currency) Fill(item, currency);
            else Fill(item, (PlayerCard)card);
            cards.Add(new(card, item, container.Rect, CardTargetTemplate.Copy(CardTargetGroup).Rect));
        }
    }

    void Fill(CardItem item, CurrencyCard card)
    {
        item.CardText.Value = $"{card.Currency}";
        item.CardAmount.Value = card.Amount.GetLocalisedString();
        if (CurrencyCardSettings.Find(entry => entry.Currency == card.Currency) is not { } info) return;
        item.CardText.Value = Localisation.Get(info.NameKey);
        item.CardItemText.Value = Localisation.Get(info.DesciptionKey);
        item.CardImage.Sprite = info.CardImage;
    }

    /// <summary>His portrait is taken now, while the pack is still shut, and not in the middle of the turn.</summary>
    void Fill(CardItem item, PlayerCard card)
    {
        item.PlayerCard = item.CardInsert.Parent!.Add(PlayerCardTemplate.Build().Inactive());
        var view = item.PlayerCard.Get<PlayerCardView>()!;
        view.MenuAssetReferences = MenuAssetReferences;
        view.SetPlayer(card, forceCacheThumbnail: true);
    }

    void ClearCards()
    {
        foreach (var card in cards)
        {
            card.Container.Owner.DestroyNow();
            card.Target.Owner.DestroyNow();
        }
        cards.Clear();
    }

    IEnumerator<Wait> SpreadAndReveal()
    {
        while (!FlyOn()) yield return Wait.NextFrame;
        CurrentState = State.RevealingCards;
        if (cards is []) Finish();
        for (int next = 0; next < cards.Count; next++)
        {
            cards[next].Item.CardAnimator.Play(CardRevealStateName);
            yield return Wait.Seconds(SecondsBetweenCards);
        }
    }

    /// <summary>Says whether all have arrived.</summary>
    bool FlyOn()
    {
        bool arrived = true;
        foreach (var card in cards)
        {
            var way = card.Target.LocalPosition - card.Container.Position;
            float distance = way.Length();
            if (distance <= ArrivalDistance * FlightUnit) continue;
            card.Container.Position += way * MathF.Min(1, FlightSpeed * FlightUnit * Time.Delta / distance);
            arrived = false;
        }
        return arrived;
    }
}

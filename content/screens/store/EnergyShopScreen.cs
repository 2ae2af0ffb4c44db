using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The popup with all four ways to more energy.</summary>
static class EnergyShopScreen
{
    const float Width = 940, PriceIconSize = 34;

    public static void Add(FrontEnd front)
    {
        var refill = RefillCard(OfferCard.Small, turn: 0);
        var brief = UnlimitedCard(EnergyController.ShortItem, OfferCard.Small, turn: 1);
        var medium = UnlimitedCard(EnergyController.MediumItem, OfferCard.Small, turn: 2);
        var lasting = UnlimitedCard(EnergyController.LongItem, OfferCard.Small, turn: 3);
        refill.PriceRow.Add(Slot("Currency").Sized(PriceIconSize, PriceIconSize).Take(out Image priceIcon));
        var timer = Row(Gap.Small, Label(Term("EnergyStore/NextMatchIn"), TextSize.Large),
            Headline("", color: Gold).Take(out Text countdown));
        var newcomer = Paragraph("").Take(out Text freeForNewcomer);
        var advert = AdvertButton().Wide(PopupWidth * 0.7f).With(new CanvasGroup());
        var shop = new EnergyShopPopup
        {
            MenuNavigation = front.Navigation, MenuController = front.Get<MenuController>(),
            CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
            PurchaseConfirmPopup = front.Get<PurchaseConfirmPopup>(),
            VideoButton = advert.Get<Button>()!, VideoCanvasGroup = advert.Get<CanvasGroup>(),
            TimerPanel = timer, RefillsInTimerText = countdown, FreeForNewcomer = freeForNewcomer,
            RefillPrice = refill.Price, RefillCurrencyIcon = priceIcon,
            ShortInfiniteEnergyDuration = brief.Amount, ShortInfiniteEnergyPrice = brief.Price,
            MediumInfiniteEnergyDuration = medium.Amount, MediumInfiniteEnergyPrice = medium.Price,
            LongInfiniteEnergyDuration = lasting.Amount, LongInfiniteEnergyPrice = lasting.Price,
            RefillButton = refill.Button, FullMark = refill.Stamp(Term("Store/EnergyFull")),
            InfiniteEnergyButtons = [brief.Button, medium.Button, lasting.Button],
        };
        var cards = Row(Gap.Medium,
            refill.WhenPressed(shop.OnBuyRefillPressed).Root, brief.WhenPressed(shop.OnBuyShortPressed).Root,
            medium.WhenPressed(shop.OnBuyMediumPressed).Root, lasting.WhenPressed(shop.OnBuyLongPressed).Root);
        shop.VideoButton.OnClick.Add(shop, shop.OnWatchVideoPressed);
        var popup = Popup(Term("EnergyStore/Title"), Width, front.Navigation.ClosePopup, timer, newcomer, cards, advert);
        front.AddPopup("EnergyShop", popup, shop);
    }

    public static SceneObject AdvertButton() =>
        PushButton(Term("Adverts/Energy"), Violet, size: TextSize.Body).FilledIn(EnergyController.kBottleCapacity);

    /// <summary>Puts an amount of energy into a term.</summary>
    public static SceneObject FilledIn(this SceneObject words, long? energy)
    {
        var text = words.Below<LocalisedText>()!;
        text.Edit = translation => string.Format(Localisation.CurrentCulture, translation, energy);
        return words;
    }

    public static OfferCard RefillCard(Vector2 size, int turn)
    {
        var card = new OfferCard("Refill", Term("Exchanges/Refill"), Blue, size, turn, forRealMoney: false);
        card.Amount.Owner.Add(new LocalisedText("Store/RefillAmount"));
        card.Amount.Owner.FilledIn(EnergyController.Instance!.RefillGivenCurrency?.Amount);
        return card;
    }

    public static OfferCard UnlimitedCard(string item, Vector2 size, int turn) =>
        new(item, Term("Store/UnlimitedEnergy"), Color.Lerp(Red, Violet, 0.35f), size, turn, forRealMoney: true);
}

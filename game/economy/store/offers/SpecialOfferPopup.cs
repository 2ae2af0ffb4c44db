namespace ZazovaZido;

/// <summary>Presents the special offer that is ready, whose countdown begins as it opens.</summary>
public sealed class SpecialOfferPopup : Component
{
    const float RefreshSeconds = 1;

    public required MenuNavigation MenuNavigation;
    public required MenuController MenuController;
    public required Text Price, Timer, CashAmount, PucksAmount;
    public required Image PackImage;
    public Text? WorthValue;

    SpecialOffer? _offer;

    static SpecialOfferController Offers => SpecialOfferController.Instance!;

    public void Refresh()
    {
        if (_offer is null) return;
        Price.Value = _offer.LocalisedPriceString;
        Timer.Value = Offers.TimeRemaining.GetCountdownString();
        CashAmount.Value = $"x{_offer.Cash.Amount.GetLocalisedString()}";
        PucksAmount.Value = $"x{_offer.Pucks.Amount.GetLocalisedString()}";
        WorthValue?.Value = _offer.WorthText;
        PackImage.Sprite = MenuAssetReferences.Instance.GetPackSprite(_offer.RewardPackVirtualItemInfo);
    }

    public void OnBuyButtonPressed()
    {
        MenuNavigation.ClosePopup();
        if (_offer is not null && Offers.OfferActive) MenuController.Buy(_offer);
    }

    protected override void WhenEnabled()
    {
        // It also comes back from under another popup, which must not wind the countdown up again.
        if (!Offers.OfferActive) Offers.TriggerOffer();
        _offer = Offers.FindActiveOffer();
        Refresh();
        Repeat(CountDown, RefreshSeconds, RefreshSeconds).UntilHidden();
    }

    protected override void WhenDisabled() => SpecialOfferController.Instance?.Save();

    void CountDown()
    {
        if (Offers.OfferActive) Refresh();
        else MenuNavigation.PopupHide(Owner);
    }
}

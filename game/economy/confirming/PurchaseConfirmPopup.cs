using Nimbar.Economy;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>Asks before one currency is exchanged for another, and makes the exchange.</summary>
public sealed class PurchaseConfirmPopup : Component
{
    public required MenuNavigation MenuNavigation;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public required Image GivenCurrencyIcon;
    public required Text GivenAmount, TakenAmount;

    /// <summary>To be set before the popup is shown.</summary>
    public CurrencyExchange? CurrencyExchange;

    public void Ask(CurrencyExchange exchange)
    {
        CurrencyExchange = exchange;
        MenuNavigation.PopupShow(Owner);
    }

    public void ConfirmButton()
    {
        if (CurrencyExchange is not { } exchange) return;
        bool bought = exchange.Buy();
        MenuNavigation.ClosePopup();
        if (bought) CurrencyReceivedPopup.Show(exchange.GivenCurrency);
        else CannotAffordPurchasePopup.Show(exchange.TakenCurrency.Currency!);
        Report(exchange, bought);
    }

    public void CancelButton()
    {
        MenuNavigation.ClosePopup();
        StoreAction(StoreActionType.PurchaseCancelled, CurrencyExchange?.ID ?? "", "");
    }

    /// <summary>Tells the statistics how an attempt at an exchange has ended.</summary>
    public static void Report(CurrencyExchange exchange, bool bought)
    {
        StoreAction(bought ? StoreActionType.PurchaseCompleted : StoreActionType.PurchaseFailed, exchange.ID, "");
        if (bought) CurrencyConverted(exchange);
    }

    protected override void WhenEnabled()
    {
        if (CurrencyExchange is not { } exchange) return;
        GivenCurrencyIcon.Sprite = MenuAssetReferences.Instance.GetCurrencyIcon(exchange.GivenCurrencyObject.ID);
        GivenAmount.Value = exchange.GivenCurrency.Amount.GetLocalisedString();
        TakenAmount.Value = EconomyController.Instance!.GetCurrencyAmountString(exchange.TakenCurrency);
    }
}

using Nimbar.Economy;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>
/// Asks before one currency is exchanged for another, and makes the exchange; or before anything else that costs pucks.
/// </summary>
public sealed class PurchaseConfirmPopup : Component
{
    /// <param name="IsOffered">The question goes away with the offer.</param>
    /// <param name="Buy">Pays and delivers, or says what is missing.</param>
    public sealed record Purchase(
        string ID, string Goods, Sprite? Picture, Currency.CurrencyPair Price, Func<bool> IsOffered, Action Buy);

    public required MenuNavigation MenuNavigation;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public required Image GivenCurrencyIcon;
    public required Text GivenAmount, TakenAmount;

    /// <summary>To be set before the popup is shown.</summary>
    public CurrencyExchange? CurrencyExchange
    {
        get;
        set
        {
            field = value;
            purchase = null;
            isOffered = null;
        }
    }

    Purchase? purchase;
    Func<bool>? isOffered;

    /// <param name="whileOffered">The question goes away with the offer. Without it, the exchange is always there.</param>
    public void Ask(CurrencyExchange exchange, Func<bool>? whileOffered = null)
    {
        CurrencyExchange = exchange;
        isOffered = whileOffered;
        Show();
    }

    /// <summary>Whoever can't afford it hears that from the purchase itself.</summary>
    public void Ask(Purchase wanted)
    {
        if (!wanted.IsOffered()) return;
        if (!wanted.Price.IsAffordable)
        {
            wanted.Buy();
            return;
        }
        CurrencyExchange = null;
        purchase = wanted;
        isOffered = wanted.IsOffered;
        Show();
    }

    public void ConfirmButton()
    {
        if (CurrencyExchange is { } exchange) Make(exchange);
        else if (purchase is { } wanted)
        {
            MenuNavigation.PopupHideAll();
            wanted.Buy();
        }
    }

    public void CancelButton()
    {
        MenuNavigation.ClosePopup();
        StoreAction(StoreActionType.PurchaseCancelled, CurrencyExchange?.ID ?? purchase?.ID ?? "", "");
    }

    /// <summary>Tells the statistics how an attempt at an exchange has ended.</summary>
    public static void Report(CurrencyExchange exchange, bool bought)
    {
        StoreAction(bought ? StoreActionType.PurchaseCompleted : StoreActionType.PurchaseFailed, exchange.ID, "");
        if (bought) CurrencyConverted(exchange);
    }

    protected override void WhenEnabled()
    {
        if (purchase is { } wanted)
        {
            GivenCurrencyIcon.Sprite = wanted.Picture;
            GivenAmount.Value = wanted.Goods;
            TakenAmount.Value = EconomyController.Instance!.GetCurrencyAmountString(wanted.Price);
        }
        if (CurrencyExchange is not { } exchange) return;
        GivenCurrencyIcon.Sprite = MenuAssetReferences.Instance.GetCurrencyIcon(exchange.GivenCurrencyObject.ID);
        GivenAmount.Value = exchange.GivenCurrency.Amount.GetLocalisedString();
        TakenAmount.Value = EconomyController.Instance!.GetCurrencyAmountString(exchange.TakenCurrency);
    }

    protected override void Step()
    {
        if (isOffered?.Invoke() == false && MenuNavigation.ShownPopup == Owner) CancelButton();
    }

    void Make(CurrencyExchange exchange)
    {
        bool bought = exchange.Buy();
        MenuNavigation.ClosePopup();
        if (bought) CurrencyReceivedPopup.Show(exchange.GivenCurrency);
        else CannotAffordPurchasePopup.Show(exchange.TakenCurrency.Currency!);
        Report(exchange, bought);
    }

    /// <summary>No leads back to the popup that asked.</summary>
    void Show()
    {
        if (MenuNavigation.ShownPopup is null) MenuNavigation.PopupShow(Owner);
        else MenuNavigation.PopupNavigateForward(Owner);
    }
}

using Nimbar.Economy;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>A tab that sells one currency for another, and maybe for real money too.</summary>
public sealed class StoreCurrencyExchange : CurrencyIAPStore
{
    public sealed record CurrencyPack(Text CurrencyAmount, Text Cost);

    /// <summary>One for each exchange of the currency, and one for each of its purchases.</summary>
    public required CurrencyPack[] CurrencyPacks;
    public CurrencyIAPPack[] CurrencyIAPPacks = [];
    public required string CurrencyName;
    public required PurchaseConfirmPopup PurchaseConfirmPopup;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;

    /// <summary>For a currency that the bar over the menus doesn't show.</summary>
    public Text? Balance;

    protected override Currency? SoldCurrency => Economy.GetCurrency(CurrencyName);

    static EconomyController Economy => EconomyController.Instance!;

    public override void Refresh()
    {
        if (FindCurrency() is not { } currency) return;
        Balance?.Value = currency.DisplayBalance.GetLocalisedString();
        foreach (var (index, pack) in CurrencyPacks.Index())
        {
            var exchange = currency.GetCurrencyExchange(index)!;
            pack.CurrencyAmount.Value = Economy.GetCurrencyAmountString(exchange.GivenCurrency);
            pack.Cost.Value = Economy.GetCostColoredCurrencyAmountString(exchange.TakenCurrency);
        }
        Fill(CurrencyIAPPacks);
    }

    public void Buy(int currencyPackIndex)
    {
        if (CurrencyPacks.ElementAtOrDefault(currencyPackIndex) is null) Log.Error("currencyPackIndex out of range");
        else if (FindCurrency()?.GetCurrencyExchange(currencyPackIndex) is { } exchange) Offer(exchange);
    }

    public void BuyIAP(int currencyIAPPackIndex)
    {
        if (CurrencyIAPPacks.ElementAtOrDefault(currencyIAPPackIndex) is null) Log.Error("currencyIAPPackIndex out of range");
        else if (FindCurrency()?.GetInAppPurchase(currencyIAPPackIndex) is { } purchase) MenuController.Buy(purchase);
    }

    protected override void Created()
    {
        base.Created();

        // After one purchase the next may be out of reach, and its price must turn red.
        Listen(Currency.Events.OnBalanceChange, (_, _, _) => Refresh());
    }

    void Offer(CurrencyExchange exchange)
    {
        StoreAction(StoreActionType.TapOnItem, CurrencyName, exchange.ID);
        if (exchange.TakenCurrency.IsAffordable)
        {
            PurchaseConfirmPopup.Ask(exchange);
            return;
        }
        PurchaseConfirmPopup.Report(exchange, bought: false);
        CannotAffordPurchasePopup.Show(exchange.TakenCurrency.Currency!);
    }

    Currency? FindCurrency()
    {
        if (SoldCurrency is { } currency) return currency;
        Log.Error($"Couldn't get currency named {CurrencyName}");
        return null;
    }
}

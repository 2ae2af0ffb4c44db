using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.CurrencyExchange;

namespace Nimbar.Economy;

/// <summary>An offer of one currency for another. It is found through the currency that it gives.</summary>
public sealed class CurrencyExchange(nint ptr, Currency givenCurrency, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize)
{
    public string ID => field ??= tkEconomyCurrencyExchange_getID(Ptr)!;
    public bool CanBuy => tkEconomyCurrencyExchange_canBuy(Ptr);
    public Currency GivenCurrencyObject => givenCurrency;
    public Currency.CurrencyPair GivenCurrency => new(givenCurrency, tkEconomyCurrencyExchange_getGivenCurrencyAmount(Ptr));
    public Currency.CurrencyPair TakenCurrency => new(TakenCurrencyObject, tkEconomyCurrencyExchange_getTakenCurrencyAmount(Ptr));

    Currency? TakenCurrencyObject =>
        field ??= CurrencyCollection.GetOrSetCurrency(tkEconomyCurrencyExchange_getTakenCurrency(Ptr));

    /// <summary>False, and nothing changes, when the player can't afford it.</summary>
    public bool Buy() => tkEconomyCurrencyExchange_buy(Ptr);

    public override string ToString() => this.ToStringParams(
        ("ID", ID), ("CanBuy", CanBuy), ("GivenCurrency", GivenCurrency), ("TakenCurrency", TakenCurrency));
}

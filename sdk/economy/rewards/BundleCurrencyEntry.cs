/*
 * Wraps a bundle entry that gives a currency, reading the currency and its amount together in one
 * native call when the entry is created.
 */
using Nimbar.Helpers;
using static Nimbar.Native.Economy.BundleCurrencyEntry;

namespace Nimbar.Economy;

/// <summary>An amount of a currency in a bundle.</summary>
public sealed class BundleCurrencyEntry(nint ptr) : BundleEntry(ptr)
{
    public Currency.CurrencyPair GivenCurrency { get; } =
        new(CurrencyCollection.GetOrSetCurrency(tkEconomyBundleCurrencyEntry_getGivenCurrency(ptr, out long amount)), amount);

    public override string ToString() => this.ToStringParams(("GivenCurrency", GivenCurrency));
}

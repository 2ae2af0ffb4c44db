/*
 * Wraps the native bonus that pays out a currency, reading the currency and its amount in one
 * native call on first use and keeping the pair.
 */
using Nimbar.Helpers;
using static Nimbar.Native.Economy.CurrencyLevelBonus;

namespace Nimbar.Economy;

/// <summary>A level's bonus of a currency.</summary>
public sealed class CurrencyLevelBonus(nint ptr) : LevelBonus(ptr)
{
    public Currency.CurrencyPair GivenCurrency => field ??=
        new(CurrencyCollection.GetOrSetCurrency(tkEconomyCurrencyLevelBonus_getGivenCurrency(Ptr, out int amount)), amount);

    public override string ToString() => this.ToStringParams(("GivenCurrency", GivenCurrency));
}

using static Nimbar.Economy.Currency;

namespace ZazovaZido;

/// <summary>An amount of a currency, seen as a price.</summary>
public static class CurrencyPairExtensions
{
    extension(CurrencyPair price)
    {
        public bool IsAffordable => price.Currency?.Balance >= price.Amount;
    }
}

/*
 * Awards an amount of a currency, and counts as given only if Award reports more than 0. Both
 * describing methods return the nominal amount, not what an award really added.
 */
namespace Blueline.Platform.Economy;

/// <summary>So much of a currency.</summary>
public sealed class CurrencyGrant(Currency currency, int amount) : Grant
{
    public Currency Currency => currency;
    public int Amount => amount;

    public override bool Give() => currency.Award(amount) > 0;

    [Export("tkEconomyCurrencyLevelBonus_getGivenCurrency")]
    public Currency Describe(out int given)
    {
        given = amount;
        return currency;
    }

    [Export("tkEconomyBundleCurrencyEntry_getGivenCurrency")]
    public Currency DescribeEntry(out long given)
    {
        given = amount;
        return currency;
    }
}

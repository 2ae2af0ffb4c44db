namespace Blueline.Platform.Economy;

/// <summary>Gives so much of one currency for a price in another.</summary>
public sealed class Exchange(string id, Currency given, int amount, Currency taken, int price)
{
    [Export("tkEconomyCurrencyExchange_getID")]
    public string ID => id;

    [Export("tkEconomyCurrencyExchange_getGivenCurrencyAmount")]
    public int Amount => amount;

    [Export("tkEconomyCurrencyExchange_getTakenCurrency")]
    public Currency Taken => taken;

    [Export("tkEconomyCurrencyExchange_getTakenCurrencyAmount")]
    public int Price => price;

    [Export("tkEconomyCurrencyExchange_canBuy")]
    public bool CanBuy => taken.Balance >= price;

    [Export("tkEconomyCurrencyExchange_buy")]
    public bool Buy()
    {
        if (!taken.Pay(price)) return false;
        given.Award(amount);
        return true;
    }
}

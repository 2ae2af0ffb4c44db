using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Prices in real money as the player reads them.</summary>
public static class PriceExtensions
{
    /// <summary>Empty when the store can't say.</summary>
    public static string GetLocalisedPrice(this InAppPurchase? purchase) =>
        string.IsNullOrEmpty(purchase?.Price) ? "" : purchase.PriceValue.GetLocalisedPrice();

    /// <summary>Whether the player could pay for it now, where the store takes play money.</summary>
    public static bool IsWithinPurse(this InAppPurchase purchase) =>
        TestStoreQuestion.PlayMoney is not { } money || purchase.PriceValue <= ToDollars(money.Balance);

    public static double ToDollars(long cents) => cents / 100.0;

    public static string GetLocalisedPrice(this double dollars) => Localisation.Format("Generic/Price", dollars);
}

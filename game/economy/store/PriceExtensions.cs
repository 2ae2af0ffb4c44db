using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Prices in real money as the player reads them.</summary>
public static class PriceExtensions
{
    /// <summary>Empty when the store can't say.</summary>
    public static string GetLocalisedPrice(this InAppPurchase? purchase) =>
        string.IsNullOrEmpty(purchase?.Price) ? "" : purchase.PriceValue.GetLocalisedPrice();

    public static string GetLocalisedPrice(this double dollars) => Localisation.Format("Generic/Price", dollars);
}

using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The texts of an offer of currency for real money, with what that money buys in the smallest packs.</summary>
public sealed record CurrencyIAPPack(Text CurrencyAmount, Text Cost, SceneObject NonDiscountedPrice, Text NonDiscountedPriceText)
{
    /// <summary>None while the store has not named both prices.</summary>
    public static int? GetRoundedNonDiscountedGivenCurrencyAmount(long cheapestAmount, double cheapestPrice, double price)
    {
        if (cheapestPrice <= 0 || price <= 0) return null;
        float rate = (float)(cheapestAmount / cheapestPrice);
        return ((int)((float)price * rate)).RoundToNearestRelevantScale();
    }

    /// <param name="packs">One for each of the currency's purchases, which stand cheapest first.</param>
    public static void Fill(IReadOnlyList<CurrencyIAPPack> packs, Currency currency)
    {
        foreach (var (index, pack) in packs.Index()) pack.Show(currency.GetInAppPurchase(index)!, currency.GetInAppPurchase(0)!);
    }

    void Show(CurrencyInAppPurchase purchase, CurrencyInAppPurchase cheapest)
    {
        CurrencyAmount.Value = EconomyController.Instance!.GetCurrencyAmountString(purchase.GivenCurrency);
        Cost.Value = purchase.Price ?? "";
        int? plainAmount = purchase == cheapest || string.IsNullOrEmpty(purchase.Price) ? null
            : GetRoundedNonDiscountedGivenCurrencyAmount(cheapest.GivenCurrency.Amount, cheapest.PriceValue, purchase.PriceValue);
        NonDiscountedPrice.SetActive(plainAmount is not null);
        NonDiscountedPriceText.Value = plainAmount?.GetLocalisedString() ?? "";
    }
}

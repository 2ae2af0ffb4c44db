using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The texts of an offer of currency for real money, with what that money buys in the smallest packs.</summary>
public sealed record CurrencyIAPPack(Text CurrencyAmount, Text Cost, SceneObject NonDiscountedPrice, Text NonDiscountedPriceText)
{
    public void Show(CurrencyInAppPurchase purchase, int? nonDiscountedAmount)
    {
        CurrencyAmount.Value = EconomyController.Instance!.GetCurrencyAmountString(purchase.GivenCurrency);
        Cost.Value = purchase.Price ?? "";
        NonDiscountedPrice.SetActive(nonDiscountedAmount is not null);
        NonDiscountedPriceText.Value = nonDiscountedAmount?.GetLocalisedString() ?? "";
    }
}

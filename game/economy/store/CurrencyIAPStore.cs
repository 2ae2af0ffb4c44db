using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>A tab that sells packs of a currency for real money, and compares each with the smallest.</summary>
public abstract class CurrencyIAPStore : Component
{
    public required MenuController MenuController;

    /// <summary>Its purchases stand cheapest first.</summary>
    public CurrencyInAppPurchase? CheapestIAP => SoldCurrency?.GetInAppPurchase(0);
    public double CheapestIAPPrice => GetPackPriceValue(0);
    public long CheapestIAPGivenCurrency => CheapestIAP?.GivenCurrency.Amount ?? 0;

    protected abstract Currency? SoldCurrency { get; }

    public double GetPackPriceValue(int packIndex) => SoldCurrency?.GetInAppPurchase(packIndex)?.PriceValue ?? 0;

    /// <summary>What a pack's price would buy in the smallest packs; none while the store has not named both prices.</summary>
    public int? GetRoundedNonDiscountedGivenCurrencyAmount(int packIndex) =>
        AmountFor(GetPackPriceValue(packIndex), CheapestIAPGivenCurrency, CheapestIAPPrice);

    public static int? AmountFor(double price, long cheapestAmount, double cheapestPrice)
    {
        if (cheapestPrice <= 0 || price <= 0) return null;
        float rate = (float)(cheapestAmount / cheapestPrice);
        return ((int)((float)price * rate)).RoundToNearestRelevantScale();
    }

    public abstract void Refresh();

    protected override void Created() => Listen(Localisation.OnLanguageChanged, Refresh);
    protected sealed override void WhenEnabled() => Refresh();

    /// <param name="packs">One for each of the currency's purchases.</param>
    protected void Fill(IReadOnlyList<CurrencyIAPPack> packs)
    {
        foreach (var (index, pack) in packs.Index())
        {
            var purchase = SoldCurrency!.GetInAppPurchase(index)!;
            bool isCompared = index > 0 && !string.IsNullOrEmpty(purchase.Price);
            pack.Show(purchase, isCompared ? GetRoundedNonDiscountedGivenCurrencyAmount(index) : null);
        }
    }
}

/// <summary>The texts of an offer of currency for real money, with what that money buys in the smallest packs.</summary>
public sealed record CurrencyIAPPack(Text CurrencyAmount, Text Cost, SceneObject NonDiscountedPrice, Text NonDiscountedPriceText)
{
    public void Show(CurrencyInAppPurchase purchase, int? nonDiscountedAmount)
    {
        CurrencyAmount.Value = EconomyController.Instance!.GetCurrencyAmountString(purchase.GivenCurrency);
        Cost.Value = purchase.GetLocalisedPrice();
        NonDiscountedPrice.SetActive(nonDiscountedAmount is not null);
        NonDiscountedPriceText.Value = nonDiscountedAmount?.GetLocalisedString() ?? "";
    }
}

using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The tab that sells golden pucks for real money.</summary>
public sealed class StorePucks : CurrencyIAPStore
{
    /// <summary>One for each purchase of the currency.</summary>
    public required CurrencyIAPPack[] PuckPacks;

    protected override Currency SoldCurrency => EconomyController.Instance!.GetPucksCurrency()!;

    public override void Refresh() => Fill(PuckPacks);

    public void Buy(int puckPackIndex)
    {
        var purchase = SoldCurrency.GetInAppPurchase(puckPackIndex)!;
        Metrics.StoreAction(Metrics.StoreActionType.TapOnItem, nameof(Store.Tab.Pucks), purchase.ID);
        MenuController.Buy(purchase);
    }
}

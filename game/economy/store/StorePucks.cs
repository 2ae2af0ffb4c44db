using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The tab that sells golden pucks for real money.</summary>
public sealed class StorePucks : Component
{
    public required MenuController MenuController;

    /// <summary>One for each purchase of the currency.</summary>
    public required CurrencyIAPPack[] PuckPacks;

    static Currency Pucks => EconomyController.Instance!.GetPucksCurrency()!;

    public void Refresh() => CurrencyIAPPack.Fill(PuckPacks, Pucks);

    public void Buy(int puckPackIndex)
    {
        var purchase = Pucks.GetInAppPurchase(puckPackIndex)!;
        Metrics.StoreAction(Metrics.StoreActionType.TapOnItem, nameof(Store.Tab.Pucks), purchase.ID);
        MenuController.Buy(purchase);
    }

    protected override void WhenEnabled() => Refresh();
}

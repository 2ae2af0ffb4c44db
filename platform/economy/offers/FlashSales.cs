namespace Blueline.Platform.Economy;

/// <summary>The sales that are on.</summary>
public sealed class FlashSales
{
    readonly Shop shop;
    readonly List<FlashSale> sales = [];

    internal FlashSales(Shop shop, Catalogue catalogue)
    {
        this.shop = shop;
        foreach (var (id, entry) in catalogue.FlashSales) Start(id, entry);
    }

    public void Start(string id, FlashSaleEntry entry) => sales.Add(new(shop, id, entry));

    /// <summary>The first of the highest priority among those that the player could take.</summary>
    [Export("tkEconomyFlashSaleInfo_getPreferredFlashSale")]
    public FlashSale? Preferred(string group, bool overrideDependency) =>
        sales.Where(sale => sale.Group == group && sale.CanBeOffered(overrideDependency)).MaxBy(sale => sale.Priority);
}

namespace Blueline.Platform.Economy;

/// <summary>One item at a lower price.</summary>
public sealed class FlashSale(Shop shop, string id, FlashSaleEntry entry)
{
    [Export("tkEconomyFlashSaleInfo_getID")]
    public string ID => id;

    [Export("tkEconomyFlashSaleInfo_getGroupID")]
    public string Group => entry.Group;

    [Export("tkEconomyFlashSaleInfo_getOfferItem")]
    public ItemDefinition Definition { get; } = shop.Items.Find(entry.Item)!;

    [Export("tkEconomyFlashSaleInfo_getOfferPrice")]
    public int Price => entry.Price;

    [Export("tkEconomyFlashSaleInfo_getPriority")]
    public FlashSalePriority Priority => entry.Priority;

    [Export("tkEconomyFlashSaleInfo_canAfford")]
    public bool CanAfford => Definition.Currency?.Balance >= Price;

    [Export("tkEconomyFlashSaleInfo_getDiscountPercentage")]
    public float DiscountPercentage => 100f * (Definition.Price - Price) / Definition.Price;

    [Export("tkEconomyFlashSaleInfo_canBeOffered")]
    public bool CanBeOffered(bool overrideDependency) =>
        Definition.IsOffered(shop.Stock.Root, overwrite: false, overrideDependency);

    [Export("tkEconomyFlashSaleInfo_buy")]
    public bool Buy(Inventory inventory, bool overwrite, bool autoEquip, bool overrideDependency, out Item? item)
    {
        item = Definition.Sell(Price, inventory, overwrite, autoEquip, overrideDependency);
        return item is not null;
    }
}

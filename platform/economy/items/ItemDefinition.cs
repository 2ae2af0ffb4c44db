/*
 * Decides whether a kind of item may be bought or given, and makes the copy. Buy and BuyFor go
 * through Sell, which checks the level and the inventory and then takes the payment; Gift checks
 * only the inventory. All of them end in Hand, which replaces an older copy if asked, adds the new
 * one to the stock and may equip it. Currencies are looked up in the wallet on each use, and the
 * other figures come straight from the catalogue entry.
 */
namespace Blueline.Platform.Economy;

/// <summary>A kind of item, and the rules by which a copy of it is bought or given.</summary>
public sealed class ItemDefinition(Shop shop, string id, ItemEntry entry)
{
    /// <summary>The unit of items that the clock uses up. Their life is kept in seconds all the same.</summary>
    const string TimeUnits = "_Minutes_";

    /// <summary>
    /// Filled from outside; this class only reads it.
    /// </summary>
    internal readonly List<Product> Products = [];

    [Export("tkEconomyVirtualItemInfo_getID")]
    public string ID => id;

    [Export("tkEconomyVirtualItemInfo_getItemGroupID")]
    public string Group => entry.Group;

    [Export("tkEconomyVirtualItemInfo_getPurchaseCurrency")]
    public Currency? Currency => shop.Wallet.Find(entry.Currency);

    [Export("tkEconomyVirtualItemInfo_isVariablePrice")]
    public bool HasVariablePrice => entry.HighestPrice is not null;

    [Export("tkEconomyVirtualItemInfo_getPurchaseCurrencyAmountVariableMin")]
    public int LowestPrice => entry.Price;

    /// <summary>A buyer who names no price pays the highest.</summary>
    [Export("tkEconomyVirtualItemInfo_getPurchaseCurrencyAmount")]
    [Export("tkEconomyVirtualItemInfo_getPurchaseCurrencyAmountVariableMax")]
    public int Price => entry.HighestPrice ?? entry.Price;

    [Export("tkEconomyVirtualItemInfo_isOnSale")]
    public bool OnSale => entry.OnSale;

    [Export("tkEconomyVirtualItemInfo_getLevelAvailableAt")]
    public int Level => entry.Level;

    /// <summary>
    /// A fleeting item never stays in the inventory, so owning one can't stand in the way of the
    /// next.
    /// </summary>
    [Export("tkEconomyVirtualItemInfo_isMultipleOwnershipAllowed")]
    public bool Multiple => entry.Multiple || entry.Fleeting;

    [Export("tkEconomyVirtualItemInfo_getDeliveryTime")]
    public int DeliverySeconds => entry.DeliverySeconds;

    [Export("tkEconomyVirtualItemInfo_getRushCurrency")]
    public Currency? RushCurrency => shop.Wallet.Find(entry.RushCurrency);

    [Export("tkEconomyVirtualItemInfo_isConsumable")]
    public bool IsConsumable => Units is not null;

    [Export("tkEconomyVirtualItemInfo_getConsumptionUnits")]
    public string? Units => entry.Units;

    [Export("tkEconomyVirtualItemInfo_getConsumableLife")]
    public int Life => entry.Life;

    [Export("tkEconomyVirtualItemInfo_getInventorySlotCount")]
    public int SlotCount => entry.Slots?.Values.Sum(slots => slots.Count) ?? 0;

    [Export("tkEconomyVirtualItemInfo_getXPMultiplier")]
    public float XPMultiplier => entry.XPMultiplier;

    [Export("tkEconomyVirtualItemInfo_getGamePerformanceData")]
    public int[]? Data => entry.Data;

    [Export("tkEconomyVirtualItemInfo_getIAPCount")]
    public int ProductCount => Products.Count;

    internal bool IsTimed => Units == TimeUnits;
    internal Dictionary<string, SlotsEntry>? Slots => entry.Slots;

    /// <summary>Stands for every copy of a fleeting item, which is gone as soon as it has come.</summary>
    Item Receipt => field ??= new(shop, this, shop.Stock.Root, new() { Delivered = true }) { IsOwned = false };

    [Export("tkEconomyVirtualItemInfo_getIAPByIndex")]
    public Product? ProductAt(int index) => Products.At(index);

    /// <summary>
    /// A currency that isn't listed gets 1, which leaves an award as it is; for a bonus the same is
    /// 0.
    /// </summary>
    [Export("tkEconomyVirtualItemInfo_getCurrencyMultiplier")]
    public float MultiplierOf(string currency) => entry.CurrencyMultipliers.GetValueOrDefault(currency, 1);

    [Export("tkEconomyVirtualItemInfo_getCurrencyBonus")]
    public int BonusOf(string currency) => entry.CurrencyBonuses.GetValueOrDefault(currency);

    /// <summary>
    /// Asks for the lowest price only, so with a variable price a true answer doesn't promise that
    /// Buy, which pays the highest, can be afforded. Without a currency the comparison is with null
    /// and so false.
    /// </summary>
    [Export("tkEconomyVirtualItemInfo_canBuy")]
    public bool CanBuy(Inventory inventory) =>
        Currency?.Balance >= LowestPrice && IsOffered(inventory, overwrite: false, overrideDependency: false);

    [Export("tkEconomyVirtualItemInfo_buy")]
    public bool Buy(Inventory inventory, bool overwrite, bool autoEquip, out Item? item) =>
        BuyFor(Price, inventory, overwrite, autoEquip, out item);

    [Export("tkEconomyVirtualItemInfo_buyVariable")]
    public bool BuyFor(int price, Inventory inventory, bool overwrite, bool autoEquip, out Item? item)
    {
        // With a price of 100 and a highest price of 150, anything from 100 to 150 will do.
        // Without a highest price both bounds are equal and only the exact price passes.
        bool fair = price >= LowestPrice && price <= Price;
        item = fair ? Sell(price, inventory, overwrite, autoEquip, overrideDependency: false) : null;
        return item is not null;
    }

    [Export("tkEconomyVirtualItemInfo_gift")]
    public bool Gift(Inventory inventory, bool overwrite, bool autoEquip, bool overrideDependency, out Item? item)
    {
        item = Fits(inventory, overwrite, overrideDependency) ? Hand(inventory, overwrite, autoEquip) : null;
        return item is not null;
    }

    internal bool IsOffered(Inventory inventory, bool overwrite, bool overrideDependency) =>
        shop.Experience.CurrentLevel >= Level && Fits(inventory, overwrite, overrideDependency);

    /// <summary>
    /// The inventory must still exist, which one belonging to a used-up item doesn't. A copy
    /// already there is an obstacle unless several are allowed or it is to be overwritten. A
    /// required item counts even before it is delivered.
    /// </summary>
    internal bool Fits(Inventory inventory, bool overwrite, bool overrideDependency) =>
        inventory.Exists
        && (Multiple || overwrite || !inventory.Has(id))
        && (overrideDependency || entry.Requires is null || inventory.Has(entry.Requires));

    /// <summary>
    /// Payment comes after every check and right before the handover, so a refused sale costs
    /// nothing. The price isn't compared with the entry's range here; BuyFor does that.
    /// </summary>
    internal Item? Sell(int price, Inventory inventory, bool overwrite, bool autoEquip, bool overrideDependency) =>
        IsOffered(inventory, overwrite, overrideDependency) && Currency?.Pay(price) == true
            ? Hand(inventory, overwrite, autoEquip)
            : null;

    /// <summary>Overwriting replaces a copy of this very kind and no other; the time left on it isn't lost.</summary>
    Item Hand(Inventory inventory, bool overwrite, bool autoEquip)
    {
        // Nothing is added to the stock. The game learns of the purchase by the event, and the
        // shared receipt isn't null, so callers see a success.
        if (entry.Fleeting)
        {
            shop.Events.Economy_OnVirtualItemGranted(Receipt);
            return Receipt;
        }
        var replaced = overwrite ? inventory.Find(id) : null;
        // Has to be read before the old copy is discarded. With a life of 3600 and 600 left on the
        // old copy, the new one gets 4200. Uses left on an item that isn't timed are not carried
        // over.
        int timeLeft = IsTimed ? replaced?.RemainingLife ?? 0 : 0;
        // Takes along whatever the old copy's own inventory holds, and frees its slot for the new
        // copy.
        replaced?.Discard();

        var item = shop.Stock.Add(this, inventory, Life + timeLeft);
        shop.Events.Economy_OnVirtualItemGranted(item);
        // Without overwriting, a copy that finds no empty slot stays unequipped. With it, the
        // group's first slot is used even if a different item is there.
        if (autoEquip) inventory.SlotFor(Group, evenIfTaken: overwrite)?.Equip(item);
        return item;
    }
}

/*
 * Wraps one kind of item and offers the ways to acquire a copy: buying at a fixed price, buying at
 * a chosen price, and gifts. ID, group, consumable flag and units are kept after the first answer;
 * prices, sale state and timings are read each time. An acquisition calls the platform, wraps the
 * returned pointer as a VirtualItem, and on success raises the class event before it returns. The
 * short overloads do the same and drop the new item.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.VirtualItemInfo;

namespace Nimbar.Economy;

/// <summary>A kind of item: what it costs and does, and the ways by which a copy gets into an inventory.</summary>
public sealed class VirtualItemInfo : NBObject
{
    // The platform calls the unit of timed items so, but counts their life in seconds.
    const string PlatformTimeUnits = "_Minutes_", TimeUnits = "Seconds";

    readonly NativeList<VirtualItemInAppPurchase> inAppPurchaseCache;
    /// <summary>
    /// Null means not asked yet, so that false can be remembered too.
    /// </summary>
    bool? isConsumable;

    /// <summary>
    /// The list's delegates capture the constructor's ptr, and the count and entries are fetched
    /// through them.
    /// </summary>
    internal VirtualItemInfo(nint ptr) : base(ptr, releaseOnFinalize: false) =>
        inAppPurchaseCache = new(() => tkEconomyVirtualItemInfo_getIAPCount(ptr),
            index => new VirtualItemInAppPurchase(tkEconomyVirtualItemInfo_getIAPByIndex(ptr, index), false).SafeNull());

    public string ID => field ??= tkEconomyVirtualItemInfo_getID(Ptr)!;
    public string ItemGroupID => field ??= tkEconomyVirtualItemInfo_getItemGroupID(Ptr)!;
    public bool IsOnSale => tkEconomyVirtualItemInfo_isOnSale(Ptr);
    public bool IsMultipleOwnershipAllowed => tkEconomyVirtualItemInfo_isMultipleOwnershipAllowed(Ptr);
    public int LevelAvailableAt => tkEconomyVirtualItemInfo_getLevelAvailableAt(Ptr);
    public int InventorySlotCount => tkEconomyVirtualItemInfo_getInventorySlotCount(Ptr);
    public float XPMultiplier => tkEconomyVirtualItemInfo_getXPMultiplier(Ptr);
    public int[]? GamePerformanceData => tkEconomyVirtualItemInfo_getGamePerformanceData(Ptr);
    public TimeSpan DeliveryTime => TimeSpan.FromSeconds(tkEconomyVirtualItemInfo_getDeliveryTime(Ptr));
    /// <summary>
    /// Null where the kind has no rush currency; VirtualItem.RushCurrency relies on that to report
    /// no price.
    /// </summary>
    public Currency? RushCurrency => CurrencyCollection.GetOrSetCurrency(tkEconomyVirtualItemInfo_getRushCurrency(Ptr));

    public bool IsConsumable => isConsumable ??= tkEconomyVirtualItemInfo_isConsumable(Ptr);
    public int ConsumableLife => tkEconomyVirtualItemInfo_getConsumableLife(Ptr);
    /// <summary>
    /// Renames the platform's timed unit to Seconds, to match the number in ConsumableLife: a life
    /// of 120 then reads as 120 seconds. Another unit passes unchanged, and a kind that isn't
    /// consumable gives null.
    /// </summary>
    public string? ConsumptionUnits => PlatformUnits == PlatformTimeUnits ? TimeUnits : PlatformUnits;

    /// <summary>
    /// A fixed price of 500 gives a pair with the single amount 500; a variable one from 100 to 300
    /// gives a pair with that range. The platform's flag decides which amounts are asked for, and
    /// it is read anew each time, like the amounts.
    /// </summary>
    public Currency.CurrencyPairVariable PurchaseCurrency
    {
        get
        {
            var currency = CurrencyCollection.GetOrSetCurrency(tkEconomyVirtualItemInfo_getPurchaseCurrency(Ptr));
            if (!tkEconomyVirtualItemInfo_isVariablePrice(Ptr))
                return new(currency, tkEconomyVirtualItemInfo_getPurchaseCurrencyAmount(Ptr));
            return new(currency, new Range<int>(
                tkEconomyVirtualItemInfo_getPurchaseCurrencyAmountVariableMin(Ptr),
                tkEconomyVirtualItemInfo_getPurchaseCurrencyAmountVariableMax(Ptr)));
        }
    }

    public int InAppPurchaseCount => inAppPurchaseCache.Count;
    public IEnumerable<VirtualItemInAppPurchase?> InAppPurchases => inAppPurchaseCache.All;

    /// <summary>
    /// For a kind that isn't consumable this stays null and is worked out again at each read, but
    /// without a platform call, because IsConsumable is remembered.
    /// </summary>
    string? PlatformUnits => field ??= IsConsumable ? tkEconomyVirtualItemInfo_getConsumptionUnits(Ptr) : null;

    public VirtualItemInAppPurchase? GetInAppPurchase(int index) => inAppPurchaseCache.Get(index);

    public float GetCurrencyMultiplier(string currencyID) => tkEconomyVirtualItemInfo_getCurrencyMultiplier(Ptr, currencyID);
    /// <summary>
    /// The currency must not be null; its ID is all that is used.
    /// </summary>
    public float GetCurrencyMultiplier(Currency currency) => GetCurrencyMultiplier(currency.ID);
    public int GetCurrencyBonus(string currencyID) => tkEconomyVirtualItemInfo_getCurrencyBonus(Ptr, currencyID);
    public int GetCurrencyBonus(Currency currency) => GetCurrencyBonus(currency.ID);

    public bool CanBuy(Inventory inventory) => tkEconomyVirtualItemInfo_canBuy(Ptr, inventory.Ptr);

    public bool Buy(Inventory inventory, bool overwrite, bool autoEquip) => Buy(out _, inventory, overwrite, autoEquip);

    /// <summary>
    /// The result tells whether the purchase succeeded, and newItem is null when the platform hands
    /// back a zero pointer. Test the result first and the item separately.
    /// </summary>
    public bool Buy(out VirtualItem? newItem, Inventory inventory, bool overwrite, bool autoEquip)
    {
        bool bought = tkEconomyVirtualItemInfo_buy(Ptr, inventory.Ptr, overwrite, autoEquip, out nint item);
        newItem = VirtualItem.GetOrAddVirtualItem(item);
        // The platform sends no event for a purchase, so it is raised here. The item is wrapped
        // beforehand, so that listeners and the caller get the same object; listeners run before
        // the caller sees the result.
        if (bought) VirtualItem.Events.RaiseOnBuy(newItem);
        return bought;
    }

    public bool BuyVariable(int cost, Inventory inventory, bool overwrite, bool autoEquip) =>
        BuyVariable(out _, cost, inventory, overwrite, autoEquip);

    /// <summary>
    /// For kinds with a variable price: the caller chooses cost, and PurchaseCurrency tells the
    /// range. The cost isn't compared with that range here but goes to the platform as it is.
    /// </summary>
    public bool BuyVariable(out VirtualItem? newItem, int cost, Inventory inventory, bool overwrite, bool autoEquip)
    {
        bool bought = tkEconomyVirtualItemInfo_buyVariable(Ptr, cost, inventory.Ptr, overwrite, autoEquip, out nint item);
        newItem = VirtualItem.GetOrAddVirtualItem(item);
        if (bought) VirtualItem.Events.RaiseOnBuy(newItem);
        return bought;
    }

    public bool Gift(Inventory inventory, bool overwrite, bool autoEquip, bool overrideDependency) =>
        Gift(out _, inventory, overwrite, autoEquip, overrideDependency);

    /// <summary>
    /// Follows the same steps as Buy but raises OnGift, so a listener to OnBuy doesn't hear of
    /// gifts.
    /// </summary>
    public bool Gift(out VirtualItem? newItem, Inventory inventory, bool overwrite, bool autoEquip, bool overrideDependency)
    {
        bool given = tkEconomyVirtualItemInfo_gift(Ptr, inventory.Ptr, overwrite, autoEquip, overrideDependency, out nint item);
        newItem = VirtualItem.GetOrAddVirtualItem(item);
        if (given) VirtualItem.Events.RaiseOnGift(newItem);
        return given;
    }

    /// <summary>
    /// The rush currency appears by ID alone, which keeps its balances out of the text. The
    /// performance data is joined by hand, since an array's own ToString would print its type name.
    /// </summary>
    public override string ToString() => this.ToStringParams(
        ("ID", ID), ("ItemGroupID", ItemGroupID), ("ConsumptionUnits", ConsumptionUnits),
        ("PurchaseCurrency", PurchaseCurrency), ("RushCurrency", RushCurrency?.ID), ("IsOnSale", IsOnSale),
        ("IsConsumable", IsConsumable), ("ConsumableLife", ConsumableLife),
        ("LevelAvailableAt", LevelAvailableAt), ("InventorySlotCount", InventorySlotCount),
        ("XPMultiplier", XPMultiplier),
        ("GamePerformanceData", GamePerformanceData is { } data ? string.Join(", ", data) : null),
        ("DeliveryTime", DeliveryTime), ("IsMultipleOwnershipAllowed", IsMultipleOwnershipAllowed));
}

/*
 * Wraps a native flash sale: the item on offer, its price and the means to buy it. The IDs and the
 * item are kept after the first read, while price, affordability, discount and priority are asked
 * anew each time. Both Buy overloads make the same native call and differ only in whether the new
 * item is handed back.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.FlashSaleInfo;

namespace Nimbar.Economy;

/// <summary>One item at a lower price.</summary>
public sealed class FlashSaleInfo : NBObject
{
    /// <summary>
    /// Cast from the native number, so the order matters: Lowest is 0, Highest is 4.
    /// </summary>
    public enum FlashSalePriority { Lowest, Low, Medium, High, Highest }

    internal FlashSaleInfo(nint ptr) : base(ptr, releaseOnFinalize: false) { }

    public string ID => field ??= tkEconomyFlashSaleInfo_getID(Ptr)!;
    public string GroupID => field ??= tkEconomyFlashSaleInfo_getGroupID(Ptr)!;

    public VirtualItemInfo? OfferItem =>
        field ??= VirtualItemInfoCollection.GetOrSetVirtualItemInfo(tkEconomyFlashSaleInfo_getOfferItem(Ptr));

    /// <summary>
    /// The native side gives only the amount; the currency is the one the item is normally bought
    /// with, or null when there is no item.
    /// </summary>
    public Currency.CurrencyPair OfferPrice =>
        new(OfferItem?.PurchaseCurrency.Currency, tkEconomyFlashSaleInfo_getOfferPrice(Ptr));
    public bool CanAfford => tkEconomyFlashSaleInfo_canAfford(Ptr);
    public float DiscountPercentage => tkEconomyFlashSaleInfo_getDiscountPercentage(Ptr);
    public FlashSalePriority Priority => (FlashSalePriority)tkEconomyFlashSaleInfo_getPriority(Ptr);

    public bool CanBeOffered(bool overrideDependency) => tkEconomyFlashSaleInfo_canBeOffered(Ptr, overrideDependency);

    public bool Buy(Inventory inventory, bool overwrite, bool autoEquip, bool overrideDependency) =>
        tkEconomyFlashSaleInfo_buy(Ptr, inventory.Ptr, overwrite, autoEquip, overrideDependency, out _);

    public bool Buy(out VirtualItem? newItem, Inventory inventory, bool overwrite, bool autoEquip, bool overrideDependency)
    {
        // The inventory must not be null, as its Ptr is read for the call. Judge success by the
        // returned flag, not by newItem.
        bool bought = tkEconomyFlashSaleInfo_buy(Ptr, inventory.Ptr, overwrite, autoEquip, overrideDependency, out nint item);
        newItem = VirtualItem.GetOrAddVirtualItem(item);
        return bought;
    }

    public override string ToString() => this.ToStringParams(
        ("ID", ID), ("GroupID", GroupID), ("OfferItem", OfferItem?.ID), ("OfferPrice", OfferPrice),
        ("CanAfford", CanAfford), ("DiscountPercentage", DiscountPercentage), ("Priority", Priority));
}

/*
 * Wraps one owned item and shares its wrapper through a cache keyed by native pointer.
 * GetOrAddVirtualItem is the way in for slots, inventories, purchases and events alike, so they
 * all meet at one object. State such as delivery and equipment is read from the platform each
 * time. The price of a rush follows from the remaining time: with 120 seconds left, RushCurrency
 * asks the currency for the price of skipping 120 seconds.
 */
using Nimbar.Cloud;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.VirtualItem;

namespace Nimbar.Economy;

/// <summary>One item that the player owns. It has one wrapper until the cloud's caches are cleared.</summary>
public sealed partial class VirtualItem : NBObject
{
    sealed class Caches
    {
        public readonly ObjectFlatCache<VirtualItem> FlatCache = new();

        public Caches() => CloudServices.Events.OnClearCloudCache.Add(this, FlatCache.ClearCache);
    }

    /// <summary>
    /// Private, so that other classes can't make a second wrapper beside the cached one.
    /// </summary>
    VirtualItem(nint ptr) : base(ptr, releaseOnFinalize: false) => _ = Events;

    /// <summary>
    /// Raised by ClassEvents on the wrapper that the cache holds at that moment. Once the cache is
    /// cleared, a subscription on an older wrapper is no longer reached.
    /// </summary>
    public readonly Event OnEquip = new();
    public readonly Event OnUnequip = new();
    public readonly Event OnBurn = new();
    public readonly Event OnDelivered = new();
    public readonly Event OnConsume = new();

    public VirtualItemInfo? Info => VirtualItemInfoCollection.GetOrSetVirtualItemInfo(tkEconomyVirtualItem_getInfo(Ptr));
    public int RemainingConsumableLife => tkEconomyVirtualItem_getRemainingConsumableLife(Ptr);
    public TimeSpan RemainingDeliveryTime => TimeSpan.FromSeconds(tkEconomyVirtualItem_getRemainingDeliveryTime(Ptr));
    public bool IsDelivered => tkEconomyVirtualItem_isDelivered(Ptr);
    public bool IsEquipped => tkEconomyVirtualItem_isEquipped(Ptr);
    public bool CanRushBuy => tkEconomyVirtualItem_canRushBuy(Ptr);

    /// <summary>What it costs to have it delivered now; none where that can't be bought.</summary>
    public Currency.CurrencyPair? RushCurrency =>
        Info?.RushCurrency is { } currency ? new(currency, currency.GetRushPrice(RemainingDeliveryTime)) : null;

    /// <summary>The item's own, such as a character's upgrades and skins; most items have none.</summary>
    public Inventory? Inventory => field ??= Inventory.Wrap(tkEconomyVirtualItem_getInventory(Ptr));

    public static VirtualItem? GetOrAddVirtualItem(nint ptr) =>
        ptr == 0 ? null : World.Shared<Caches>().FlatCache.GetOrAddCachedObject(ptr, unknown => new(unknown));

    public bool RushBuy() => tkEconomyVirtualItem_rushBuy(Ptr);
    public void ForceDelivery() => tkEconomyVirtualItem_forceDelivery(Ptr);

    /// <summary>
    /// Not free of effects: reading Inventory here creates and keeps the wrapper of the item's own
    /// inventory, if it has one.
    /// </summary>
    public override string ToString() => this.ToStringParams(
        ("Info", Info), ("RemainingConsumableLife", RemainingConsumableLife),
        ("RemainingDeliveryTime", RemainingDeliveryTime), ("IsDelivered", IsDelivered),
        ("IsEquipped", IsEquipped), ("RushCurrency", RushCurrency), ("CanRushBuy", CanRushBuy),
        ("Inventory", Inventory));
}

/*
 * Wraps a bundle entry that gives copies of an item, reading the item, the amount and the target
 * inventory when it is created.
 */
using Nimbar.Helpers;
using static Nimbar.Native.Economy.BundleVItemEntry;

namespace Nimbar.Economy;

/// <summary>Copies of an item in a bundle, and the inventory that they go to.</summary>
public sealed class BundleVItemEntry : BundleEntry
{
    public BundleVItemEntry(nint ptr) : base(ptr)
    {
        // Returns the item and fills the other two, so the lookups below must come after it.
        nint item = tkEconomyBundleVItemEntry_getGivenVItem(ptr, out int amount, out nint inventory);
        GivenItem = VirtualItemInfoCollection.GetOrSetVirtualItemInfo(item);
        GivenAmount = amount;
        TargetInventory = InventoryCollection.GetOrSetInventory(inventory);
    }

    public VirtualItemInfo? GivenItem { get; }
    public int GivenAmount { get; }
    public Inventory? TargetInventory { get; }

    public override string ToString() => this.ToStringParams(
        ("GivenItem", GivenItem?.ID), ("GivenAmount", GivenAmount), ("TargetInventory", TargetInventory?.ID));
}

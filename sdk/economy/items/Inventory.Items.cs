/*
 * Gives two live views of an inventory's items, one over the whole inventory and one over a single
 * group. A lookup asks the platform for a native pointer and hands it to
 * VirtualItem.GetOrAddVirtualItem, which supplies the shared wrapper or null. Lookups by index
 * first check the index against a freshly read count. The views hold just their parent and, for a
 * group, its name, so they stay usable while the contents change.
 */
using System.Collections;
using Nimbar.Helpers;
using static Nimbar.Native.Economy.Inventory;

namespace Nimbar.Economy;

// Items come and go with every purchase, so these views keep nothing.
public sealed partial class Inventory
{
    /// <summary>All items of an inventory.</summary>
    public sealed class VirtualItemCollection(Inventory parent) : IEnumerable<VirtualItem?>
    {
        public Inventory ParentInventory => parent;
        public int ItemCount => tkEconomyInventory_getVirtualItemCount(parent.Ptr);

        /// <summary>
        /// Kept so that repeated loops share one delegate; the Func type selects the overload that
        /// takes an int.
        /// </summary>
        Func<int, VirtualItem?> At => field ??= GetVirtualItem;

        public VirtualItem? this[int index] => GetVirtualItem(index);
        public VirtualItem? this[string? itemID] => GetVirtualItem(itemID);
        public VirtualItem? this[VirtualItemInfo? info] => GetVirtualItem(info);

        public VirtualItem? GetVirtualItem(int index)
        {
            // The count is read now, not remembered, because a purchase or a burnt item may have
            // changed it since the caller chose the index.
            Exceptions.CheckIndex(nameof(index), index, ItemCount);
            return VirtualItem.GetOrAddVirtualItem(tkEconomyInventory_getVirtualItemByIndex(parent.Ptr, index));
        }

        public VirtualItem? GetVirtualItem(string? itemID) =>
            VirtualItem.GetOrAddVirtualItem(tkEconomyInventory_getVirtualItemByID(parent.Ptr, itemID));

        /// <summary>
        /// A null kind gives null without a platform call.
        /// </summary>
        public VirtualItem? GetVirtualItem(VirtualItemInfo? info) => info is null ? null : GetVirtualItem(info.ID);

        /// <summary>One of several copies of an item.</summary>
        public VirtualItem? GetVirtualItem(string? itemID, int index)
        {
            // The index runs among the copies of this one item, not through the inventory: with
            // three copies the check is made against 3, so 0 to 2 are meant.
            Exceptions.CheckIndex(nameof(index), index, GetVirtualItemCount(itemID));
            return VirtualItem.GetOrAddVirtualItem(tkEconomyInventory_getVirtualItemByIDAndIndex(parent.Ptr, itemID, index));
        }

        /// <summary>
        /// Here info must not be null, unlike in the overload without an index.
        /// </summary>
        public VirtualItem? GetVirtualItem(VirtualItemInfo info, int index) => GetVirtualItem(info.ID, index);

        public int GetVirtualItemCount(string? itemID) => tkEconomyInventory_getVirtualItemCountByItemID(parent.Ptr, itemID);
        public int GetVirtualItemCount(VirtualItemInfo info) => GetVirtualItemCount(info.ID);

        /// <summary>
        /// The walker receives the count as it is when the loop starts, while At checks against the
        /// current one. Gather the items first if the loop's body adds or removes some.
        /// </summary>
        public Walker<VirtualItem?> GetEnumerator() => new(ItemCount, At);
        public IEnumerator<VirtualItem?> GetEnumerator(VirtualItemInfo info) => GetEnumerator(info.ID);

        /// <summary>
        /// Here the count is passed as a delegate, not as a number, and the walk covers just the
        /// copies of one item.
        /// </summary>
        public IEnumerator<VirtualItem?> GetEnumerator(string? itemID) =>
            Walk.Over(() => GetVirtualItemCount(itemID), index => GetVirtualItem(itemID, index)).GetEnumerator();

        IEnumerator<VirtualItem?> IEnumerable<VirtualItem?>.GetEnumerator() => GetEnumerator();
        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    /// <summary>The items of one group.</summary>
    public sealed class VirtualItemGroupCollection(Inventory parent, string groupID) : IEnumerable<VirtualItem?>
    {
        public Inventory ParentInventory => parent;
        public string GroupID => groupID;
        public int ItemCount => tkEconomyInventory_getVirtualItemCountByGroup(parent.Ptr, groupID);

        Func<int, VirtualItem?> At => field ??= GetVirtualItem;

        public VirtualItem? this[int index] => GetVirtualItem(index);

        /// <summary>
        /// The index is a position within the group, so 0 is the group's first item, wherever that
        /// stands in the inventory.
        /// </summary>
        public VirtualItem? GetVirtualItem(int index)
        {
            Exceptions.CheckIndex(nameof(index), index, ItemCount);
            return VirtualItem.GetOrAddVirtualItem(tkEconomyInventory_getVirtualItemByGroupAndIndex(parent.Ptr, groupID, index));
        }

        public Walker<VirtualItem?> GetEnumerator() => new(ItemCount, At);

        IEnumerator<VirtualItem?> IEnumerable<VirtualItem?>.GetEnumerator() => GetEnumerator();
        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}

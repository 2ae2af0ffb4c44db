/*
 * Gives two cached views of an inventory's slots: the whole set, found by index or ID, and one
 * group, found by index. Both pass the platform's count and lookup calls to their caches as
 * delegates that read the parent's Ptr when they run. What a slot holds isn't cached here;
 * InventorySlot reads that itself.
 */
using System.Collections;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.Inventory;

namespace Nimbar.Economy;

// An inventory's slots never change, so these views keep their wrappers.
public sealed partial class Inventory
{
    /// <summary>All slots of an inventory.</summary>
    public sealed class InventorySlotCollection : IEnumerable<InventorySlot?>
    {
        /// <summary>
        /// Holds the slot wrappers by ID and pointer; the list below draws from it, so a slot found
        /// by number is the same object as one found by name.
        /// </summary>
        readonly NativeIndex<InventorySlot> inventorySlotDictionaryCache;
        readonly NativeList<InventorySlot> inventorySlotListCache;

        /// <summary>
        /// Called from the Inventory constructor with a half-built parent. That works because the
        /// base constructor has already set the parent's Ptr, the one member that the delegates
        /// use.
        /// </summary>
        internal InventorySlotCollection(Inventory parent)
        {
            ParentInventory = parent;
            inventorySlotDictionaryCache =
                new(id => tkEconomyInventory_getInventorySlotByID(parent.Ptr, id), ptr => new(ptr), slot => slot.ID);
            inventorySlotListCache = new(() => tkEconomyInventory_getInventorySlotCount(parent.Ptr),
                index => inventorySlotDictionaryCache.ByPointer(tkEconomyInventory_getInventorySlotByIndex(parent.Ptr, index)));
        }

        public Inventory ParentInventory { get; }
        public int SlotCount => inventorySlotListCache.Count;

        public InventorySlot? this[int index] => GetInventorySlot(index);
        /// <summary>
        /// Unlike the lookup by number, this one has no null result: an unknown ID throws.
        /// </summary>
        public InventorySlot this[string slotID] => GetInventorySlot(slotID);

        public InventorySlot? GetInventorySlot(int index) => inventorySlotListCache.Get(index);

        /// <exception cref="ArgumentException">There is no such slot.</exception>
        public InventorySlot GetInventorySlot(string slotID) => inventorySlotDictionaryCache.ByID(slotID, nameof(slotID));

        public Walker<InventorySlot?> GetEnumerator() => inventorySlotListCache.GetEnumerator();

        IEnumerator<InventorySlot?> IEnumerable<InventorySlot?>.GetEnumerator() => GetEnumerator();
        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    /// <summary>The slots of one group, as wrappers of this view's own.</summary>
    public sealed class InventorySlotGroupCollection(Inventory parent, string groupID) : IEnumerable<InventorySlot?>
    {
        /// <summary>
        /// Wrappers are made directly here, not through InventorySlotCollection's index, so the
        /// same slot reached by both ways gives two objects; match them by ID. The position at
        /// counts within the group, from 0.
        /// </summary>
        readonly NativeList<InventorySlot> inventorySlotCache = new(
            () => tkEconomyInventory_getInventorySlotCountByGroup(parent.Ptr, groupID),
            at => new InventorySlot(tkEconomyInventory_getInventorySlotByGroupAndIndex(parent.Ptr, groupID, at)).SafeNull());

        public Inventory ParentInventory => parent;
        public string GroupID => groupID;
        public int SlotCount => inventorySlotCache.Count;

        public InventorySlot? this[int index] => GetInventorySlot(index);

        public InventorySlot? GetInventorySlot(int index) => inventorySlotCache.Get(index);
        public Walker<InventorySlot?> GetEnumerator() => inventorySlotCache.GetEnumerator();

        IEnumerator<InventorySlot?> IEnumerable<InventorySlot?>.GetEnumerator() => GetEnumerator();
        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}

using System.Collections;
using Nimbar.Types;
using static Nimbar.Native.Economy.Inventory;

namespace Nimbar.Economy;

// An inventory's slots never change, so these views keep their wrappers.
public sealed partial class Inventory
{
    /// <summary>All slots of an inventory.</summary>
    public sealed class InventorySlotCollection : IEnumerable<InventorySlot?>
    {
        readonly NativeIndex<InventorySlot> inventorySlotDictionaryCache = new(ptr => new(ptr), slot => slot.ID);
        readonly NativeList<InventorySlot> inventorySlotListCache;

        internal InventorySlotCollection(Inventory parent)
        {
            ParentInventory = parent;
            inventorySlotListCache = new(() => tkEconomyInventory_getInventorySlotCount(parent.Ptr),
                index => inventorySlotDictionaryCache.ByPointer(tkEconomyInventory_getInventorySlotByIndex(parent.Ptr, index)));
        }

        public Inventory ParentInventory { get; }
        public int SlotCount => inventorySlotListCache.Count;

        public InventorySlot? this[int index] => GetInventorySlot(index);
        public InventorySlot this[string slotID] => GetInventorySlot(slotID);

        public InventorySlot? GetInventorySlot(int index) => inventorySlotListCache.Get(index);

        /// <exception cref="ArgumentException">There is no such slot.</exception>
        public InventorySlot GetInventorySlot(string slotID) => inventorySlotDictionaryCache.ByID(
            slotID, id => tkEconomyInventory_getInventorySlotByID(ParentInventory.Ptr, id), nameof(slotID));

        public IEnumerator<InventorySlot?> GetEnumerator() => inventorySlotListCache.All.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    /// <summary>The slots of one group, as wrappers of this view's own.</summary>
    public sealed class InventorySlotGroupCollection(Inventory parent, string groupID) : IEnumerable<InventorySlot?>
    {
        readonly NativeList<InventorySlot> inventorySlotCache = new(
            () => tkEconomyInventory_getInventorySlotCountByGroup(parent.Ptr, groupID),
            index => new InventorySlot(tkEconomyInventory_getInventorySlotByGroupAndIndex(parent.Ptr, groupID,
                index)).SafeNull());

        public Inventory ParentInventory => parent;
        public string GroupID => groupID;
        public int SlotCount => inventorySlotCache.Count;

        public InventorySlot? this[int index] => GetInventorySlot(index);

        public InventorySlot? GetInventorySlot(int index) => inventorySlotCache.Get(index);
        public IEnumerator<InventorySlot?> GetEnumerator() => inventorySlotCache.All.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}

using Nimbar.Types;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Economy.Inventory;

namespace Nimbar.Economy;

/// <summary>Owned items, and slots for those that are in use; both are sorted into groups.</summary>
public sealed partial class Inventory : NBObject
{
    /// <summary>The items and slots of one group; empty for a name that is no group's.</summary>
    public sealed class InventoryGroup(Inventory parent, string groupID)
    {
        public string GroupID => groupID;
        public VirtualItemGroupCollection Items { get; } = new(parent, groupID);
        public InventorySlotGroupCollection Slots { get; } = new(parent, groupID);
    }

    /// <summary>What happens in the root and the additional inventories. An inventory's own event is raised first.</summary>
    public sealed class ClassEvents
    {
        public readonly Event<Inventory> OnConsume = new();

        public ClassEvents() => RegisterEvent<nint>(EventID.Economy_OnInventoryConsume, ptr =>
        {
            var listed = InventoryCollection.AdditionalInventories.Prepend(InventoryCollection.Root);
            if (listed.FirstOrDefault(candidate => candidate?.Ptr == ptr) is not { } inventory) return;
            inventory.OnConsume.Raise();
            OnConsume.Raise(inventory);
        });
    }

    public static ClassEvents Events => World.Shared<ClassEvents>();

    readonly Dictionary<string, InventoryGroup> inventoryGroups = [];

    internal Inventory(nint ptr) : base(ptr, releaseOnFinalize: false)
    {
        Items = new(this);
        Slots = new(this);
        _ = Events;
    }

    public readonly Event OnConsume = new();

    public string ID => field ??= tkEconomyInventory_getID(Ptr)!;
    public VirtualItemCollection Items { get; }
    public InventorySlotCollection Slots { get; }

    public InventoryGroup this[string groupID] => GetInventoryGroup(groupID);

    public InventoryGroup GetInventoryGroup(string groupID)
    {
        if (!inventoryGroups.ContainsKey(groupID)) inventoryGroups[groupID] = new(this, groupID);
        return inventoryGroups[groupID];
    }

    public bool HasItem(string? itemID) => tkEconomyInventory_hasItemByID(Ptr, itemID);
    public bool HasItem(VirtualItemInfo? info) => info is not null && HasItem(info.ID);

    public bool HasDeliveredItem(string? itemID) => tkEconomyInventory_hasItemByIDDelivered(Ptr, itemID);
    public bool HasDeliveredItem(VirtualItemInfo? info) => info is not null && HasDeliveredItem(info.ID);

    /// <param name="recursiveSearch">Looks into the items' own inventories too.</param>
    public bool HasItemEquipped(string? itemID, bool recursiveSearch) =>
        tkEconomyInventory_hasItemByIDEquipped(Ptr, itemID, recursiveSearch);

    public bool HasItemEquipped(VirtualItemInfo? info, bool recursiveSearch) =>
        info is not null && HasItemEquipped(info.ID, recursiveSearch);

    public bool HasItemEquippedInSlot(string? itemID, string? slotID) =>
        tkEconomyInventory_hasItemByIDEquippedInSlotByID(Ptr, itemID, slotID);

    public bool HasItemEquippedInSlot(VirtualItemInfo? info, string? slotID) =>
        info is not null && HasItemEquippedInSlot(info.ID, slotID);

    /// <summary>Uses up the equipped consumables that count in these units; false when there were none.</summary>
    public bool ConsumeEquipped(string? consumptionUnits) => tkEconomyInventory_consumeEquipped(Ptr, consumptionUnits);

    internal static Inventory? Wrap(nint ptr) => ptr == 0 ? null : new(ptr);
}

/*
 * Keeps items in one list and on two shelves, by id and by group, so that lookups needn't search
 * the whole list. Add and Remove change all three together. The slots are made once from the
 * catalogue. Which item is in a slot is recorded on the item alone, as a slot id, and ItemIn finds
 * it from there. An item with slots owns a further inventory, so inventories can nest.
 */
namespace Blueline.Platform.Economy;

/// <summary>Holds items in their order of arrival, and has slots for those that are in use.</summary>
public sealed class Inventory
{
    readonly Shop shop;
    readonly Item? owner;
    readonly OrderedDictionary<string, Slot> slots = [];
    readonly Shelves<Slot> slotsIn = new(slot => slot.Group);
    readonly List<Item> items = [];
    readonly Shelves<Item> copiesOf = new(item => item.Definition.ID);
    readonly Shelves<Item> itemsIn = new(item => item.Definition.Group);

    internal Inventory(Shop shop, string id, Dictionary<string, SlotsEntry> groups, Item? owner)
    {
        this.shop = shop;
        this.owner = owner;
        ID = id;
        foreach (var (group, entry) in groups)
        {
            for (int i = 0; i < entry.Count; i++)
            {
                // A group wheels with a count of 2 gets wheels-0 and wheels-1. Equipped items
                // store these ids, so another format would no longer match what they hold.
                var slot = new Slot(this, $"{group}-{i}", group, shop.Items.Find(entry.Default));
                slots.Add(slot.ID, slot);
                slotsIn.Add(slot);
            }
        }
    }

    [Export("tkEconomyInventory_getID")]
    public string ID { get; }

    [Export("tkEconomyInventory_getVirtualItemCount")]
    public int ItemCount => items.Count;

    [Export("tkEconomyInventory_getInventorySlotCount")]
    public int SlotCount => slots.Count;

    /// <summary>An item's own inventory goes with the item.</summary>
    internal bool Exists => owner?.IsOwned ?? true;

    [Export("tkEconomyInventory_getVirtualItemByIndex")]
    public Item? ItemAt(int index) => items.At(index);

    [Export("tkEconomyInventory_getVirtualItemByID")]
    public Item? Find(string itemID) => CopyAt(itemID, 0);

    [Export("tkEconomyInventory_getVirtualItemCountByItemID")]
    public int CopyCount(string itemID) => copiesOf[itemID].Count;

    [Export("tkEconomyInventory_getVirtualItemByIDAndIndex")]
    public Item? CopyAt(string itemID, int index) => copiesOf[itemID].At(index);

    [Export("tkEconomyInventory_getVirtualItemCountByGroup")]
    public int ItemCountIn(string group) => itemsIn[group].Count;

    [Export("tkEconomyInventory_getVirtualItemByGroupAndIndex")]
    public Item? ItemAt(string group, int index) => itemsIn[group].At(index);

    [Export("tkEconomyInventory_getInventorySlotByIndex")]
    public Slot? SlotAt(int index) => slots.At(index);

    [Export("tkEconomyInventory_getInventorySlotByID")]
    public Slot? FindSlot(string slotID) => slots.GetValueOrDefault(slotID);

    [Export("tkEconomyInventory_getInventorySlotCountByGroup")]
    public int SlotCountIn(string group) => slotsIn[group].Count;

    [Export("tkEconomyInventory_getInventorySlotByGroupAndIndex")]
    public Slot? SlotAt(string group, int index) => slotsIn[group].At(index);

    [Export("tkEconomyInventory_hasItemByID")]
    public bool Has(string itemID) => CopyCount(itemID) > 0;

    [Export("tkEconomyInventory_hasItemByIDDelivered")]
    public bool HasDelivered(string itemID) => copiesOf[itemID].Exists(item => item.IsDelivered);

    /// <summary>
    /// A recursive search goes on into the inventories of the items held here, equipped or not, and
    /// into theirs in turn.
    /// </summary>
    [Export("tkEconomyInventory_hasItemByIDEquipped")]
    public bool HasEquipped(string itemID, bool recursive)
    {
        if (copiesOf[itemID].Exists(item => item.IsEquipped)) return true;
        if (!recursive) return false;
        foreach (var item in items)
            if (item.Inventory?.HasEquipped(itemID, recursive) == true) return true;
        return false;
    }

    /// <summary>
    /// An unknown or empty slot gives null, which matches no item's id.
    /// </summary>
    [Export("tkEconomyInventory_hasItemByIDEquippedInSlotByID")]
    public bool HasEquippedIn(string itemID, string slotID) => FindSlot(slotID)?.Item?.Definition.ID == itemID;

    /// <summary>Uses every equipped item of these units once. Timed items are left to the clock.</summary>
    [Export("tkEconomyInventory_consumeEquipped")]
    public bool ConsumeEquipped(string units)
    {
        // This has to be a list of its own, since UseOnce may discard an item while the loop below
        // is running.
        var used =
            items.FindAll(item => item is { IsEquipped: true, Definition.IsTimed: false } && item.Definition.Units == units);
        if (!Exists || used.Count == 0) return false;
        foreach (var item in used) item.UseOnce();
        // Raised once for the whole inventory, after each item has raised its own event.
        shop.Events.Economy_OnInventoryConsume(this);
        return true;
    }

    /// <summary>
    /// Prefers an empty slot. When all are taken it gives the group's first slot or null, as the
    /// caller chooses; a group without slots gives null either way.
    /// </summary>
    internal Slot? SlotFor(string group, bool evenIfTaken) =>
        slotsIn[group].Find(slot => slot.IsEmpty) ?? (evenIfTaken ? SlotAt(group, 0) : null);

    /// <summary>
    /// Searching the slot's own group is enough, because SlotFor picks slots by the item's group.
    /// </summary>
    internal Item? ItemIn(Slot slot)
    {
        foreach (var item in itemsIn[slot.Group])
            if (item.Stored.Slot == slot.ID) return item;
        return null;
    }

    /// <summary>
    /// Only the lists change here; the stored copy and the events are left to the caller.
    /// </summary>
    internal void Add(Item item)
    {
        items.Add(item);
        copiesOf.Add(item);
        itemsIn.Add(item);
    }

    internal void Remove(Item item)
    {
        items.Remove(item);
        copiesOf.Remove(item);
        itemsIn.Remove(item);
    }
}

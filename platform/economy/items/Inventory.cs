namespace Blueline.Platform.Economy;

/// <summary>Holds items in their order of arrival, and has slots for those that are in use.</summary>
public sealed class Inventory
{
    readonly Shop shop;
    readonly Item? owner;
    readonly List<Slot> slots = [];

    internal readonly List<Item> Items = [];

    internal Inventory(Shop shop, string id, Dictionary<string, SlotsEntry> groups, Item? owner)
    {
        this.shop = shop;
        this.owner = owner;
        ID = id;
        foreach (var (group, entry) in groups)
            for (int i = 0; i < entry.Count; i++)
                slots.Add(new(this, $"{group}-{i}", group, shop.Items.Find(entry.Default)));
    }

    [Export("tkEconomyInventory_getID")]
    public string ID { get; }

    [Export("tkEconomyInventory_getVirtualItemCount")]
    public int ItemCount => Items.Count;

    [Export("tkEconomyInventory_getInventorySlotCount")]
    public int SlotCount => slots.Count;

    /// <summary>An item's own inventory goes with the item.</summary>
    internal bool Exists => owner?.IsOwned ?? true;

    [Export("tkEconomyInventory_getVirtualItemByIndex")]
    public Item? ItemAt(int index) => Items.At(index);

    [Export("tkEconomyInventory_getVirtualItemByID")]
    public Item? Find(string itemID) => CopyAt(itemID, 0);

    [Export("tkEconomyInventory_getVirtualItemCountByItemID")]
    public int CopyCount(string itemID) => CopiesOf(itemID).Count();

    [Export("tkEconomyInventory_getVirtualItemByIDAndIndex")]
    public Item? CopyAt(string itemID, int index) => CopiesOf(itemID).At(index);

    [Export("tkEconomyInventory_getVirtualItemCountByGroup")]
    public int ItemCountIn(string group) => ItemsIn(group).Count();

    [Export("tkEconomyInventory_getVirtualItemByGroupAndIndex")]
    public Item? ItemAt(string group, int index) => ItemsIn(group).At(index);

    [Export("tkEconomyInventory_getInventorySlotByIndex")]
    public Slot? SlotAt(int index) => slots.At(index);

    [Export("tkEconomyInventory_getInventorySlotByID")]
    public Slot? FindSlot(string slotID) => slots.Find(slot => slot.ID == slotID);

    [Export("tkEconomyInventory_getInventorySlotCountByGroup")]
    public int SlotCountIn(string group) => SlotsIn(group).Count();

    [Export("tkEconomyInventory_getInventorySlotByGroupAndIndex")]
    public Slot? SlotAt(string group, int index) => SlotsIn(group).At(index);

    [Export("tkEconomyInventory_hasItemByID")]
    public bool Has(string itemID) => CopiesOf(itemID).Any();

    [Export("tkEconomyInventory_hasItemByIDDelivered")]
    public bool HasDelivered(string itemID) => CopiesOf(itemID).Any(item => item.IsDelivered);

    [Export("tkEconomyInventory_hasItemByIDEquipped")]
    public bool HasEquipped(string itemID, bool recursive) =>
        CopiesOf(itemID).Any(item => item.IsEquipped)
        || recursive && Items.Any(item => item.Inventory?.HasEquipped(itemID, recursive) == true);

    [Export("tkEconomyInventory_hasItemByIDEquippedInSlotByID")]
    public bool HasEquippedIn(string itemID, string slotID) => FindSlot(slotID)?.Item?.Definition.ID == itemID;

    /// <summary>Uses every equipped item of these units once. Timed items are left to the clock.</summary>
    [Export("tkEconomyInventory_consumeEquipped")]
    public bool ConsumeEquipped(string units)
    {
        var used =
            Items.FindAll(item => item is { IsEquipped: true, Definition.IsTimed: false } && item.Definition.Units == units);
        if (!Exists || used.Count == 0) return false;
        foreach (var item in used) item.UseOnce();
        shop.Events.Economy_OnInventoryConsume(this);
        return true;
    }

    internal Slot? SlotFor(string group, bool evenIfTaken) =>
        SlotsIn(group).FirstOrDefault(slot => slot.IsEmpty) ?? (evenIfTaken ? SlotAt(group, 0) : null);

    IEnumerable<Item> CopiesOf(string itemID) => Items.Where(item => item.Definition.ID == itemID);
    IEnumerable<Item> ItemsIn(string group) => Items.Where(item => item.Definition.Group == group);
    IEnumerable<Slot> SlotsIn(string group) => slots.Where(slot => slot.Group == group);
}

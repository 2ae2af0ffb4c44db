namespace Blueline.Platform.Economy;

/// <summary>A place of an inventory in which one item of one group is in use.</summary>
public sealed class Slot(Inventory inventory, string id, string group, ItemDefinition? usual)
{
    [Export("tkEconomyInventorySlot_getID")]
    public string ID => id;

    [Export("tkEconomyInventorySlot_getItemGroupID")]
    public string Group => group;

    [Export("tkEconomyInventorySlot_getDefaultItemInfo")]
    public ItemDefinition? Default => usual;

    [Export("tkEconomyInventorySlot_hasDefaultItemDefinition")]
    public bool HasDefault => usual is not null;

    [Export("tkEconomyInventorySlot_isEmpty")]
    public bool IsEmpty => Item is null;

    [Export("tkEconomyInventorySlot_getCurrentItem")]
    public Item? Item => inventory.ItemIn(this);

    /// <summary>Takes a delivered item of its own inventory and group, in place of whatever was there.</summary>
    [Export("tkEconomyInventorySlot_equipItem")]
    public bool Equip(Item item)
    {
        if (item is not { IsOwned: true, IsDelivered: true } || item.Holder != inventory || item.Definition.Group != group)
            return false;
        if (Item == item) return true;
        Unequip();
        item.Equip(this);
        return true;
    }

    [Export("tkEconomyInventorySlot_unequipItem")]
    public bool Unequip()
    {
        if (Item is not { } item) return false;
        item.Unequip();
        return true;
    }

    [Export("tkEconomyInventorySlot_burnItem")]
    public bool Burn()
    {
        if (Item is not { } item) return false;
        item.Burn();
        return true;
    }
}

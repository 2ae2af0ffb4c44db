/*
 * Joins a stored copy to its definition and to the inventory that holds it. Delivery and remaining
 * life are worked out from stored times and the shop's clock whenever they are asked for. PassTime
 * turns the passing of time into deliveries and expiry, while UseOnce counts down items that are
 * used up by use. Changes to the stored copy come after a call to shop.Edit.
 */
namespace Blueline.Platform.Economy;

/// <summary>One copy of an item that the current user owns, or once owned.</summary>
public sealed class Item
{
    readonly Shop shop;

    internal Item(Shop shop, ItemDefinition definition, Inventory holder, Belongings.Copy stored)
    {
        this.shop = shop;
        Definition = definition;
        Holder = holder;
        Stored = stored;
        // The copy's number keeps the ids of two copies' inventories apart, as in car#1 and car#2.
        if (definition.Slots is { } slots) Inventory = new(shop, $"{definition.ID}#{stored.Number}", slots, owner: this);
    }

    [Export("tkEconomyVirtualItem_getInfo")]
    public ItemDefinition Definition { get; }

    /// <summary>The item's own, such as a character's upgrades and skins.</summary>
    [Export("tkEconomyVirtualItem_getInventory")]
    public Inventory? Inventory { get; }

    [Export("tkEconomyVirtualItem_isDelivered")]
    public bool IsDelivered => Stored.Delivered;

    [Export("tkEconomyVirtualItem_isEquipped")]
    public bool IsEquipped => IsOwned && Stored.Slot is not null;

    [Export("tkEconomyVirtualItem_getRemainingDeliveryTime")]
    public int SecondsToDelivery => IsDelivered ? 0 : (int)Math.Max(0, Stored.DeliveryAt - shop.Now);

    /// <summary>
    /// A timed item delivered at 1000 with a life of 60 has 40 left at 1020. Before delivery its
    /// life is still whole.
    /// </summary>
    [Export("tkEconomyVirtualItem_getRemainingConsumableLife")]
    public int RemainingLife => Definition.IsTimed && IsDelivered
        ? (int)Math.Max(0, Stored.DeliveryAt + Stored.Life - shop.Now)
        : Stored.Life;

    /// <summary>
    /// Without a rush currency the balance is null and the comparison false.
    /// </summary>
    [Export("tkEconomyVirtualItem_canRushBuy")]
    public bool CanRush => IsOwned && !IsDelivered && Definition.RushCurrency?.Balance >= RushPrice;

    internal Inventory Holder { get; }
    internal Belongings.Copy Stored { get; }

    /// <summary>
    /// False once it is used up, and for another user's. The game may still hold it, but can do nothing with it.
    /// </summary>
    internal bool IsOwned { get; set; } = true;

    int RushPrice => Definition.RushCurrency?.RushPrice(SecondsToDelivery) ?? 0;

    [Export("tkEconomyVirtualItem_rushBuy")]
    public bool Rush()
    {
        if (!CanRush) return false;
        Definition.RushCurrency!.Pay(RushPrice);
        Deliver();
        return true;
    }

    [Export("tkEconomyVirtualItem_forceDelivery")]
    public void Deliver()
    {
        if (!IsOwned || IsDelivered) return;
        Edit().Delivered = true;
        // Rushed at 900, a delivery due at 1000 moves to 900, so a timed item's life starts then.
        // Noticed late, at 1100, it stays at 1000 and the time since counts as used.
        Stored.DeliveryAt = Math.Min(Stored.DeliveryAt, shop.Now);
        shop.Events.Economy_OnVirtualItemDelivered(this);
    }

    internal void PassTime()
    {
        // Delivery comes first, so an item that arrived and ran out since the last call raises
        // both events, in that order.
        if (SecondsToDelivery == 0) Deliver();
        if (!Definition.IsTimed || RemainingLife > 0) return;
        shop.Events.Economy_OnVirtualItemConsume(this);
        Discard();
    }

    internal void UseOnce()
    {
        Edit().Life--;
        // Raised before the item is discarded, so listeners still see it as it was.
        shop.Events.Economy_OnVirtualItemConsume(this);
        if (RemainingLife == 0) Discard();
    }

    internal void Equip(Slot slot)
    {
        // An item that changes slots leaves the old one first, with its event.
        Unequip();
        Edit().Slot = slot.ID;
        shop.Events.Economy_OnVirtualItemEquip(this);
    }

    internal void Unequip()
    {
        if (!IsEquipped) return;
        Edit().Slot = null;
        shop.Events.Economy_OnVirtualItemUnequip(this);
    }

    internal void Burn()
    {
        shop.Events.Economy_OnVirtualItemBurn(this);
        Discard();
    }

    /// <summary>It leaves its slot and its inventory, with all that it holds.</summary>
    internal void Discard()
    {
        while (Inventory?.ItemAt(0) is { } held) held.Discard();
        // The loop above ends only because this takes each held item out of its inventory.
        shop.Stock.Remove(this);
    }

    Belongings.Copy Edit()
    {
        shop.Edit();
        return Stored;
    }
}

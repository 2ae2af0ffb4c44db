/*
 * Wraps one slot and passes equipping, unequipping and burning to the platform. The slot's ID,
 * group and default item are kept once known, while its content is read at each call, so a change
 * of equipment shows at once.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Economy.InventorySlot;

namespace Nimbar.Economy;

/// <summary>A place of an inventory in which one item of one group is in use.</summary>
public sealed class InventorySlot : NBObject
{
    internal InventorySlot(nint ptr) : base(ptr, releaseOnFinalize: false) { }

    public string ID => field ??= tkEconomyInventorySlot_getID(Ptr)!;
    public string ItemGroupID => field ??= tkEconomyInventorySlot_getItemGroupID(Ptr)!;
    public bool IsEmpty => tkEconomyInventorySlot_isEmpty(Ptr);
    /// <summary>
    /// A zero pointer from the platform comes out as null here.
    /// </summary>
    public VirtualItem? CurrentItem => VirtualItem.GetOrAddVirtualItem(tkEconomyInventorySlot_getCurrentItem(Ptr));
    public bool HasDefaultItemDefinition => tkEconomyInventorySlot_hasDefaultItemDefinition(Ptr);

    /// <summary>
    /// Just a definition that was found is kept; while there is none, each read asks again.
    /// </summary>
    public VirtualItemInfo? DefaultItemInfo =>
        field ??= VirtualItemInfoCollection.GetOrSetVirtualItemInfo(tkEconomyInventorySlot_getDefaultItemInfo(Ptr));

    /// <summary>
    /// The item must not be null, as its Ptr is read before the platform can answer; the result is
    /// the platform's own.
    /// </summary>
    public bool EquipItem(VirtualItem item) => tkEconomyInventorySlot_equipItem(Ptr, item.Ptr);
    public bool UnequipItem() => tkEconomyInventorySlot_unequipItem(Ptr);

    /// <summary>Destroys the item that is in the slot.</summary>
    public bool BurnItem() => tkEconomyInventorySlot_burnItem(Ptr);

    public override string ToString() => this.ToStringParams(
        ("ID", ID), ("ItemGroupID", ItemGroupID), ("IsEmpty", IsEmpty), ("CurrentItem", CurrentItem),
        ("HasDefaultItemDefinition", HasDefaultItemDefinition), ("DefaultItemInfo", DefaultItemInfo));
}

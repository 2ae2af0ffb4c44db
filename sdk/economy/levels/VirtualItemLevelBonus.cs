/*
 * Wraps the native bonus that gives an item, looking up the shared item info on first use and
 * asking again while the result is null.
 */
using Nimbar.Helpers;
using static Nimbar.Native.Economy.VirtualItemLevelBonus;

namespace Nimbar.Economy;

/// <summary>A level's bonus of an item.</summary>
public sealed class VirtualItemLevelBonus(nint ptr) : LevelBonus(ptr)
{
    public VirtualItemInfo? GivenItemInfo =>
        field ??= VirtualItemInfoCollection.GetOrSetVirtualItemInfo(tkEconomyVirtualItemLevelBonus_getGivenVirtualItem(Ptr));

    public override string ToString() => this.ToStringParams(("GivenItemInfo", GivenItemInfo?.ID));
}

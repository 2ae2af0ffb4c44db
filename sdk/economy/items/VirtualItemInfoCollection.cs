/*
 * Finds kinds of item by ID or pointer and lists them by group. One shared Caches object holds the
 * index of wrappers, the groups by name and the number of groups. Groups fill their lists through
 * the same index, so a kind reached through a group is the same object as one reached by ID.
 * Unlike the caches of owned items, these aren't hooked to the clearing of the cloud's caches.
 */
using System.Collections;
using Nimbar.Helpers;
using static Nimbar.Native.Economy.VirtualItemInfoCollection;

namespace Nimbar.Economy;

/// <summary>Finds kinds of item, alone and by group. Each has one wrapper for as long as the program runs.</summary>
public static class VirtualItemInfoCollection
{
    /// <summary>The kinds of item of one group; empty for a name that is no group's.</summary>
    public sealed class VirtualItemInfoGroup(string groupID) : IEnumerable<VirtualItemInfo?>
    {
        readonly NativeList<VirtualItemInfo> listCache = new(
            () => tkEconomyVirtualItemInfo_getVirtualItemInfoCountInGroup(groupID),
            index => GetOrSetVirtualItemInfo(tkEconomyVirtualItemInfo_getVirtualItemInfoByGroupAndIndex(groupID, index)));

        public string GroupID => groupID;
        public int VirtualItemInfoCount => listCache.Count;

        public VirtualItemInfo? GetVirtualItemInfo(int index) => listCache.Get(index);
        public IEnumerator<VirtualItemInfo?> GetEnumerator() => listCache.All.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    sealed class Caches
    {
        public readonly NativeIndex<VirtualItemInfo> DictionaryCache =
            new(tkEconomyVirtualItemInfo_getVirtualItemInfoByID, ptr => new(ptr), info => info.ID);
        public readonly DictionaryCache<string, VirtualItemInfoGroup> ItemGroups = new();
        /// <summary>
        /// Zero stands for not known yet.
        /// </summary>
        public int GroupCount;
    }

    public static int VirtualItemGroupCount
    {
        get
        {
            // While the platform answers 0 the question is repeated at each read; the first other
            // number is kept from then on.
            if (Cached.GroupCount == 0) Cached.GroupCount = tkEconomyVirtualItemInfo_getGroupCount();
            return Cached.GroupCount;
        }
    }

    public static IEnumerable<VirtualItemInfoGroup?> VirtualItemGroups =>
        Walk.Over(() => VirtualItemGroupCount, GetVirtualItemInfoGroup);

    static Caches Cached => World.Shared<Caches>();

    /// <exception cref="ArgumentException">There is no such kind of item.</exception>
    public static VirtualItemInfo GetVirtualItemInfo(string id) => Cached.DictionaryCache.ByID(id);

    public static VirtualItemInfo? GetOrSetVirtualItemInfo(nint ptr) => Cached.DictionaryCache.ByPointer(ptr);

    /// <summary>
    /// Makes the group's view on first request without checking that the name exists.
    /// </summary>
    public static VirtualItemInfoGroup GetVirtualItemInfoGroup(string groupID) =>
        Cached.ItemGroups.GetOrSetCachedObject(groupID, id => new(id))!;

    /// <summary>
    /// An index out of range gives null, not an exception: with four groups, 0 to 3 are found,
    /// while -1 and 4 give null. The number is turned into a name first, so the result is the same
    /// object as in a lookup by name.
    /// </summary>
    public static VirtualItemInfoGroup? GetVirtualItemInfoGroup(int groupIndex) =>
        groupIndex >= 0 && groupIndex < VirtualItemGroupCount
            ? GetVirtualItemInfoGroup(tkEconomyVirtualItemInfo_getGroupIDByIndex(groupIndex)!)
            : null;
}

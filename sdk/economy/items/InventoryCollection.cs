/*
 * Finds inventories by ID, index or pointer through a shared index and list, and keeps the root
 * inventory in a field beside them. The root is wrapped directly, not through the index.
 */
using Nimbar.Cloud;
using static Nimbar.Native.Economy.InventoryCollection;

namespace Nimbar.Economy;

/// <summary>Finds the player's inventories. Their wrappers are made anew when the cloud's caches are cleared.</summary>
public static class InventoryCollection
{
    sealed class Caches
    {
        public readonly NativeIndex<Inventory> DictionaryCache =
            new(tkEconomyInventory_getInventoryByID, ptr => new(ptr), inventory => inventory.ID);
        public readonly NativeList<Inventory> ListCache = new(
            tkEconomyInventory_getInventoryCount, index => GetOrSetInventory(tkEconomyInventory_getInventoryByIndex(index)));
        public Inventory? Root;

        /// <summary>
        /// Wrappers handed out earlier survive in their callers' hands, but lookups then build new
        /// ones. Subscribe to OnConsume again after a clearing, since the event is raised on the
        /// inventories found then.
        /// </summary>
        public Caches() => CloudServices.Events.OnClearCloudCache.Add(this, () =>
        {
            ListCache.Clear();
            DictionaryCache.Clear();
            Root = null;
        });
    }

    /// <summary>
    /// A zero pointer leaves Root null, so the platform is asked again at the next read.
    /// </summary>
    public static Inventory? Root => Cached.Root ??= Inventory.Wrap(tkEconomyInventory_getRootInventory());
    public static int AdditionalInventoryCount => Cached.ListCache.Count;
    public static IEnumerable<Inventory?> AdditionalInventories => Cached.ListCache.All;

    static Caches Cached => World.Shared<Caches>();

    /// <exception cref="ArgumentException">There is no such inventory.</exception>
    public static Inventory GetInventory(string id) => Cached.DictionaryCache.ByID(id);

    public static Inventory? GetInventory(int index) => Cached.ListCache.Get(index);
    public static Inventory? GetOrSetInventory(nint ptr) => Cached.DictionaryCache.ByPointer(ptr);
}

/*
 * Looks up feature accesses by ID, pointer or position through one shared Caches object. The index
 * by ID and pointer makes the wrappers, and the list takes its own from that index.
 */
using static Nimbar.Native.Economy.FeatureAccessCollection;

namespace Nimbar.Economy;

/// <summary>Finds feature accesses. Each has one wrapper for as long as the program runs.</summary>
public static class FeatureAccessCollection
{
    sealed class Caches
    {
        public readonly NativeIndex<FeatureAccess> DictionaryCache =
            new(tkEconomyFeatureAccess_getFeatureAccessByID, ptr => new(ptr), access => access.ID);
        /// <summary>
        /// Going through GetOrSetFeatureAccess rather than making a new wrapper gives list and ID
        /// lookups the same object, and so the same product list.
        /// </summary>
        public readonly NativeList<FeatureAccess> ListCache = new(tkEconomyFeatureAccess_getFeatureAccessCount,
            index => GetOrSetFeatureAccess(tkEconomyFeatureAccess_getFeatureAccessByIndex(index)));
    }

    public static int FeatureAccessCount => Cached.ListCache.Count;
    public static IEnumerable<FeatureAccess?> FeatureAccessors => Cached.ListCache.All;

    static Caches Cached => World.Shared<Caches>();

    /// <exception cref="ArgumentException">There is no such feature access.</exception>
    public static FeatureAccess GetFeatureAccess(string id) => Cached.DictionaryCache.ByID(id);

    public static FeatureAccess? GetFeatureAccess(int index) => Cached.ListCache.Get(index);
    public static FeatureAccess? GetOrSetFeatureAccess(nint ptr) => Cached.DictionaryCache.ByPointer(ptr);
}

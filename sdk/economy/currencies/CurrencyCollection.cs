/*
 * Looks up Currency wrappers by ID, index or native pointer, with both caches held in one shared
 * Caches object. Pointers from elsewhere, such as an item's price, enter through GetOrSetCurrency
 * and end at the same wrapper.
 */
using static Nimbar.Native.Economy.CurrencyCollection;

namespace Nimbar.Economy;

/// <summary>Finds currencies. Each has one wrapper for as long as the program runs.</summary>
public static class CurrencyCollection
{
    sealed class Caches
    {
        public readonly NativeIndex<Currency> DictionaryCache =
            new(tkEconomyCurrency_getCurrencyByID, ptr => new(ptr), currency => currency.ID);
        /// <summary>
        /// The list resolves its entries through the pointer index instead of making its own, so
        /// subscriptions stay on one object per currency.
        /// </summary>
        public readonly NativeList<Currency> ListCache = new(
            tkEconomyCurrency_getCurrencyCount, index => GetOrSetCurrency(tkEconomyCurrency_getCurrencyByIndex(index)));
    }

    public static int CurrencyCount => Cached.ListCache.Count;
    public static IEnumerable<Currency?> Currencies => Cached.ListCache.All;

    static Caches Cached => World.Shared<Caches>();

    /// <exception cref="ArgumentException">There is no such currency.</exception>
    public static Currency GetCurrency(string id) => Cached.DictionaryCache.ByID(id);

    public static Currency? GetCurrency(int index) => Cached.ListCache.Get(index);
    public static Currency? GetOrSetCurrency(nint ptr) => Cached.DictionaryCache.ByPointer(ptr);
}

namespace Blueline.Platform.Economy;

/// <summary>The game may ask a list for any index, and gets nothing for one that isn't there.</summary>
static class Lists
{
    public static T? At<T>(this IEnumerable<T> all, int index) where T : class => all.ElementAtOrDefault(index);

    public static T? At<T>(this OrderedDictionary<string, T> all, int index) where T : class =>
        index >= 0 && index < all.Count ? all.GetAt(index).Value : null;

    /// <summary>Makes something of each entry of the catalogue, under the entry's ID.</summary>
    public static OrderedDictionary<string, T> Build<TEntry, T>(
        this Dictionary<string, TEntry> entries, Func<string, TEntry, T> make) =>
        new(entries.Select(entry => KeyValuePair.Create(entry.Key, make(entry.Key, entry.Value))));
}

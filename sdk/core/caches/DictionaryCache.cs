/*
 * Keeps values in a dictionary that derived caches can also search directly. GetOrSetCachedObject
 * runs the factory only for a key that is missing, while the setters overwrite whatever is there.
 */
namespace Nimbar.Helpers;

/// <summary>Values that are made once for each key. A factory that gave nothing is not asked again either.</summary>
public class DictionaryCache<TKey, TValue>(IEqualityComparer<TKey>? comparer = null) where TKey : notnull
{
    public delegate TValue? ObjectDelegate(TKey key);
    public delegate TKey ObjectToKeyDelegate(TValue value);

    protected readonly Dictionary<TKey, TValue?> CachedObjects = new(comparer);

    public TValue? this[TKey key]
    {
        // Throws KeyNotFoundException for a key that was never set, unlike TryGetCachedObject.
        get => CachedObjects[key];
        set => CachedObjects[key] = value;
    }

    public bool TryGetCachedObject(TKey key, out TValue? value) => CachedObjects.TryGetValue(key, out value);

    public TValue? SetCachedObject(TKey key, TValue? value)
    {
        CachedObjects[key] = value;
        return value;
    }

    public TValue SetCachedObject(TValue value, ObjectToKeyDelegate keyDelegate)
    {
        CachedObjects[keyDelegate(value)] = value;
        return value;
    }

    /// <summary>
    /// The key's presence decides, not its value, so a stored null comes back as it is. If the
    /// factory throws, nothing is stored.
    /// </summary>
    public TValue? GetOrSetCachedObject(TKey key, ObjectDelegate setDelegate) =>
        CachedObjects.TryGetValue(key, out var known) ? known : SetCachedObject(key, setDelegate(key));

    public bool RemoveCachedObject(TKey key) => CachedObjects.Remove(key);
    public void ClearCache() => CachedObjects.Clear();
}

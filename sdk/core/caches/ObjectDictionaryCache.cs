using Nimbar.Types;

namespace Nimbar.Helpers;

/// <summary>Wrappers by key, which can also be found by their native object.</summary>
public class ObjectDictionaryCache<TKey, TValue>(IEqualityComparer<TKey>? comparer = null)
    : DictionaryCache<TKey, TValue>(comparer) where TKey : notnull where TValue : BaseObject
{
    public delegate TValue? ConstructorDelegate(nint ptr);

    public TValue? GetCachedObject(nint ptr)
    {
        foreach (var wrapper in CachedObjects.Values)
            if (wrapper?.Ptr == ptr) return wrapper;
        return null;
    }

    public TValue? GetOrSetCachedObject(nint ptr, ConstructorDelegate constructorDelegate, ObjectToKeyDelegate keyDelegate)
    {
        if (GetCachedObject(ptr) is { } known) return known;
        return constructorDelegate(ptr) is { } made ? SetCachedObject(made, keyDelegate) : null;
    }
}

/// <summary>Wrappers by their exact ID. The factory gets the plain key: a native call makes its own copy of it.</summary>
public sealed class ObjectStringDictionaryCache<T>() : ObjectDictionaryCache<string, T>(StringComparer.Ordinal)
    where T : BaseObject;

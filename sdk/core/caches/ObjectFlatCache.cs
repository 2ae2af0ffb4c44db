/*
 * Finds wrappers by comparing pointers one after another, so a lookup takes longer as the list
 * grows. With tracking on, a second list gathers what was fetched since the last mark, and purging
 * makes it the new content.
 */
using Nimbar.Types;

namespace Nimbar.Helpers;

/// <summary>
/// One wrapper for each native object. To follow a native list: mark, fetch each of its objects, and purge the rest.
/// </summary>
public sealed class ObjectFlatCache<T>(bool trackOldCache = false) where T : BaseObject
{
    public delegate T? ConstructorDelegate(nint ptr);

    readonly List<T> cached = [];
    readonly List<T>? recached = trackOldCache ? [] : null;

    public T? GetCachedObject(nint ptr)
    {
        foreach (var wrapper in cached)
            if (wrapper.Ptr == ptr) return wrapper;
        return null;
    }

    public T AddCachedObject(T value)
    {
        if (GetCachedObject(value.Ptr) is null) cached.Add(value);
        return value;
    }

    public T? GetOrAddCachedObject(nint ptr, ConstructorDelegate constructorDelegate)
    {
        var known = GetCachedObject(ptr);
        if ((known ?? constructorDelegate(ptr)) is not { } wrapper) return null;
        if (known is null) AddCachedObject(wrapper);
        // Known wrappers are noted too, or the purge would drop them.
        if (recached?.Contains(wrapper) == false) recached.Add(wrapper);
        return wrapper;
    }

    public void MarkOldCache() => recached?.Clear();

    /// <summary>
    /// With A, B and C cached, a mark, fetches of A and C and then a purge leave A and C. Without
    /// tracking it does nothing.
    /// </summary>
    public void PurgeOldCache()
    {
        if (recached is null) return;
        cached.Clear();
        cached.AddRange(recached);
    }

    public void ClearCache()
    {
        cached.Clear();
        recached?.Clear();
    }
}

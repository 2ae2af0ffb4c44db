using Nimbar.Helpers;
using Nimbar.Types;

namespace Nimbar.Economy;

/// <summary>One wrapper for each of the platform's objects of a kind, whether it is met by its ID or by its pointer.</summary>
sealed class NativeIndex<T>(
    Func<string, nint> find, Func<nint, T> wrap, ObjectStringDictionaryCache<T>.ObjectToKeyDelegate idOf) where T : NBObject
{
    readonly ObjectStringDictionaryCache<T> wrappers = new();

    /// <exception cref="ArgumentException">The platform doesn't know the ID.</exception>
    public T ByID(string id, string parameterName = "id")
    {
        if (wrappers.TryGetCachedObject(id, out var known)) return known!;
        var found = wrap(find(id)).SafeNull(Exceptions.CreateThrowBadIDExceptionAction(parameterName, id));
        return wrappers.SetCachedObject(id, found)!;
    }

    public T? ByPointer(nint ptr) => wrappers.GetCachedObject(ptr) ?? Add(ptr);

    public void Clear() => wrappers.ClearCache();

    T? Add(nint ptr) => ptr == 0 ? null : wrappers.SetCachedObject(wrap(ptr), idOf);
}

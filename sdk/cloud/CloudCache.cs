using Nimbar.Helpers;
using Nimbar.Types;

namespace Nimbar.Cloud;

/// <summary>The wrappers of one kind of cloud object: one for each pointer, forgotten when the cloud data is reloaded.</summary>
sealed class CloudCache<T> where T : BaseObject
{
    readonly ObjectFlatCache<T> wrappers;
    readonly Func<nint, T> wrap;

    public CloudCache(Func<nint, T> wrap, bool trackOldCache = false)
    {
        this.wrap = wrap;
        wrappers = new(trackOldCache);
        CloudServices.Events.OnClearCloudCache.Add(this, wrappers.ClearCache);
    }

    public T GetOrAdd(nint pointer) => wrappers.GetOrAddCachedObject(pointer, wrap.Invoke)!;

    /// <summary>Asks for the list at the first step. A walk to the end forgets tracked wrappers that it missed.</summary>
    public IEnumerable<T> Walk(Func<nint[]> list)
    {
        wrappers.MarkOldCache();
        foreach (nint pointer in list()) yield return GetOrAdd(pointer);
        wrappers.PurgeOldCache();
    }
}

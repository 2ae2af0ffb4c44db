using Nimbar.Helpers;

namespace Nimbar.Economy;

/// <summary>A list of the platform's that never changes: its length and each of its wrappers are asked for once.</summary>
sealed class NativeList<T>(Func<int> count, ObjectListCache<T>.ObjectDelegate fetch) where T : class
{
    readonly ObjectListCache<T> slots = new();

    /// <summary>An empty list is asked again, as the platform may not have its data yet.</summary>
    public int Count
    {
        get
        {
            if (slots.Count == 0) slots.Reserve(count());
            return slots.Count;
        }
    }

    public IEnumerable<T?> All => Walk.Over(() => Count, At);

    Func<int, T?> At => field ??= GetUnchecked;

    public Walker<T?> GetEnumerator() => new(Count, At);

    public T? Get(int index, string parameterName = "index")
    {
        Exceptions.CheckIndex(parameterName, index, Count);
        return GetUnchecked(index);
    }

    /// <summary>Only places within the list are kept, so that asking beyond it doesn't make it longer.</summary>
    public T? GetUnchecked(int index) => index < Count ? slots.GetOrSetCachedObject(index, fetch) : fetch(index);

    public void Clear() => slots.ClearCache();
}

/*
 * Keeps wrappers in a list whose positions match the indices of the caller's own list. Setting or
 * fetching beyond the end first fills the gap with empty slots.
 */
namespace Nimbar.Helpers;

/// <summary>Wrappers by index. An empty slot asks its factory again each time.</summary>
public sealed class ObjectListCache<T> where T : class
{
    public delegate T? ObjectDelegate(int index);

    readonly List<T?> slots = [];

    public int Count => slots.Count;
    public int Capacity => slots.Capacity;

    public T? this[int index]
    {
        get => slots[index];
        set => SetCachedObject(index, value);
    }

    public T? GetOrSetCachedObject(int index, ObjectDelegate setDelegate)
    {
        if (index < 0) return null;
        // With two slots, index 4 reserves five, so slots 2 to 4 start empty.
        if (index >= Count) Reserve(index + 1);
        return slots[index] ?? SetCachedObject(index, setDelegate(index));
    }

    public T? SetCachedObject(int index, T? value)
    {
        if (index >= Count) Reserve(index + 1);
        slots[index] = value;
        return value;
    }

    /// <summary>
    /// Removing index 1 from A, B, C leaves A, C when shifting, otherwise A, null, C.
    /// </summary>
    public void RemoveCachedObject(int index, bool shiftCachedObjects)
    {
        if (index < 0 || index >= Count) return;
        if (shiftCachedObjects) slots.RemoveAt(index);
        else slots[index] = null;
    }

    /// <summary>
    /// The list throws if the capacity is below its present count.
    /// </summary>
    public void Reserve(int capacity)
    {
        slots.Capacity = capacity;
        while (slots.Count < capacity) slots.Add(null);
    }

    public void ClearCache() => slots.Clear();
}

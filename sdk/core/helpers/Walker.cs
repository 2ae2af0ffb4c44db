using System.Collections;

namespace Nimbar.Helpers;

/// <summary>Goes through a list of the library's without allocating, for lists that screens read in every frame.</summary>
public struct Walker<T>(int count, Func<int, T> at) : IEnumerator<T?>
{
    int next;

    public T? Current { get; private set; }

    readonly object? IEnumerator.Current => Current;

    public bool MoveNext()
    {
        if (next >= count) return false;
        Current = at(next);
        next++;
        return true;
    }

    public void Reset() => next = 0;
    public readonly void Dispose() { }
}

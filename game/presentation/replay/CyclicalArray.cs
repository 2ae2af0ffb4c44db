namespace ZazovaZido;

/// <summary>
/// A ring of a fixed size, counted from its oldest element. When it is full, a new one takes the oldest's place.
/// </summary>
public sealed class CyclicalArray<T>(int capacity)
{
    readonly T[] buffer = new T[capacity];
    int startIndex;

    public int Count { get; private set; }
    public int Capacity => buffer.Length;
    public T First => this[0];
    public T Last => this[Count - 1];

    public T this[int index] => buffer[(startIndex + index) % Capacity];

    public void Add(T element)
    {
        buffer[(startIndex + Count) % Capacity] = element;
        if (Count < Capacity) Count++;
        else startIndex = (startIndex + 1) % Capacity;
    }

    public void Clear()
    {
        startIndex = 0;
        Count = 0;
    }
}

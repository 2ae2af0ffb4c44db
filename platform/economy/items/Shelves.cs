namespace Blueline.Platform.Economy;

/// <summary>Things sorted by a name, in their order of arrival; screens ask for them in every frame.</summary>
sealed class Shelves<T>(Func<T, string> nameOf)
{
    readonly Dictionary<string, List<T>> shelves = [];
    readonly List<T> none = [];

    /// <summary>To be read only.</summary>
    public List<T> this[string name] => shelves.GetValueOrDefault(name, none);

    public void Add(T thing)
    {
        shelves.TryAdd(nameOf(thing), []);
        shelves[nameOf(thing)].Add(thing);
    }

    public void Remove(T thing) => this[nameOf(thing)].Remove(thing);
}

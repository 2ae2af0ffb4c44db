using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Blueline.Platform;

/// <summary>A piece of a service's state that the store keeps as JSON.</summary>
public sealed class Document<T> where T : class, new()
{
    readonly Store store;
    readonly EntryKey key;
    readonly Func<byte[]> bytes;

    internal Document(Store store, EntryKey key, JsonTypeInfo<T> shape)
    {
        this.store = store;
        this.key = key;
        bytes = () => JsonSerializer.SerializeToUtf8Bytes(Value!, shape);
        Value = Load(shape) ?? new();
    }

    /// <summary>The state, to be read.</summary>
    public T Value { get; }

    /// <summary>The state, to be changed now; it is stored with the next commit.</summary>
    public T Edit()
    {
        store.MarkEdited(key, bytes);
        return Value;
    }

    T? Load(JsonTypeInfo<T> shape)
    {
        if (store.Read(key.Owner, key.Name) is not { } stored) return null;
        try
        {
            return JsonSerializer.Deserialize(stored, shape);
        }
        catch (JsonException)
        {
            store.KeepAside(key, stored);
            store.MarkEdited(key, bytes);
            return null;
        }
    }
}

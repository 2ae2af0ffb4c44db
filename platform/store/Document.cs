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
            var state = JsonSerializer.Deserialize(stored, shape);
            using var document = JsonDocument.Parse(stored);
            return HasGap(document.RootElement, shape) ? throw new JsonException() : state;
        }
        catch (JsonException)
        {
            store.KeepAside(key, stored);
            store.MarkEdited(key, bytes);
            return null;
        }
    }

    /// <summary>
    /// The serialiser refuses a null where a class allows none, but lets it pass as an element of a list or a dictionary. No
    /// service has one there.
    /// </summary>
    static bool HasGap(JsonElement value, JsonTypeInfo shape)
    {
        if (value.ValueKind == JsonValueKind.Null) return true;
        var element = shape.ElementType is { } type ? shape.Options.GetTypeInfo(type) : null;
        return shape.Kind switch
        {
            JsonTypeInfoKind.Enumerable => value.EnumerateArray().Any(item => HasGap(item, element!)),
            JsonTypeInfoKind.Dictionary => value.EnumerateObject().Any(entry => HasGap(entry.Value, element!)),
            JsonTypeInfoKind.Object => shape.Properties.Any(member => value.TryGetProperty(member.Name, out var inner)
                && inner.ValueKind != JsonValueKind.Null && HasGap(inner, shape.Options.GetTypeInfo(member.PropertyType))),
            _ => false,
        };
    }
}

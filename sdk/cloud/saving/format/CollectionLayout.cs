/*
 * Lets ClassLayout store lists and dictionaries by their contents rather than their private
 * fields. Of picks OfList or OfDictionary, or null for other types. TakeApart and Fill both keep
 * to the order of Members: the first gives one value for each, the second receives them from
 * ClassLayout.Assemble, with Missing where the record had none.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.Serialization;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>
/// The customary members of a stored list or dictionary. They are filled through the collection's own operations, so stored
/// bytes can't leave one in a state that it would never reach by itself.
/// </summary>
abstract class CollectionLayout
{
    public abstract StoredMember[] Members { get; }

    /// <summary>None for a type that is neither.</summary>
    public static CollectionLayout? Of(Type type, bool inherited)
    {
        // In a class derived from a list, the list's members get a prefix, as in List`1+_items; a
        // dictionary's names are the same at either level.
        if (StoredTypes.IsMadeFrom(type, typeof(List<>))) return new OfList(type, inherited ? type.Name + "+" : "");
        return StoredTypes.IsMadeFrom(type, typeof(Dictionary<,>)) ? new OfDictionary(type) : null;
    }

    public abstract object?[] TakeApart(object collection);

    public abstract void Fill(object blank, ReadOnlySpan<object?> values, RecordLimits limits);

    /// <summary>
    /// Runs the collection's constructor on an object that already exists. A list fresh from
    /// GetUninitializedObject has a null _items, and Add would fail on it.
    /// </summary>
    static void Construct(Type type, object blank) => type.GetConstructor([])!.Invoke(blank, null);

    static Array ToArray(ICollection collection, Type element)
    {
        var items = Array.CreateInstance(element, collection.Count);
        collection.CopyTo(items, 0);
        return items;
    }

    sealed class OfList(Type type, string prefix) : CollectionLayout
    {
        readonly Type element = type.GenericTypeArguments[0];

        public override StoredMember[] Members =>
        [
            new(prefix + "_items", element.MakeArrayType()),
            new(prefix + "_size", typeof(int)),
            new(prefix + "_version", typeof(int)),
        ];

        public override object?[] TakeApart(object collection)
        {
            var items = ToArray((ICollection)collection, element);
            return [items, items.Length, 0];
        }

        public override void Fill(object blank, ReadOnlySpan<object?> values, RecordLimits limits)
        {
            // Items may outnumber size, as spare room at the end: with 4 items and a size of 3 the
            // last is dropped. Missing or null items fail the pattern, as does a missing size.
            if (values is not [IList items, int size, _] || size < 0 || size > items.Count)
                throw new SerializationException("A list lacks its items.");
            // RecordNode counts a collection apart from the array of its items, so the reader must
            // do so too for both sides to reach the limit together.
            limits.CountElements(size);
            Construct(type, blank);
            for (int i = 0; i < size; i++) ((IList)blank).Add(items[i]);
        }
    }

    sealed class OfDictionary(Type type) : CollectionLayout
    {
        readonly Type pair = typeof(KeyValuePair<,>).MakeGenericType(type.GenericTypeArguments);

        public override StoredMember[] Members =>
        [
            new("Version", typeof(int)),
            new("Comparer", typeof(object)) { IsPassedOver = true },
            new("HashSize", typeof(int)),
            new("KeyValuePairs", pair.MakeArrayType()),
        ];

        public override object?[] TakeApart(object collection)
        {
            // The comparer is stored as null and a dictionary that is read gets the default one,
            // so any other would change which keys count as equal.
            var comparer = type.GetProperty(nameof(Dictionary<,>.Comparer))!;
            if (!Equals(comparer.GetValue(collection), comparer.GetValue(Activator.CreateInstance(type))))
                throw new SerializationException("A dictionary with a comparer of its own can't be part of a record.");
            var pairs = ToArray((ICollection)collection, pair);
            return [0, null, pairs.Length, pairs];
        }

        public override void Fill(object blank, ReadOnlySpan<object?> values, RecordLimits limits)
        {
            // Other writers leave out the pairs of one that has never held any.
            if (values is [.., 0, Missing])
            {
                Construct(type, blank);
                return;
            }
            if (values is not [.., Array pairs]) throw new SerializationException("A dictionary lacks its pairs.");
            limits.CountElements(pairs.Length);
            Construct(type, blank);
            foreach (object entry in pairs)
            {
                // A KeyValuePair comes apart as key, then value. A repeated or null key makes Add
                // throw, which RecordReader.Read turns into a SerializationException.
                object?[] parts = ClassLayout.Of(pair).TakeApart(entry);
                ((IDictionary)blank).Add(parts[0]!, parts[1]);
            }
        }
    }
}

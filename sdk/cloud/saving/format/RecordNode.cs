using System.Collections;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>An object or array of a record, taken apart for writing.</summary>
sealed class RecordNode
{
    RecordNode(object source) => Source = source;

    public object Source { get; }

    /// <summary>Its members or elements: nulls, primitives, texts and further nodes.</summary>
    public object?[] Values { get; private set; } = [];

    /// <summary>Its number in the stream; 0 until the writer gives it one.</summary>
    public int Id { get; set; }

    /// <summary>Takes a whole record apart. An object that is referred to twice becomes one node.</summary>
    public static RecordNode Of(object record) => new Survey().NodeOf(record);

    sealed class Survey
    {
        readonly Dictionary<object, RecordNode?> finished = new(ReferenceEqualityComparer.Instance);
        readonly RecordLimits limits = new();

        public RecordNode NodeOf(object value)
        {
            if (value is ValueType) return TakeApart(value);
            if (!finished.TryAdd(value, null)) return finished[value] ?? throw RecordLimits.Cycle();
            var node = TakeApart(value);
            finished[value] = node;
            return node;
        }

        RecordNode TakeApart(object source)
        {
            var node = new RecordNode(source);
            if (source is Enum choice) RecordLimits.CheckEnum(choice);
            if (source is Array { Rank: 1 } && StoredTypes.IsPrimitive(source.GetType().GetElementType()!)) return node;
            if (source is ICollection collection) limits.CountElements(collection.Count);

            node.Values = source is Array array ? [.. array] : ClassLayout.Of(source.GetType()).TakeApart(source);
            limits.Descend();
            foreach (ref object? value in node.Values.AsSpan())
                if (value is not (null or string) && !StoredTypes.IsPrimitive(value.GetType())) value = NodeOf(value);
            limits.Ascend();
            return node;
        }
    }
}

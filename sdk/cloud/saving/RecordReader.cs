/*
 * Rebuilds a record from stored bytes, and reports failures as a SerializationException. Read
 * checks the root's type name; Build then follows the decoded records and the declared types side
 * by side, and BuildClass and BuildArray call it again for what they hold. Members are looked up
 * by the names that RecordWriter.StoredFields gives, so a change there alters both what is written
 * and what is read.
 */
using System.Formats.Nrbf;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>
/// Reads what <see cref="RecordWriter"/> wrote. The expected class decides what is built, never the stored bytes.
/// </summary>
static class RecordReader
{
    /// <summary>
    /// This is 1,048,576 elements. Build compares it with the stored length before GetArray makes
    /// an array of that size.
    /// </summary>
    const int LongestArray = 1 << 20;

    public static T Read<T>(byte[] bytes) where T : class
    {
        try
        {
            var root = NrbfDecoder.DecodeClassRecord(new MemoryStream(bytes));
            return root.TypeNameMatches(typeof(T))
                ? (T)Build(typeof(T), root)!
                : throw new SerializationException($"It is no {typeof(T).Name}.");
        }
        catch (Exception fault) when (fault is not SerializationException)
        {
            throw new SerializationException(fault.Message, fault);
        }
    }

    /// <summary>
    /// The length is tested first so that it covers both kinds of array below. Nulls, texts and
    /// primitives arrive as plain values and pass through.
    /// </summary>
    static object? Build(Type type, object? stored) => stored switch
    {
        ArrayRecord array when array.Lengths[0] > LongestArray => throw new SerializationException("An array is too long."),
        SZArrayRecord<int> numbers => numbers.GetArray(),
        SZArrayRecord<SerializationRecord> items => BuildArray(type.GetElementType()!, items.GetArray()),
        ClassRecord record when type.IsEnum => BuildEnum(type, record.GetInt32("value__")),
        ClassRecord record => BuildClass(type, record),
        _ => stored,
    };

    static object BuildEnum(Type type, int value) =>
        Enum.IsDefined(type, value)
            ? Enum.ToObject(type, value)
            : throw new SerializationException($"{value} is no {type.Name}.");

    static Array BuildArray(Type element, SerializationRecord?[] items)
    {
        var array = Array.CreateInstance(element, items.Length);
        for (int i = 0; i < items.Length; i++) array.SetValue(Build(element, items[i]), i);
        return array;
    }

    static object BuildClass(Type type, ClassRecord record)
    {
        // No constructor runs, so fields start as zero or null. The hooks come before the stored
        // values, so what they set lasts only for members that the record lacks.
        object built = RuntimeHelpers.GetUninitializedObject(type);
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic))
            if (method.IsDefined(typeof(OnDeserializingAttribute))) method.Invoke(built, [default(StreamingContext)]);
        foreach (var field in RecordWriter.StoredFields(type))
            if (record.HasMember(field.Name)) field.SetValue(built, Build(field.FieldType, record.GetRawValue(field.Name)));
        return built;
    }
}

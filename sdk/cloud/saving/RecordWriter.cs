/*
 * Lays a record out as one stream: header, library, the root, then the objects it refers to, and
 * an end tag. WriteStream takes objects from a queue; WriteClass and WriteArray describe each one
 * and pass its contents to WriteValue, which writes simple values in place and queues the rest. A
 * second reference to an object queues it again, so a shared object is stored twice, and a cycle
 * would keep the queue from ever running empty.
 */
using System.Reflection;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>
/// Writes a record in the MS-NRBF format: whole numbers, truth values, texts, enumerations, classes, arrays and lists.
/// </summary>
sealed class RecordWriter(BinaryWriter output)
{
    enum Tag : byte
    {
        Header = 0, SystemClass = 4, Class = 5, Text = 6, Array = 7, Reference = 9, Null = 10, End = 11, Library = 12,
        PrimitiveArray = 15,
    }

    enum Kind : byte { Primitive = 0, Text = 1, SystemClass = 3, Class = 4, PrimitiveArray = 7 }

    const string Library = "Blueline, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null";
    const int RootId = 1, LibraryId = 2;

    readonly Queue<(int Id, object Value)> waiting = [];
    /// <summary>
    /// Ids 1 and 2 belong to the root and the library, so the first one given out is 3.
    /// </summary>
    int lastId = LibraryId;

    public static byte[] Write(object record)
    {
        var bytes = new MemoryStream();
        new RecordWriter(new(bytes)).WriteStream(record);
        return bytes.ToArray();
    }

    /// <summary>
    /// WriteClass writes names, kinds, details and values in separate loops over this one array, so
    /// its order must not change between them. The sort fixes it, as reflection promises none.
    /// </summary>
    public static FieldInfo[] StoredFields(Type type) =>
        [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .OrderBy(field => field.MetadataToken)];

    static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    static string NameOf(Type type) =>
        IsList(type) ? $"System.Collections.Generic.List`1[[{NameOf(type.GenericTypeArguments[0])}, {Library}]]" : type.FullName!;

    static byte PrimitiveCode(Type type) =>
        type == typeof(bool) ? (byte)1
        : type == typeof(int) ? (byte)8
        : throw new NotSupportedException($"A {type.Name} can't be stored.");

    static Kind KindOf(Type type) =>
        type.IsPrimitive ? Kind.Primitive
        : type == typeof(string) ? Kind.Text
        : type.GetElementType() is { IsPrimitive: true } ? Kind.PrimitiveArray
        : IsList(type) ? Kind.SystemClass
        : Kind.Class;

    void WriteStream(object record)
    {
        Begin(Tag.Header, RootId, -1, 1, 0);
        Begin(Tag.Library, LibraryId);
        output.Write(Library);
        waiting.Enqueue((RootId, record));
        while (waiting.TryDequeue(out var next))
        {
            if (next.Value is Array array) WriteArray(next.Id, array);
            else WriteClass(next.Id, next.Value);
        }
        Begin(Tag.End);
    }

    void WriteClass(int id, object value)
    {
        var type = value.GetType();
        var fields = StoredFields(type);
        Begin(IsList(type) ? Tag.SystemClass : Tag.Class, id);
        output.Write(NameOf(type));
        output.Write(fields.Length);
        foreach (var field in fields) output.Write(field.Name);
        foreach (var field in fields) output.Write((byte)KindOf(field.FieldType));
        foreach (var field in fields) WriteTypeDetails(field.FieldType);
        if (!IsList(type)) output.Write(LibraryId);
        // A list is written by its own fields, spare room included: three objects added to a new
        // list leave _items with a length of 4, so three references and a null are stored, with a
        // _size of 3.
        foreach (var field in fields) WriteValue(field.GetValue(value));
    }

    void WriteArray(int id, Array array)
    {
        var element = array.GetType().GetElementType()!;
        if (element.IsPrimitive) Begin(Tag.PrimitiveArray, id, array.Length);
        else
        {
            Begin(Tag.Array, id);
            output.Write((byte)0); // not jagged, from index 0
            output.Write(array.Rank);
            output.Write(array.Length);
            output.Write((byte)KindOf(element));
        }
        WriteTypeDetails(element);
        foreach (object? item in array) WriteValue(item);
    }

    void WriteTypeDetails(Type type)
    {
        var kind = KindOf(type);
        // An int and an int[] both give code 8, because an array is described by its element.
        if (kind is Kind.Primitive or Kind.PrimitiveArray) output.Write(PrimitiveCode(type.GetElementType() ?? type));
        if (kind is Kind.SystemClass or Kind.Class) output.Write(NameOf(type));
        if (kind is Kind.Class) output.Write(LibraryId);
    }

    void WriteValue(object? value)
    {
        switch (value)
        {
            case null: Begin(Tag.Null); break;
            case bool truth: output.Write(truth); break;
            case int number: output.Write(number); break;
            // An enumeration is a value type, so it stands in place as a small class with the
            // field value__, under a negative id: after 6 comes -7.
            case Enum: WriteClass(-++lastId, value); break;
            case string text:
                Begin(Tag.Text, ++lastId);
                output.Write(text);
                break;
            default:
                // Only the reference goes here; the object follows under the same id when the
                // queue reaches it.
                Begin(Tag.Reference, ++lastId);
                waiting.Enqueue((lastId, value));
                break;
        }
    }

    void Begin(Tag tag, params ReadOnlySpan<int> numbers)
    {
        output.Write((byte)tag);
        foreach (int number in numbers) output.Write(number);
    }
}

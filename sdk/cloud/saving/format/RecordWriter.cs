/*
 * Writes a record object as one stream that RecordReader can read back. Write first has
 * RecordNode.Of take the whole record apart, which refuses cycles, deep nesting and too many
 * elements; WriteStream then empties a queue of nodes. WriteClass and WriteArray describe a node
 * and send its values through WriteValue, which writes primitives, texts and most structures in
 * place and queues other nodes through WriteReference. An instance serves one record, because
 * lastId, describedAt and the ids in the nodes hold only for its stream.
 */
using System.Globalization;
using System.Reflection;
using System.Runtime.Serialization;
using System.Text;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>Writes a record in the MS-NRBF format. <see cref="StoredTypes"/> says what a record may be made of.</summary>
public sealed class RecordWriter
{
    enum Tag : byte
    {
        Header = 0, KnownClass = 1, SystemClass = 4, Class = 5, Text = 6, Array = 7, BoxedPrimitive = 8, Reference = 9,
        Null = 10, End = 11, Library = 12, PrimitiveArray = 15, ObjectArray = 16, TextArray = 17,
    }

    /// <summary>
    /// The position of each name is the number that goes into the stream, so the order is fixed;
    /// the same holds for Shape.
    /// </summary>
    enum Kind : byte { Primitive, Text, Object, SystemClass, Class, ObjectArray, TextArray, PrimitiveArray }

    enum Shape : byte { Single, Jagged, Rectangular }

    const int RootId = 1, LibraryId = 2, DateKindShift = 62;

    readonly BinaryWriter output;
    readonly Queue<RecordNode> waiting = [];
    /// <summary>
    /// The id of the first object of each class, whose description later ones point back to.
    /// </summary>
    readonly Dictionary<Type, int> describedAt = [];
    readonly Assembly library;
    int lastId = LibraryId;

    RecordWriter(Stream stream, Assembly library)
    {
        output = new(stream, Encoding.UTF8);
        this.library = library;
    }

    /// <summary>The whole buffer: the stream, then zeros up to its capacity.</summary>
    /// <exception cref="SerializationException">The record can't be stored.</exception>
    public static byte[] Write(object record)
    {
        using var buffer = new MemoryStream();
        new RecordWriter(buffer, record.GetType().Assembly).WriteStream(RecordNode.Of(record));
        // Capacity counts, not Length, because the array handed back is that long and
        // RecordReader.Read measures all of it: 300 bytes written in small steps come out as 512.
        RecordLimits.CheckSize(buffer.Capacity);
        return buffer.GetBuffer();
    }

    /// <summary>
    /// The arms run from narrow to wide: string[] and object[] have kinds of their own and must be
    /// caught before the general cases. An interface counts as Object, since its name alone doesn't
    /// tell what will stand there.
    /// </summary>
    static Kind KindOf(Type type) => type switch
    {
        _ when StoredTypes.IsPrimitive(type) => Kind.Primitive,
        _ when type == typeof(string) => Kind.Text,
        _ when type == typeof(string[]) => Kind.TextArray,
        _ when type == typeof(object[]) => Kind.ObjectArray,
        _ when type == typeof(object) || type.IsInterface => Kind.Object,
        { IsSZArray: true } when StoredTypes.IsPrimitive(type.GetElementType()!) => Kind.PrimitiveArray,
        _ => StoredTypes.IsOfTheSystem(type) ? Kind.SystemClass : Kind.Class,
    };

    void WriteStream(RecordNode root)
    {
        Begin(Tag.Header, RootId, -1, 1, 0);
        Begin(Tag.Library, LibraryId);
        output.Write(StoredTypes.GameLibrary);
        root.Id = RootId;
        waiting.Enqueue(root);
        while (waiting.TryDequeue(out var node))
        {
            if (node.Source is Array array) WriteArray(node, array);
            else WriteClass(node);
        }
        Begin(Tag.End);
    }

    void WriteClass(RecordNode node)
    {
        var type = node.Source.GetType();
        var members = ClassLayout.Of(type).Members;
        // Three objects of one class give one full description and two KnownClass tags, each with
        // the object's own id and that of the first. The values that follow match the members by
        // index, as both come from ClassLayout.
        if (describedAt.TryAdd(type, node.Id)) DescribeClass(node.Id, type, members);
        else Begin(Tag.KnownClass, node.Id, describedAt[type]);
        for (int i = 0; i < members.Count; i++) WriteValue(members[i].Type, node.Values[i]);
    }

    void DescribeClass(int id, Type type, List<StoredMember> members)
    {
        bool ofTheSystem = StoredTypes.IsOfTheSystem(type);
        Begin(ofTheSystem ? Tag.SystemClass : Tag.Class, id);
        output.Write(StoredTypes.NameOf(type));
        output.Write(members.Count);
        // The format wants all names, then all kinds, then all details, so these loops can't be
        // merged.
        foreach (var member in members) output.Write(member.Name);
        foreach (var member in members) output.Write((byte)KindOf(member.Type));
        foreach (var member in members) WriteTypeDetails(member.Type);
        if (!ofTheSystem) output.Write(LibraryId);
    }

    void WriteTypeDetails(Type type)
    {
        var kind = KindOf(type);
        if (kind is Kind.Primitive or Kind.PrimitiveArray) output.Write(StoredTypes.CodeOf(type.GetElementType() ?? type));
        if (kind is Kind.SystemClass or Kind.Class) output.Write(StoredTypes.NameOf(type));
        if (kind is Kind.Class) output.Write(LibraryId);
    }

    void WriteArray(RecordNode node, Array array)
    {
        var element = array.GetType().GetElementType()!;
        switch (KindOf(array.GetType()))
        {
            case Kind.PrimitiveArray:
                Begin(Tag.PrimitiveArray, node.Id, array.Length);
                WriteTypeDetails(element);
                // RecordNode leaves Values empty for one-dimensional primitive arrays, so the
                // items come from the array itself; bytes go out in one piece.
                if (array.GetType() == typeof(byte[])) output.Write((byte[])array);
                else foreach (object item in array) WritePrimitive(item);
                return;
            case Kind.TextArray: Begin(Tag.TextArray, node.Id, array.Length); break;
            case Kind.ObjectArray: Begin(Tag.ObjectArray, node.Id, array.Length); break;
            default: DescribeArray(node.Id, array, element); break;
        }
        // In a rectangular array the last dimension turns fastest, as RecordReader.Advance
        // expects: 2 by 3 elements come as (0,0), (0,1), (0,2), (1,0) and so on.
        foreach (object? value in node.Values) WriteValue(element, value);
    }

    void DescribeArray(int id, Array array, Type element)
    {
        var shape = array.Rank > 1 ? Shape.Rectangular : element.IsArray ? Shape.Jagged : Shape.Single;
        Begin(Tag.Array, id);
        output.Write((byte)shape);
        output.Write(array.Rank);
        for (int dimension = 0; dimension < array.Rank; dimension++) output.Write(array.GetLength(dimension));
        output.Write((byte)KindOf(element));
        WriteTypeDetails(element);
    }

    void WriteValue(Type declared, object? value)
    {
        switch (value)
        {
            case null:
                Begin(Tag.Null);
                break;
            case string text:
                Begin(Tag.Text, NextId());
                output.Write(text);
                // A text is written out for every reference to it, so a small record can grow without end.
                RecordLimits.CheckSize(output.BaseStream.Position);
                break;
            case RecordNode node when node.Source.GetType() == declared && declared.IsValueType:
                // A structure in a member of its own type stands in place under a negative id,
                // while one in an object or nullable member is queued and referred to like a
                // class.
                node.Id = -NextId();
                WriteClass(node);
                break;
            case RecordNode node:
                CheckReadable(declared, node.Source.GetType());
                WriteReference(node);
                break;
            default:
                // Where the declared type is the value's own, the description has already named it
                // and the bare value is enough. An int in an object or int? member needs the
                // BoxedPrimitive tag and a type code first.
                if (value.GetType() != declared) BeginBoxed(value);
                WritePrimitive(value);
                break;
        }
    }

    // What is not of its member's own type will have to be found by its name.
    void CheckReadable(Type declared, Type actual)
    {
        // The reader also strips Nullable before it compares the stored name with the member's
        // type, so neither case needs a search by name.
        if (actual == declared || actual == Nullable.GetUnderlyingType(declared)) return;
        if (!StoredTypes.CanBeFound(actual, library))
            throw new SerializationException($"{actual.FullName} is not of the record's library and could not be read back.");
    }

    void WriteReference(RecordNode node)
    {
        // An id of 0 means not yet queued. Two members that share an object thus write the same
        // id, and the object itself is written once.
        if (node.Id == 0)
        {
            node.Id = NextId();
            waiting.Enqueue(node);
        }
        Begin(Tag.Reference, node.Id);
    }

    void BeginBoxed(object primitive)
    {
        Begin(Tag.BoxedPrimitive);
        output.Write(StoredTypes.CodeOf(primitive.GetType()));
    }

    void WritePrimitive(object value)
    {
        switch (value)
        {
            case int number: output.Write(number); break;
            case bool truth: output.Write(truth); break;
            case float number: output.Write(number); break;
            case long number: output.Write(number); break;
            case double number: output.Write(number); break;
            case byte number: output.Write(number); break;
            case sbyte number: output.Write(number); break;
            case short number: output.Write(number); break;
            case ushort number: output.Write(number); break;
            case uint number: output.Write(number); break;
            case ulong number: output.Write(number); break;
            case char letter: output.Write(letter); break;
            // The format holds a decimal as text, and the fixed culture keeps its point from
            // becoming a comma on some systems.
            case decimal number: output.Write(number.ToString(CultureInfo.InvariantCulture)); break;
            case TimeSpan span: output.Write(span.Ticks); break;
            // Ticks fit in the lower 62 bits and the kind takes the top two: Utc, which is 1, sets
            // bit 62, and Local, which is 2, sets the sign bit.
            case DateTime time: output.Write(time.Ticks | (long)time.Kind << DateKindShift); break;
        }
    }

    /// <summary>
    /// Texts, objects and structures share one sequence, so their ids differ even without the sign.
    /// </summary>
    int NextId()
    {
        lastId++;
        return lastId;
    }

    void Begin(Tag tag, params ReadOnlySpan<int> numbers)
    {
        output.Write((byte)tag);
        foreach (int number in numbers) output.Write(number);
    }
}

using System.Formats.Nrbf;
using System.Reflection;
using System.Runtime.Serialization;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>
/// Reads a record in the MS-NRBF format. The bytes are not trusted: it builds only what <see cref="StoredTypes"/> lists, only
/// where the record's class has room for it, and within <see cref="RecordLimits"/>.
/// </summary>
public sealed class RecordReader
{
    const int MostPartsOfATypeName = 64;

    readonly Dictionary<SerializationRecord, object?> finished = [];
    readonly RecordLimits limits = new();
    readonly Assembly library;

    RecordReader(Assembly library) => this.library = library;

    /// <summary>Bytes after the end of the stream are ignored.</summary>
    /// <exception cref="SerializationException">The bytes are anything but a sound record of this class.</exception>
    public static T Read<T>(byte[] bytes) where T : class
    {
        try
        {
            RecordLimits.CheckSize(bytes.Length);
            var options = new PayloadOptions { TypeNameParseOptions = new() { MaxNodes = MostPartsOfATypeName } };
            var root = NrbfDecoder.Decode(new MemoryStream(bytes), options);
            if (!root.TypeNameMatches(typeof(T))) throw Misplaced(root.TypeName.FullName, typeof(T));
            return (T)new RecordReader(typeof(T).Assembly).Build(typeof(T), root)!;
        }
        catch (Exception fault) when (fault is not SerializationException)
        {
            // The decoder and reflection have a dozen ways of saying that the bytes make no sense.
            throw new SerializationException(fault.Message, fault);
        }
    }

    static SerializationException Misplaced(string? stored, Type declared) => new($"{stored} is no {declared.Name}.");

    object? Build(Type declared, object? stored)
    {
        var wanted = Nullable.GetUnderlyingType(declared) ?? declared;
        object? value = stored switch
        {
            PrimitiveTypeRecord primitive => primitive.Value,
            SerializationRecord record => BuildOnce(wanted, record),
            _ => stored,
        };
        bool fits = value is null ? wanted != declared || !declared.IsValueType : wanted.IsInstanceOfType(value);
        return fits ? value : throw Misplaced(value?.GetType().Name ?? "Null", declared);
    }

    object BuildOnce(Type wanted, SerializationRecord record)
    {
        if (!finished.TryAdd(record, null)) return finished[record] ?? throw RecordLimits.Cycle();
        var type = record.TypeNameMatches(wanted) ? wanted : StoredTypes.Find(record.TypeName, library);
        if (!type.IsAssignableTo(wanted)) throw Misplaced(type.Name, wanted);

        limits.Descend();
        object built = record is ArrayRecord array ? BuildArray(type, array) : BuildClass(type, (ClassRecord)record);
        limits.Ascend();
        finished[record] = built;
        return built;
    }

    object BuildClass(Type type, ClassRecord record)
    {
        var layout = ClassLayout.Of(type);
        var values = new object?[layout.Members.Count];
        for (int i = 0; i < values.Length; i++)
        {
            var member = layout.Members[i];
            string? name = member.IsPassedOver ? null : FindMember(member.Name, record, layout);
            values[i] = name is null ? Missing.Value : Build(member.Type, record.GetRawValue(name));
        }
        object built = layout.Assemble(values, limits);
        if (built is Enum choice) RecordLimits.CheckEnum(choice);
        return built;
    }

    /// <summary>
    /// Its name in the record; none in one that lacks it. A damaged letter would otherwise empty this member in all objects of the
    /// class, and nobody would hear of it.
    /// </summary>
    static string? FindMember(string name, ClassRecord record, ClassLayout layout) => record.HasMember(name)
        ? name
        : record.MemberNames.FirstOrDefault(stored => stored.Length == name.Length
            && stored.Zip(name).Count(letters => letters.First != letters.Second) == 1
            && !layout.Members.Exists(member => member.Name == stored));

    Array BuildArray(Type type, ArrayRecord record)
    {
        var element = type.GetElementType()!;
        if (type.IsSZArray && StoredTypes.IsPrimitive(element)) return record.GetArray(type);

        int[] lengths = [.. record.Lengths];
        limits.CountElements(lengths.Aggregate(1L, (count, length) => checked(count * length)));
        var array = Array.CreateInstance(element, lengths);
        int[] place = new int[lengths.Length];
        foreach (object? stored in record.GetArray(type))
        {
            array.SetValue(Build(element, stored), place);
            Advance(place, lengths);
        }
        return array;
    }

    // Like an odometer: the last dimension turns fastest.
    static void Advance(int[] place, int[] lengths)
    {
        for (int dimension = place.Length - 1; dimension >= 0; dimension--)
        {
            place[dimension] = (place[dimension] + 1) % lengths[dimension];
            if (place[dimension] != 0) return;
        }
    }
}

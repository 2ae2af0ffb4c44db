/*
 * Indexes a binary table file held in memory and serves typed values from it. The constructor
 * checks the header, splits the bytes into sections and fills two dictionaries by table name:
 * column definitions and row offsets. Callers check FileReadOK, place the stream with
 * SeekToStartOfTableRow and then call the typed Read methods in the order of the table's columns.
 * These share one stream position, so a seek or read in between shifts what comes next.
 */
using System.Text;

namespace TollmarkPackages.GrindleDb;

/// <summary>
/// Checks a table file and finds its definitions and rows. A damaged entry is skipped; a damaged length rejects the file.
/// </summary>
public sealed class GrindleDatabaseReader : IDisposable
{
    public enum DataType : byte
    {
        kDataTypeUknown, kDataTypeInteger, kDataTypeByte, kDataTypeBoolean, kDataTypeFloat, kDataTypeDouble, kDataTypeString,
        kDataTypeNullString,
    }

    public readonly record struct SectionHeader(string SectionID, int SectionByteOffset, int SectionByteLength);

    public const int kHighestCompatibleVersion = 1, kSectionHeaderLength = 8;
    public const byte kRowStartMarkerByte = 129, kRowEndMarkerByte = 130;
    const int HeaderLength = 12;

    readonly byte[] bytes;
    readonly BinaryReader reader;
    readonly OrderedDictionary<string, List<GrindleFieldDefinition>> definitions = [];
    readonly Dictionary<string, GrindleDataRowsInfo> rows = [];

    public GrindleDatabaseReader(BinaryAsset? asset)
    {
        // A missing asset becomes an empty array, which fails the header check and so ends in the
        // log with FileReadOK false.
        bytes = asset?.Bytes ?? [];
        reader = new(new MemoryStream(bytes, writable: false));
        try
        {
            CheckHeader();
            var sections = Sections(HeaderLength, bytes.Length);
            ReadEntries(sections, "ATDS", "TBDF", ReadDefinition);
            ReadEntries(sections, "ATRI", "TBRI", ReadRowIndex);
            FileReadOK = true;
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"The table database {asset?.Name} can't be read: {fault.Message}");
        }
    }

    public bool FileReadOK { get; }

    public int GetNumberOfTables() => definitions.Count;
    public IReadOnlyList<string> GetTableNames() => definitions.Keys;
    public List<GrindleFieldDefinition>? GetTableDefinition(string tableName) => definitions.GetValueOrDefault(tableName);
    public int GetTableNumberOfRows(string tableName) => rows.GetValueOrDefault(tableName)?.NumberOfRows ?? 0;

    public bool SeekToStartOfTableRow(string tableName, int row)
    {
        if (row < 0 || row >= GetTableNumberOfRows(tableName)) return false;
        // Row starts are relative to the table's data section: 200 and 16 give byte 216. The sum
        // is taken as long so that large stored numbers can't wrap round.
        long offset = (long)rows[tableName].RowsDataSectionOffset + rows[tableName].RowStartOffsets[row];
        if (offset < 0 || offset >= bytes.Length) return false;
        reader.BaseStream.Position = offset;
        // Reading the marker also moves the stream to the first column's type byte.
        return reader.ReadByte() == kRowStartMarkerByte;
    }

    public int ReadInteger() => Expect(DataType.kDataTypeInteger, "Integer").ReadInt32();
    public byte ReadByte() => Expect(DataType.kDataTypeByte, "Byte").ReadByte();
    public bool ReadBoolean() => Expect(DataType.kDataTypeBoolean, "Boolean").ReadBoolean();
    public float ReadFloat() => Expect(DataType.kDataTypeFloat, "Float").ReadSingle();
    public double ReadDouble() => Expect(DataType.kDataTypeDouble, "Double").ReadDouble();

    public string? ReadString() => (DataType)reader.ReadByte() switch
    {
        DataType.kDataTypeString => reader.ReadString(),
        DataType.kDataTypeNullString => null,
        _ => throw Unexpected("String"),
    };

    public void Dispose() => reader.Dispose();

    /// <summary>For exception filters: logs what damaged one entry and lets the reading go on.</summary>
    internal static bool Skips(Exception fault)
    {
        // A read past the end is an IOException and a table name met twice an ArgumentException;
        // the InvalidDataException of a bad length is none of these and goes on to the
        // constructor.
        if (fault is not (IOException or FormatException or ArgumentException)) return false;
        Log.Warning(fault.ToString());
        return true;
    }

    static FormatException Unexpected(string type) => new($"Unexpected Data Type Reading {type}");
    /// <summary>
    /// Each value follows a byte with its type, which is consumed even when it doesn't match.
    /// </summary>
    BinaryReader Expect(DataType type, string name) => (DataType)reader.ReadByte() == type ? reader : throw Unexpected(name);

    int IntegerAt(int offset)
    {
        reader.BaseStream.Position = offset;
        return reader.ReadInt32();
    }

    void CheckHeader()
    {
        // The length is checked first, as reading the version at byte 4 and the file length at
        // byte 8 needs all 12 bytes.
        if (bytes.Length < HeaderLength || !bytes.AsSpan().StartsWith("GRND"u8))
            throw new InvalidDataException("it has no header.");
        if (IntegerAt(4) > kHighestCompatibleVersion) throw new InvalidDataException($"its version {IntegerAt(4)} is too new.");
        if (IntegerAt(8) != bytes.Length)
            throw new InvalidDataException($"it has {bytes.Length} bytes and claims {IntegerAt(8)}.");
    }

    List<SectionHeader> Sections(int offset, int end)
    {
        List<SectionHeader> sections = [];
        // A length includes the 8 bytes of tag and length, so a section at 12 with length 20 is
        // followed by one at 32. Fewer than 8 bytes left at the end are passed over.
        while (offset + kSectionHeaderLength <= end)
        {
            int length = IntegerAt(offset + 4);
            // The minimum of 8 makes the loop advance; comparing with end - offset avoids an
            // overflow of offset + length.
            if (length < kSectionHeaderLength || length > end - offset)
                throw new InvalidDataException($"the section at byte {offset} claims a length of {length}.");
            sections.Add(new(Encoding.ASCII.GetString(bytes, offset, 4), offset, length));
            offset += length;
        }
        return sections;
    }

    void ReadEntries(List<SectionHeader> sections, string sectionTag, string entryTag, Action read)
    {
        var (tag, offset, length) = sections.Find(section => section.SectionID == sectionTag);
        // Find gives a default header when the section is absent, whose tag is null; no entries
        // are read then.
        if (tag is null) return;
        var entries = Sections(offset + kSectionHeaderLength, offset + length);
        foreach (var entry in entries.Where(entry => entry.SectionID == entryTag))
        {
            // The position is set afresh for each entry, so one that failed halfway doesn't
            // disturb the next.
            reader.BaseStream.Position = entry.SectionByteOffset + kSectionHeaderLength;
            try { read(); }
            catch (Exception fault) when (Skips(fault)) { }
        }
    }

    void ReadDefinition()
    {
        string name = ReadString() ?? "";
        List<GrindleFieldDefinition> fields = [];
        for (int left = ReadInteger(); left > 0; left--)
            fields.Add(new(ReadString() ?? "", (GrindleFieldDefinition.FieldType)ReadByte()));
        // Added last, so an entry that breaks off leaves nothing behind; a name already present
        // throws and the first definition stays.
        definitions.Add(name, fields);
    }

    void ReadRowIndex()
    {
        var name = ReadString() ?? "";
        var count = ReadInteger();
        var start = ReadInteger();
        // Grows as offsets are read, so a count larger than the data ends in a fault at the end of
        // the stream; zero or less gives no rows.
        List<int> offsets = [];
        while (offsets.Count < count) offsets.Add(ReadInteger());
        rows.Add(name, new(start, offsets));
    }
}

/// <summary>Where the rows of a table lie in its file.</summary>
public sealed record GrindleDataRowsInfo(int RowsDataSectionOffset, List<int> RowStartOffsets)
{
    public int NumberOfRows => RowStartOffsets.Count;
}

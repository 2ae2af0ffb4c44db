using System.Text;

namespace Blueline.Platform;

/// <summary>
/// The pages of a damaged file. Each is read for itself, whatever has become of those that lead to it: so damage costs no more
/// than the entries that it has met.
/// </summary>
sealed class Wreck
{
    /// <summary>The table knows all of an entry, the index its name and row.</summary>
    sealed record Entry(long Row, EntryKey Key, byte[]? Value);

    public const int PageSize = 4096;

    /// <summary>The kinds of pages that hold entries or their names.</summary>
    const int TableLeaf = 13, IndexLeaf = 10, IndexNode = 2;

    const int CountAt = 3, PlacesAt = 8, PlaceLength = 2, PageNumberLength = 4, LongestNumber = 8;

    /// <summary>The types of an integer without bytes, and of the shortest text or bytes.</summary>
    const int One = 9, Empty = 12;

    /// <summary>Up to the most, a record stands whole on its page. Of a longer one at least so much stands there.</summary>
    const int MostInTable = 4061, MostInIndex = 1002, Least = 489;

    readonly Stream pages;
    readonly List<Entry> entries = [];
    long bytesRead;

    public Wreck(byte[] pages)
    {
        this.pages = new MemoryStream(pages);
        // The first page only tells where all else stands.
        for (long page = PageSize; page + PageSize <= pages.Length; page += PageSize) ReadPage(page);
    }

    /// <summary>
    /// Nothing if that isn't worth going on with. An entry of which only the name is left gets bytes that its owner finds
    /// damaged: he then begins anew, and the player hears of it.
    /// </summary>
    public Dictionary<EntryKey, byte[]> FindEntries()
    {
        var found = new Dictionary<EntryKey, byte[]>();
        var sound = entries.Where(entry => entry.Value is not null).ToLookup(entry => entry.Row);
        if (sound.Count == 0) return found;

        // An entry gets a higher row whenever it is written, and free pages still hold older ones.
        foreach (var (row, key, _) in entries.OrderByDescending(entry => entry.Row))
        {
            // Its owner or its name may be what was damaged, here or in the index.
            var its = sound[row].FirstOrDefault(entry => entry.Key == key)
                ?? sound[row].FirstOrDefault(entry => entry.Key.Owner == key.Owner || entry.Key.Name == key.Name);
            found.TryAdd(key, its?.Value ?? [0]);
        }
        return found;
    }

    void ReadPage(long page)
    {
        pages.Position = page;
        int kind = pages.ReadByte();
        if (kind is not (TableLeaf or IndexLeaf or IndexNode)) return;
        long first = page + PlacesAt + (kind == IndexNode ? PageNumberLength : 0);
        pages.Position = page + CountAt;
        long count = ReadInteger(pages, 2), end = Math.Min(first + PlaceLength * count, page + PageSize);
        for (long place = first; place < end; place += PlaceLength)
        {
            try
            {
                pages.Position = place;
                pages.Position = page + ReadInteger(pages, PlaceLength);
                entries.Add(ReadEntry(kind));
            }
            catch (EndOfStreamException)
            {
                // This one is damaged.
            }
        }
    }

    Entry ReadEntry(int kind)
    {
        bool isInTable = kind == TableLeaf;
        if (kind == IndexNode) pages.Position += PageNumberLength;
        long length = ReadNumber(pages), row = isInTable ? ReadNumber(pages) : 0;
        var record = new MemoryStream(ReadRecord(length, isInTable ? MostInTable : MostInIndex));

        long start = ReadNumber(record), owner = ReadNumber(record), name = ReadNumber(record), last = ReadNumber(record);
        if (record.Position != start) throw new EndOfStreamException();
        var key = new EntryKey(ReadText(record, owner), ReadText(record, name));
        if (isInTable) return new(row, key, ReadBytes(record, last));
        return new(last == One ? 1 : ReadInteger(record, (int)(record.Length - record.Position)), key, Value: null);
    }

    /// <summary>What has no room on the page fills others, each of which begins with the number of the next.</summary>
    byte[] ReadRecord(long length, int most)
    {
        if (length < 0 || length > pages.Length) throw new EndOfStreamException();
        bytesRead += PageSize + length;
        if (bytesRead > Database.MostBytes) throw new IOException("Its pages lead in a circle.");

        const int MostElsewhere = PageSize - PageNumberLength;
        byte[] record = new byte[length];
        int read = record.Length;
        if (read > most) read = Least + (read - Least) % MostElsewhere;
        if (read > most) read = Least;
        pages.ReadExactly(record, 0, read);
        long link = pages.Position;
        while (read < record.Length)
        {
            pages.Position = link;
            link = (ReadInteger(pages, PageNumberLength) - 1) * PageSize;
            if (link < 0 || link >= pages.Length) throw new EndOfStreamException();
            pages.Position = link + PageNumberLength;
            int part = Math.Min(record.Length - read, MostElsewhere);
            pages.ReadExactly(record, read, part);
            read += part;
        }
        return record;
    }

    static string ReadText(Stream from, long type) => Encoding.UTF8.GetString(ReadBytes(from, type));

    static byte[] ReadBytes(Stream from, long type)
    {
        long length = (type - Empty) / 2;
        if (type < Empty || length > from.Length - from.Position) throw new EndOfStreamException();
        byte[] bytes = new byte[length];
        from.ReadExactly(bytes);
        return bytes;
    }

    static long ReadInteger(Stream from, int length)
    {
        long integer = 0;
        for (int i = 0; i < length; i++) integer = integer << 8 | NextByte(from);
        return integer;
    }

    /// <summary>Seven bits a byte: the eighth says that there are more.</summary>
    static long ReadNumber(Stream from)
    {
        long number = 0;
        for (int length = 0; length < LongestNumber; length++)
        {
            long next = NextByte(from);
            number = number << 7 | next & 0x7F;
            if (next < 0x80) return number;
        }
        throw new EndOfStreamException();
    }

    static long NextByte(Stream from)
    {
        int next = from.ReadByte();
        return next >= 0 ? next : throw new EndOfStreamException();
    }
}

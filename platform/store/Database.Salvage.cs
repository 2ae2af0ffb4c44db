using System.Buffers.Binary;
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Blueline.Platform;

// What can still be read of a damaged file.
sealed partial class Database
{
    /// <summary>Where the file format puts these in the first page.</summary>
    const int WriteVersionAt = 18, PageCountAt = 28, SchemaVersionAt = 60;
    const int LatestWriteVersion = 2, PageSize = 4096;

    /// <summary>Each of the ways below reads a byte once at most. Pages that lead in a circle would go on.</summary>
    const int MostReadings = 8;

    long bytesLeft;

    /// <summary>
    /// Nothing if that isn't worth going on with. An entry of which only the name is left gets bytes that its owner finds damaged:
    /// he then begins anew, and the player hears of it.
    /// </summary>
    public static Dictionary<EntryKey, byte[]> ReadWhatIsSound(string file)
    {
        try
        {
            file = Newest(file);
            if (IsLink(file)) file = File.ResolveLinkTarget(file, returnFinalTarget: true)!.FullName;
            if (new FileInfo(file) is not { Exists: true, Length: >= PageSize and <= MostBytes }) return [];
            return ReadRepairedCopy(file) ?? FindSoundEntries(OpenAlone(file), new FileInfo(file).Length);
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            return [];
        }
    }

    /// <summary>SQLite opens a file with a higher number, but would never write to it.</summary>
    static bool IsMarkedReadOnly(string file)
    {
        if (!HoldsAnything(file)) return false;
        using var header = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        header.Position = WriteVersionAt;
        return header.ReadByte() > LatestWriteVersion;
    }

    /// <summary>None where there is no room for a copy: a disk that damages files is often full too.</summary>
    static Dictionary<EntryKey, byte[]>? ReadRepairedCopy(string file)
    {
        DirectoryInfo? workshop = null;
        try
        {
            workshop = Directory.CreateTempSubdirectory("blueline");
            return FindSoundEntries(file, workshop.FullName);
        }
        catch (Exception refusal) when (IsRefusal(refusal) && Judge(refusal) == FileFault.None)
        {
            return null;
        }
        finally { workshop?.Delete(recursive: true); }
    }

    /// <summary>
    /// The first page tells where all else stands, which is alike in all files. So a copy with that of a new file can be read
    /// whatever has become of its own.
    /// </summary>
    static Dictionary<EntryKey, byte[]> FindSoundEntries(string file, string workshop)
    {
        byte[] pages = File.ReadAllBytes(file);
        if (IsNewer(BinaryPrimitives.ReadInt32BigEndian(pages.AsSpan(SchemaVersionAt)))) return [];
        string copy = Path.Combine(workshop, "copy"), blank = Path.Combine(workshop, "blank");
        Open(blank).Dispose();
        File.ReadAllBytes(blank).AsSpan(0, PageSize).CopyTo(pages);

        // With none, SQLite counts the pages itself.
        pages.AsSpan(PageCountAt, sizeof(int)).Clear();
        File.WriteAllBytes(copy, pages);
        if (HasLog(file)) File.Copy(file + LogEnding, copy + LogEnding);

        return FindSoundEntries(OpenAlone(copy), pages.Length);
    }

    static Dictionary<EntryKey, byte[]> FindSoundEntries(Database opened, long length)
    {
        using var database = opened;
        sqlite3_limit(database.connection.Handle, SQLITE_LIMIT_LENGTH, (int)length);
        database.bytesLeft = MostReadings * length;
        return database.IsOurs ? database.FindSoundEntries() : [];
    }

    Dictionary<EntryKey, byte[]> FindSoundEntries()
    {
        var found = new Dictionary<EntryKey, byte[]?>();
        string[] tableWays = ["NOT INDEXED ORDER BY rowid", "NOT INDEXED ORDER BY rowid DESC"];
        // Each way is followed from its end up to the damage, so that one damaged entry costs no other. Where there are several, the
        // names lead to what lies between them. The index has all names once more.
        foreach (string way in tableWays)
            foreach (var (_, key, value) in FindRows("CAST(value AS BLOB)", way)) found.TryAdd(key, value);
        foreach (string way in (string[])[.. tableWays,
            $"INDEXED BY {IndexOfNames} ORDER BY owner, name", $"INDEXED BY {IndexOfNames} ORDER BY owner DESC, name DESC"])
            foreach (var (row, key, _) in FindRows("NULL", way))
                if (found.GetValueOrDefault(key) is null) found[key] = FindValue(row, key);
        if (found.Values.All(value => value is null)) return [];
        return found.ToDictionary(entry => entry.Key, entry => entry.Value ?? [0]);
    }

    List<(long Row, EntryKey Key, byte[]? Value)> FindRows(string value, string way)
    {
        var found = new List<(long, EntryKey, byte[]?)>();
        try
        {
            using var command = connection.CreateCommand();
            command.CommandText = $"SELECT rowid, owner, name, {value} FROM entries {way}";
            using var rows = command.ExecuteReader();
            while (rows.Read())
            {
                if (rows.GetValue(1) is not string owner || rows.GetValue(2) is not string name) continue;
                byte[]? bytes = rows.GetValue(3) as byte[];
                Count(owner.Length + name.Length + 1 + (bytes?.Length ?? 0));
                found.Add((rows.GetInt64(0), new(owner, name), bytes));
            }
        }
        catch (SqliteException)
        {
            // Here the damage begins.
        }
        return found;
    }

    byte[]? FindValue(long row, EntryKey key)
    {
        try
        {
            using var command = connection.CreateCommand();
            command.CommandText = "SELECT owner, name, CAST(value AS BLOB) FROM entries NOT INDEXED WHERE rowid = $row";
            command.Parameters.AddWithValue("$row", row);
            using var rows = command.ExecuteReader();
            // One of the two may be what was damaged, here or in the index.
            bool isIts = rows.Read() && (key.Owner.Equals(rows.GetValue(0)) || key.Name.Equals(rows.GetValue(1)));
            if (!isIts || rows.GetValue(2) is not byte[] value) return null;
            Count(value.Length);
            return value;
        }
        catch (SqliteException)
        {
            return null;
        }
    }

    void Count(int bytes)
    {
        bytesLeft -= bytes;
        if (bytesLeft < 0) throw Damage("Its pages lead in a circle.");
    }
}

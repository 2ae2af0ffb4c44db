using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;

namespace Blueline.Platform;

/// <summary>The SQLite file behind the store: one table of named entries, read whole at the start.</summary>
sealed class Database : IDisposable
{
    const long SchemaVersion = 1;
    const int WrongSchema = 1, Corrupt = 11, NotADatabase = 26, MovedQuestion = 20;

    const string LogEnding = "-wal", DraftEnding = ".draft", SuccessorEnding = ".next";

    static readonly string[] FileEndings = [LogEnding, "-shm", ""];

    readonly SqliteConnection connection;

    Database(string source, SqliteOpenMode mode) =>
        connection = new(new SqliteConnectionStringBuilder
        {
            DataSource = source,
            Mode = mode,
            Pooling = false,
            DefaultTimeout = 1,
        }.ToString());

    /// <summary>What the file held when it was opened.</summary>
    public Dictionary<EntryKey, byte[]> Entries { get; } = [];

    /// <summary>Opens the file, or makes it. If it has a successor, that takes its place first.</summary>
    public static Database Open(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (HasSuccessor(file))
        {
            KeepAside(file);
            File.Move(file + SuccessorEnding, file);
        }
        return new Database(file, SqliteOpenMode.ReadWriteCreate).Load();
    }

    /// <summary>
    /// Writes all that is to be kept beside the file, for the next opening to put in its place. It gets its name only when it is
    /// whole, so at any moment a kill leaves the file as it was, or a successor that the next start goes on with.
    /// </summary>
    public static void WriteSuccessor(string file, Dictionary<EntryKey, byte[]?> entries)
    {
        string draft = file + DraftEnding;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Delete(draft);
        using (var database = new Database(draft, SqliteOpenMode.ReadWriteCreate))
        {
            database.connection.Open();
            // A draft that was broken off is thrown away, and must leave no journal for the next one.
            database.Run("PRAGMA journal_mode = OFF");
            database.MakeTable();
            database.Write(entries);
        }
        File.Move(draft, file + SuccessorEnding, overwrite: true);
    }

    /// <summary>Whether another file waits to take its place.</summary>
    public static bool HasSuccessor(string file) => File.Exists(file + SuccessorEnding);

    public static bool HoldsAnything(string file) => new FileInfo(Newest(file)) is { Exists: true, Length: > 0 };

    /// <summary>On a full or read-only disk SQLite can't make its other files, but what was saved can still be read.</summary>
    public static Dictionary<EntryKey, byte[]> ReadAsItStands(string file)
    {
        using var database = OpenAlone(Newest(file)).Load();
        return database.Entries;
    }

    /// <summary>
    /// What can still be read of a damaged file; nothing if that isn't worth going on with. An entry of which only the name is
    /// left gets bytes that its owner finds damaged: he then begins anew, and the player hears of it.
    /// </summary>
    public static Dictionary<EntryKey, byte[]> ReadWhatIsSound(string file)
    {
        try
        {
            using var database = OpenAlone(Newest(file));
            return database.Run("PRAGMA user_version") is SchemaVersion ? database.FindSoundEntries() : [];
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            return [];
        }
    }

    /// <summary>Whether an exception is the file's or the disk's, and not the program's.</summary>
    public static bool IsRefusal(Exception fault) =>
        fault is SqliteException or IOException or UnauthorizedAccessException or NotSupportedException;

    /// <summary>What such an exception says about the file's content.</summary>
    public static FileFault Judge(Exception fault) => fault switch
    {
        SqliteException { SqliteErrorCode: WrongSchema or Corrupt or NotADatabase } => FileFault.Damaged,
        NotSupportedException => FileFault.FromNewerVersion,
        _ => FileFault.None,
    };

    /// <summary>A successor is newer than the file whose place it can't take yet.</summary>
    static string Newest(string file) => HasSuccessor(file) ? file + SuccessorEnding : file;

    /// <summary>Renames the file, with its log, to a name that is free.</summary>
    static void KeepAside(string file)
    {
        string kept = NameToKeep(file);
        foreach (string ending in FileEndings)
            if (File.Exists(file + ending)) File.Move(file + ending, kept + ending, overwrite: true);
    }

    public static string NameToKeep(string file) =>
        Enumerable.Range(1, int.MaxValue).Select(number => $"{file}.kept-{number}").First(name => !File.Exists(name));

    /// <summary>Stores all changes or none; an entry without a value is removed.</summary>
    public void Write(Dictionary<EntryKey, byte[]?> changes)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var (key, value) in changes)
        {
            using var command = connection.CreateCommand();
            command.CommandText = value is null
                ? "DELETE FROM entries WHERE owner = $owner AND name = $name"
                : "INSERT OR REPLACE INTO entries VALUES ($owner, $name, $value)";
            command.Parameters.AddWithValue("$owner", key.Owner);
            command.Parameters.AddWithValue("$name", key.Name);
            if (value is not null) command.Parameters.AddWithValue("$value", value);
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    public void Dispose() => connection.Dispose();

    /// <summary>Nothing, or another file, stands where it was opened. What is written to it would be gone with this run.</summary>
    public bool HasMoved
    {
        get
        {
            int hasMoved = 0;
            _ = Control(connection.Handle!.DangerousGetHandle(), 0, MovedQuestion, ref hasMoved);
            return hasMoved != 0;
        }
    }

    // Only systems that let an open file be moved answer.
    [DllImport("e_sqlite3", EntryPoint = "sqlite3_file_control")]
    static extern int Control(nint connection, nint mainFile, int question, ref int answer);

    /// <summary>
    /// Needs no room on the disk. Without a log the file is read as it is. The log that a killed run has left is read too: alone
    /// with the file, SQLite keeps the log's index in memory.
    /// </summary>
    static Database OpenAlone(string file)
    {
        string address = new UriBuilder(Uri.UriSchemeFile, "") { Path = Path.GetFullPath(file) }.Uri.AbsoluteUri;
        bool hasLog = new FileInfo(file + LogEnding) is { Exists: true, Length: > 0 };
        Database database = hasLog
            ? new(file, SqliteOpenMode.ReadWrite)
            : new(address + "?immutable=1", SqliteOpenMode.ReadOnly);
        database.connection.Open();
        database.Run("PRAGMA locking_mode = EXCLUSIVE");
        return database;
    }

    Database Load()
    {
        try
        {
            connection.Open();
            if (Run("PRAGMA quick_check") is not "ok") throw new SqliteException("The file fails its check.", Corrupt);
            PrepareSchema();
            ReadEntries();
            return this;
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    void PrepareSchema()
    {
        long version = (long)Run("PRAGMA user_version")!;
        if (version > SchemaVersion) throw new NotSupportedException("It was written by a newer version of the game.");

        // With a write-ahead log a commit survives a kill without waiting for the disk.
        Run("PRAGMA synchronous = NORMAL");
        Run("PRAGMA journal_mode = WAL");
        if (version != SchemaVersion) MakeTable();
    }

    void MakeTable() => Run($"""
        BEGIN;
        CREATE TABLE entries (owner TEXT NOT NULL, name TEXT NOT NULL, value BLOB NOT NULL, PRIMARY KEY (owner, name));
        PRAGMA user_version = {SchemaVersion};
        COMMIT;
        """);

    void ReadEntries()
    {
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT owner, name, CAST(value AS BLOB) FROM entries";
        using var rows = command.ExecuteReader();
        while (rows.Read()) Entries[new(rows.GetString(0), rows.GetString(1))] = rows.GetFieldValue<byte[]>(2);
    }

    Dictionary<EntryKey, byte[]> FindSoundEntries()
    {
        var found = new Dictionary<EntryKey, byte[]?>();
        // The index has all names, the table has all values. Each is read from both ends up to the damage.
        foreach (string way in (string[])["INDEXED BY sqlite_autoindex_entries_1 ORDER BY owner, name",
            "INDEXED BY sqlite_autoindex_entries_1 ORDER BY owner DESC, name DESC",
            "NOT INDEXED ORDER BY rowid", "NOT INDEXED ORDER BY rowid DESC"])
            foreach (var (row, key) in FindRows(way))
                if (found.GetValueOrDefault(key) is null) found[key] = FindValue(row, key);
        if (found.Values.All(value => value is null)) return [];
        return found.ToDictionary(entry => entry.Key, entry => entry.Value ?? [0]);
    }

    List<(long Row, EntryKey Key)> FindRows(string way)
    {
        var found = new List<(long, EntryKey)>();
        try
        {
            using var command = connection.CreateCommand();
            command.CommandText = $"SELECT rowid, owner, name FROM entries {way}";
            using var rows = command.ExecuteReader();
            while (rows.Read())
                if (rows.GetValue(1) is string owner && rows.GetValue(2) is string name)
                    found.Add((rows.GetInt64(0), new(owner, name)));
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
            bool isIts = rows.Read() && key.Owner.Equals(rows.GetValue(0)) && key.Name.Equals(rows.GetValue(1));
            return isIts ? rows.GetValue(2) as byte[] : null;
        }
        catch (SqliteException)
        {
            return null;
        }
    }

    object? Run(string statement)
    {
        using var command = connection.CreateCommand();
        command.CommandText = statement;
        return command.ExecuteScalar();
    }
}

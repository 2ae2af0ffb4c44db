using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using static Blueline.Platform.DatabaseFiles;
using static Blueline.Platform.Refusals;
using static SQLitePCL.raw;

namespace Blueline.Platform;

/// <summary>
/// The SQLite file behind the store: one table of named entries, read whole at the start. The file may be damaged, or come from
/// somebody else, who can have put anything in it.
/// </summary>
sealed partial class Database : IDisposable
{
    const long SchemaVersion = 1;

    /// <summary>No version of the game will come this far: such a number is damaged.</summary>
    const long ImpossibleVersion = 100;

    /// <summary>A file that defines anything else is taken for damaged. A new table needs a new version, and a way to it.</summary>
    const string Table =
        "CREATE TABLE entries (owner TEXT NOT NULL, name TEXT NOT NULL, value BLOB NOT NULL, PRIMARY KEY (owner, name))";
    const string IndexOfNames = "sqlite_autoindex_entries_1";

    const int LeavesLogAtEnd = 1006;

    /// <summary>A longer log is put into the file, and a new one begins.</summary>
    const long LongLog = 4 << 20;

    /// <summary>Together many times what reading the largest saved games takes.</summary>
    const int StepsAtATime = 1000, MostTimes = 10_000;

    const int MostMoves = 10, MillisecondsBetweenMoves = 20;

    readonly SqliteConnection connection;

    Database(string source, SqliteOpenMode mode)
    {
        connection = new(new SqliteConnectionStringBuilder
        {
            DataSource = source,
            Mode = mode,
            Pooling = false,
            DefaultTimeout = 1,
        }.ToString());
        connection.CreateFunction("digest", (byte[] value) => BitConverter.ToInt32(SHA256.HashData(value)));
    }

    /// <summary>What the file held when it was opened.</summary>
    public Dictionary<EntryKey, byte[]> Entries { get; } = [];

    /// <summary>Opens the file, or makes it. If it has a successor, that takes its place first.</summary>
    public static Database Open(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Through a link, another file would be written.
        if (IsLink(file) && !HasSuccessor(file)) WriteWhole(SuccessorOf(file), ReadAsItStands(file)!);
        if (HasSuccessor(file))
        {
            KeepAside(file);
            File.Move(SuccessorOf(file), file);
        }
        if (File.Exists(file)) Check(file);
        KeepForeignLog(file);
        if (LeftLog.IsDamaged(ReadLog(file))) throw Damage("A part of its log can't be read.");
        return new Database(file, SqliteOpenMode.ReadWriteCreate).Load(asksForSeal: true);
    }

    /// <summary>
    /// Writes a file that gets its name only when it is whole: so at any moment a kill leaves the one before, or this one.
    /// </summary>
    /// <param name="mark">Without one, it gets its own.</param>
    public static void WriteWhole(string file, IEnumerable<KeyValuePair<EntryKey, byte[]?>> entries, int? mark = null)
    {
        string draft = file + ".draft";
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Delete(draft);
        try
        {
            using (var database = new Database(draft, SqliteOpenMode.ReadWriteCreate))
            {
                database.connection.Open();
                // A draft that was broken off is thrown away, and must leave no journal for the next one.
                database.Run("PRAGMA journal_mode = OFF");
                database.MakeTable();
                database.GiveMark(mark ?? NewMark());
                database.Put(entries);
            }
            MoveOver(draft, file);
        }
        finally
        {
            // On a full disk, half a draft would take the room of what is saved next.
            File.Delete(draft);
        }
    }

    /// <summary>On Windows, whoever looks at a file for a moment, such as a virus scanner, keeps it in its place.</summary>
    static void MoveOver(string draft, string file)
    {
        for (int time = 1; ; time++)
        {
            try
            {
                File.Move(draft, file, overwrite: true);
                return;
            }
            catch (Exception refusal) when (IsRefusal(refusal) && time < MostMoves)
            {
                Thread.Sleep(MillisecondsBetweenMoves);
            }
        }
    }

    /// <summary>
    /// Reads a file, or what it links to, without writing anything: on a full or read-only disk SQLite can't make its other files.
    /// </summary>
    /// <param name="asksForSeal">Of a file that is all that is left, the other values are worth having.</param>
    public static Dictionary<EntryKey, byte[]> ReadAsItStands(string file, bool asksForSeal = false)
    {
        using var database = OpenAlone(Newest(file));
        // A start on a full disk may leave a file without its table.
        if (database.Schema is not null || database.Run("PRAGMA user_version") is not 0L) database.Load(asksForSeal);
        return database.Entries;
    }

    /// <summary>Stores all changes or none; an entry without a value is removed.</summary>
    public void Write(IEnumerable<KeyValuePair<EntryKey, byte[]?>> changes)
    {
        if (Mark is null || LengthOfLog(connection.DataSource) > LongLog) BeginLog();
        Put(changes);
    }

    /// <summary>SQLite now puts the log into the file, but never into one that the player has put there.</summary>
    public void Dispose()
    {
        if (IsOverwritten) LeaveLog();
        else if (Mark is not null) GiveLastMark();
        connection.Dispose();
    }

    void Put(IEnumerable<KeyValuePair<EntryKey, byte[]?>> changes)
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
        PutSeal();
        transaction.Commit();
    }

    /// <summary>
    /// Without a log the file is read as it is. The log that a killed run has left is read too: alone with the file, SQLite keeps
    /// the log's index in memory.
    /// </summary>
    static Database OpenAlone(string file)
    {
        file = File.ResolveLinkTarget(file, returnFinalTarget: true)?.FullName ?? file;
        if (new FileInfo(file) is { Exists: true, Length: 0 }) throw Damage("It is empty, or a pipe.");
        Check(file);
        Database database = HasOwnLog(file)
            ? new(file, SqliteOpenMode.ReadWrite)
            : new($"file:{Uri.EscapeDataString(Path.GetFullPath(file))}?immutable=1", SqliteOpenMode.ReadOnly);
        database.Connect();
        database.LeaveLog();
        database.Run("PRAGMA locking_mode = EXCLUSIVE");
        return database;
    }

    /// <summary>SQLite then ends without putting the log into the file.</summary>
    void LeaveLog() => sqlite3_db_config(connection.Handle, LeavesLogAtEnd, 1, out _);

    /// <summary>
    /// Makes sure that SQLite comes to an end: a file can be built so that even listing its tables would take for ever.
    /// </summary>
    void Connect()
    {
        connection.Open();
        int times = 0;
        sqlite3_progress_handler(connection.Handle, StepsAtATime, _ => ++times > MostTimes ? 1 : 0, null);
    }

    Database Load(bool asksForSeal)
    {
        try
        {
            Connect();
            PrepareSchema();
            if (Run("PRAGMA integrity_check") is not "ok") throw Damage("It fails its check.");
            if (asksForSeal && HasBrokenSeal) throw Damage("A value in it has changed.");
            ReadEntries();

            // What the game writes from here on needs no end.
            sqlite3_progress_handler(connection.Handle, 0, null, null);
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
        if (IsNewer(version)) throw new NotSupportedException("It was written by a newer version of the game.");
        bool isNew = version == 0 && Schema is null;
        if (!isNew && !IsOurs) throw Damage("It holds something else than saved games.");

        // With a write-ahead log a commit survives a kill without waiting for the disk.
        Run("PRAGMA synchronous = NORMAL");
        Run("PRAGMA journal_mode = WAL");
        // SQLite would begin a new log without a mark.
        Run("PRAGMA wal_autocheckpoint = 0");
        if (isNew) MakeTable();
    }

    static bool IsNewer(long version) => version is > SchemaVersion and < ImpossibleVersion;

    /// <summary>
    /// All that the file defines; nothing in a new one. Views, triggers and computed columns are programs, and run when entries
    /// are read or written.
    /// </summary>
    string? Schema => Run("SELECT group_concat(coalesce(sql, name), ';') FROM sqlite_schema") as string;

    bool IsOurs => Run("PRAGMA user_version") is SchemaVersion && Schema is $"{Table};{IndexOfNames}";

    void MakeTable() => Run($"""
        BEGIN;
        {Table};
        PRAGMA user_version = {SchemaVersion};
        COMMIT;
        """);

    void ReadEntries()
    {
        using var command = connection.CreateCommand();
        command.CommandText = $"SELECT owner, name, CAST(value AS BLOB) FROM entries WHERE name <> '{Seal}'";
        using var rows = command.ExecuteReader();
        while (rows.Read()) Entries[new(rows.GetString(0), rows.GetString(1))] = rows.GetFieldValue<byte[]>(2);
    }

    object? Run(string statement)
    {
        using var command = connection.CreateCommand();
        command.CommandText = statement;
        return command.ExecuteScalar();
    }
}

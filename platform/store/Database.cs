using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Blueline.Platform;

/// <summary>
/// The SQLite file behind the store: one table of named entries, read whole at the start. The file may be damaged, or come from
/// somebody else, who can have put anything in it.
/// </summary>
sealed class Database : IDisposable
{
    const long SchemaVersion = 1;

    /// <summary>No version of the game will come this far: such a number is damaged.</summary>
    const long ImpossibleVersion = 100;

    /// <summary>A file that defines anything else is taken for damaged. A new table needs a new version, and a way to it.</summary>
    const string Table =
        "CREATE TABLE entries (owner TEXT NOT NULL, name TEXT NOT NULL, value BLOB NOT NULL, PRIMARY KEY (owner, name))";
    const string IndexOfNames = "sqlite_autoindex_entries_1";

    const int WrongSchema = 1, Interrupted = 9, Corrupt = 11, NotADatabase = 26, MovedQuestion = 20;
    const int LeavesLogAtEnd = 1006;

    /// <summary>What SQLite calls a page that the disk can't read any more, on Windows and elsewhere, or that was cut off.</summary>
    const int ReadFault = 266, BadSector = 8458, ShortRead = 522;

    /// <summary>Where the file's first page tells who may write to it, and the highest number that SQLite knows.</summary>
    const int WriteVersionAt = 18, LatestWriteVersion = 2;

    const long MostBytes = 1 << 30;

    /// <summary>A longer log is put into the file, and a new one begins.</summary>
    const long LongLog = 4 << 20;

    /// <summary>Together many times what reading the largest saved games takes.</summary>
    const int StepsAtATime = 1000, MostTimes = 10_000;

    const string LogEnding = "-wal";

    /// <summary>The entry that tells the sum of all others. SQLite itself notices no damage within a value.</summary>
    const string Seal = "seal";

    static readonly string[] FileEndings = [LogEnding, "-shm", ""];

    readonly SqliteConnection connection;

    /// <summary>What the file shares with its log, since this run has first written.</summary>
    int? mark;

    /// <summary>When SQLite last wrote to the file itself, and not to its log.</summary>
    DateTime lastWritten;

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
        if (HasLog(file) && !HasOwnLog(file)) File.Move(file + LogEnding, NameToKeep(file + LogEnding));
        if (LeftLog.IsDamaged(Read(file + LogEnding, MostBytes))) throw Damage("A part of its log can't be read.");
        return new Database(file, SqliteOpenMode.ReadWriteCreate).Load(asksForSeal: true);
    }

    /// <summary>The file that is put in another's place when that is opened the next time.</summary>
    public static string SuccessorOf(string file) => file + ".next";

    /// <summary>
    /// Writes a file that gets its name only when it is whole: so at any moment a kill leaves the one before, or this one.
    /// </summary>
    public static void WriteWhole(string file, IEnumerable<KeyValuePair<EntryKey, byte[]?>> entries)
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
                database.Write(entries);
            }
            File.Move(draft, file, overwrite: true);
        }
        finally
        {
            // On a full disk, half a draft would take the room of what is saved next.
            File.Delete(draft);
        }
    }

    /// <summary>Whether another file waits to take its place.</summary>
    public static bool HasSuccessor(string file) => new FileInfo(SuccessorOf(file)) is { Exists: true, Length: > 0 };

    public static bool HoldsAnything(string file) => new FileInfo(Newest(file)) is { Exists: true, Length: > 0 };

    /// <summary>
    /// Reads a file, or what it links to, without writing anything: on a full or read-only disk SQLite can't make its other files.
    /// </summary>
    public static Dictionary<EntryKey, byte[]> ReadAsItStands(string file)
    {
        using var database = OpenAlone(Newest(file));
        // A start on a full disk may leave a file without its table.
        if (database.Schema is not null || database.Run("PRAGMA user_version") is not 0L) database.Load(asksForSeal: false);
        return database.Entries;
    }

    /// <summary>Whether an exception is the file's or the disk's, and not the program's.</summary>
    public static bool IsRefusal(Exception fault) =>
        fault is SqliteException or IOException or UnauthorizedAccessException or NotSupportedException;

    /// <summary>What such an exception says about the file's content.</summary>
    public static FileFault Judge(Exception fault) => fault switch
    {
        SqliteException { SqliteErrorCode: WrongSchema or Interrupted or Corrupt or NotADatabase } => FileFault.Damaged,
        SqliteException { SqliteExtendedErrorCode: ReadFault or BadSector or ShortRead } => FileFault.Damaged,
        NotSupportedException => FileFault.FromNewerVersion,
        _ => FileFault.None,
    };

    /// <summary>A successor is newer than the file whose place it can't take yet.</summary>
    static string Newest(string file) => HasSuccessor(file) ? SuccessorOf(file) : file;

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
    public void Write(IEnumerable<KeyValuePair<EntryKey, byte[]?>> changes)
    {
        if (mark is null || LengthOfLog(connection.DataSource) > LongLog) BeginLog();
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

    /// <summary>SQLite now puts the log into the file, but never into one that the player has put there.</summary>
    public void Dispose()
    {
        if (IsOverwritten) LeaveLog();
        else if (mark is not null) GiveLastMark();
        connection.Dispose();
    }

    /// <summary>A copy of the log, made while the game ran, must not be taken for this file's.</summary>
    void GiveLastMark()
    {
        try
        {
            Run($"PRAGMA application_id = {RandomNumberGenerator.GetInt32(int.MaxValue)}");
            PutSeal();
        }
        catch (SqliteException)
        {
            // The disk refuses it. The log's mark stays the file's.
        }
    }

    void PutSeal() => Run($"INSERT OR REPLACE INTO entries VALUES ('{EntryKey.Machine}', '{Seal}', '{Mark} {Sum}')");

    /// <summary>An older version of the game leaves the seal as it was, but gives the file another mark.</summary>
    bool HasBrokenSeal => Run($"SELECT value FROM entries WHERE name = '{Seal}'") is string seal
        && seal.StartsWith($"{Mark} ", StringComparison.Ordinal) && seal != $"{Mark} {Sum}";

    object? Mark => Run("PRAGMA application_id");

    object? Sum => Run($"SELECT sum(digest(value)) FROM entries WHERE name <> '{Seal}'");

    /// <summary>
    /// Nothing, or other saved games, stand where it was opened. What is written to it would be gone with this run.
    /// </summary>
    public bool HasMoved
    {
        get
        {
            int hasMoved = 0;
            _ = Control(connection.Handle!.DangerousGetHandle(), 0, MovedQuestion, ref hasMoved);
            return hasMoved != 0 || IsOverwritten;
        }
    }

    /// <summary>Other saved games have been copied into the open file.</summary>
    bool IsOverwritten
    {
        get
        {
            if (mark is null || !File.Exists(connection.DataSource)) return false;
            var time = File.GetLastWriteTimeUtc(connection.DataSource);
            if (time == lastWritten) return false;
            if (LeftLog.MarkOf(ReadHeader(connection.DataSource)) != mark) return true;
            // Some disks tell the time of a change late.
            lastWritten = time;
            return false;
        }
    }

    // Only systems that let an open file be moved answer.
    [DllImport("e_sqlite3", EntryPoint = "sqlite3_file_control")]
    static extern int Control(nint connection, nint mainFile, int question, ref int answer);

    /// <summary>
    /// Without a log the file is read as it is. The log that a killed run has left is read too: alone with the file, SQLite keeps
    /// the log's index in memory.
    /// </summary>
    static Database OpenAlone(string file)
    {
        file = File.ResolveLinkTarget(file, returnFinalTarget: true)?.FullName ?? file;
        Check(file);
        string address = new UriBuilder(Uri.UriSchemeFile, "") { Path = Path.GetFullPath(file) }.Uri.AbsoluteUri;
        Database database = HasOwnLog(file)
            ? new(file, SqliteOpenMode.ReadWrite)
            : new(address + "?immutable=1", SqliteOpenMode.ReadOnly);
        database.Connect();
        database.LeaveLog();
        database.Run("PRAGMA locking_mode = EXCLUSIVE");
        return database;
    }

    /// <summary>SQLite then ends without putting the log into the file.</summary>
    void LeaveLog() => sqlite3_db_config(connection.Handle, LeavesLogAtEnd, 1, out _);

    /// <summary>SQLite reads a file of any size, and opens one that says that nobody may write to it.</summary>
    static void Check(string file)
    {
        if (new FileInfo(file).Length > MostBytes) throw Damage("It is too large for saved games.");
        if (ReadHeader(file).ElementAtOrDefault(WriteVersionAt) > LatestWriteVersion) throw Damage("Nobody may write to it.");
    }

    static bool HasLog(string file) => LengthOfLog(file) > 0;

    static long LengthOfLog(string file) => new FileInfo(file + LogEnding) is { Exists: true } log ? log.Length : 0;

    /// <summary>
    /// After a kill, the player may have put other saved games in the file's place. SQLite would write the log's pages over them.
    /// </summary>
    static bool HasOwnLog(string file) =>
        LengthOfLog(file) is > 0 and <= MostBytes && File.Exists(file)
        && LeftLog.IsOf(ReadHeader(file), Read(file + LogEnding, MostBytes));

    static byte[] ReadHeader(string file) => Read(file, LeftLog.FileHeaderLength);

    /// <summary>Nothing if that fails: SQLite then meets the same, and tells whether it is damage.</summary>
    static byte[] Read(string file, long mostBytes)
    {
        try
        {
            using var source = File.OpenHandle(file, share: FileShare.ReadWrite | FileShare.Delete);
            byte[] bytes = new byte[Math.Min(RandomAccess.GetLength(source), mostBytes)];
            return bytes[..RandomAccess.Read(source, bytes, 0)];
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            return [];
        }
    }

    /// <summary>
    /// Gives the file, and the log that begins now, a new mark. The log before gets it too, beside the file's last one: so a kill
    /// at any moment leaves a mark that both have.
    /// </summary>
    void BeginLog()
    {
        int next = RandomNumberGenerator.GetInt32(int.MaxValue);
        Run($"PRAGMA application_id = {Mark}");
        Run($"PRAGMA application_id = {next}");
        Run("PRAGMA wal_checkpoint(TRUNCATE)");
        Run($"PRAGMA application_id = {next}");
        mark = next;
        lastWritten = File.GetLastWriteTimeUtc(connection.DataSource);
    }

    static bool IsLink(string file) => new FileInfo(file).LinkTarget is not null;

    public static SqliteException Damage(string what) => new(what, Corrupt);

    /// <summary>
    /// Makes sure that SQLite comes to an end: a file can be built so that even listing its tables would take for ever.
    /// </summary>
    void Connect()
    {
        connection.Open();
        int times = 0;
        sqlite3_progress_handler(connection.Handle, StepsAtATime, _ => ++times > MostTimes ? 1 : 0, null);
    }

    /// <param name="asksForSeal">Of a file that is all that is left, the other values are worth having.</param>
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

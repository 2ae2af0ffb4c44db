using Microsoft.Data.Sqlite;

namespace Blueline.Platform;

/// <summary>The SQLite file behind the store: one table of named entries, read whole at the start.</summary>
sealed class Database : IDisposable
{
    const long SchemaVersion = 1;
    const int WrongSchema = 1, Corrupt = 11, NotADatabase = 26;

    static readonly string[] FileEndings = ["-wal", "-shm", ""];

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

    /// <summary>Opens or makes the file. A damaged one is kept aside; none when no file can be used at all.</summary>
    public static Database? Open(string file, Action<string> warn)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            return OpenOrReplace(file, warn);
        }
        catch (Exception fault)
            when (fault is SqliteException or IOException or UnauthorizedAccessException or NotSupportedException)
        {
            warn($"Nothing will be saved, because {file} can't be used: {fault.Message}");
            return OpenAsItStands(file);
        }
    }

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

    static Database OpenOrReplace(string file, Action<string> warn)
    {
        try
        {
            return new Database(file, SqliteOpenMode.ReadWriteCreate).Load();
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode is WrongSchema or Corrupt or NotADatabase)
        {
            warn($"The saved games were damaged and are kept as {KeepAside(file)}; going on with defaults.");
            return new Database(file, SqliteOpenMode.ReadWriteCreate).Load();
        }
    }

    // On a full or read-only disk SQLite can't make its log file, but the games that were saved can still be played.
    static Database? OpenAsItStands(string file)
    {
        try
        {
            string address = new UriBuilder(Uri.UriSchemeFile, "") { Path = Path.GetFullPath(file) }.Uri.AbsoluteUri;
            return new Database(address + "?immutable=1", SqliteOpenMode.ReadOnly).Load();
        }
        catch (Exception fault) when (fault is SqliteException or NotSupportedException)
        {
            return null;
        }
    }

    static string KeepAside(string file)
    {
        string kept = Enumerable.Range(1, int.MaxValue).Select(number => $"{file}.damaged-{number}")
            .First(name => !File.Exists(name));
        foreach (string ending in FileEndings)
            if (File.Exists(file + ending)) File.Move(file + ending, kept + ending);
        return kept;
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
        if (version == SchemaVersion) return;
        Run($"""
            BEGIN;
            CREATE TABLE entries (owner TEXT NOT NULL, name TEXT NOT NULL, value BLOB NOT NULL, PRIMARY KEY (owner, name));
            PRAGMA user_version = {SchemaVersion};
            COMMIT;
            """);
    }

    void ReadEntries()
    {
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT owner, name, CAST(value AS BLOB) FROM entries";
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

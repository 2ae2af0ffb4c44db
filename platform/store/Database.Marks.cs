using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using static Blueline.Platform.DatabaseFiles;

namespace Blueline.Platform;

// By what a file is known again: a mark that it shares with its log, and a seal on its values.
sealed partial class Database
{
    const int MovedQuestion = 20;

    /// <summary>The entry that tells the sum of all others. SQLite itself notices no damage within a value.</summary>
    const string Seal = "seal";

    /// <summary>What the file shares with its log, since this run has first written.</summary>
    int? mark;

    /// <summary>When SQLite last wrote to the file itself, and not to its log.</summary>
    DateTime lastWritten;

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

    /// <summary>An older version of the game leaves the seal as it was, but gives the file another mark.</summary>
    bool HasBrokenSeal => Run($"SELECT value FROM entries WHERE name = '{Seal}'") is string seal
        && seal.StartsWith($"{Mark} ", StringComparison.Ordinal) && seal != $"{Mark} {Sum}";

    object? Mark => Run("PRAGMA application_id");

    object? Sum => Run($"SELECT sum(digest(value)) FROM entries WHERE name <> '{Seal}'");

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

    // Only systems that let an open file be moved answer.
    [DllImport("e_sqlite3", EntryPoint = "sqlite3_file_control")]
    static extern int Control(nint connection, nint mainFile, int question, ref int answer);
}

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

    /// <summary>When SQLite last wrote to the file itself, and not to its log.</summary>
    DateTime lastWritten;

    /// <summary>What the file shares with its log, since this run has first written.</summary>
    int? Mark { get; set; }

    /// <summary>
    /// What tells that a copy was made while this log was written. With the same mark, the log would pass for the copy's.
    /// </summary>
    public int? MarkOfCopy => -Mark;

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
            if (Mark is null || !File.Exists(connection.DataSource)) return false;
            var time = File.GetLastWriteTimeUtc(connection.DataSource);
            if (time == lastWritten) return false;
            if (LeftLog.MarkOf(ReadHeader(connection.DataSource)) != Mark) return true;
            // Some disks tell the time of a change late.
            lastWritten = time;
            return false;
        }
    }

    /// <summary>Whether a copy was made while the log was written that this file has, or had.</summary>
    public bool HasCopy(string copy) =>
        LeftLog.MarkOf(ReadHeader(copy)) is < 0 and var markOfCopy && StoredMark is long mark && mark == -markOfCopy;

    /// <summary>An older version of the game leaves the seal as it was, but gives the file another mark.</summary>
    bool HasBrokenSeal => Run($"SELECT value FROM entries WHERE name = '{Seal}'") is string seal
        && Digits(seal).StartsWith(Digits($"{StoredMark} "), StringComparison.Ordinal)
        && Digits(seal) != Digits($"{StoredMark} {Sum}");

    object? StoredMark => Run("PRAGMA application_id");

    object? Sum => Run($"SELECT sum(digest(value)) FROM entries WHERE name <> '{Seal}'");

    /// <summary>Many languages have a minus of their own, and the file may come from a computer that speaks another one.</summary>
    static string Digits(string seal) => string.Concat(seal.Where(letter => letter == ' ' || char.IsAsciiDigit(letter)));

    static int NewMark() => RandomNumberGenerator.GetInt32(1, int.MaxValue);

    /// <summary>
    /// Gives the file, and the log that begins now, a new mark. The log before gets it too, beside the file's last one: so a kill
    /// at any moment leaves a mark that both have.
    /// </summary>
    void BeginLog()
    {
        int next = NewMark();
        GiveMark(StoredMark);
        GiveMark(next);
        Run("PRAGMA wal_checkpoint(TRUNCATE)");
        GiveMark(next);
        Mark = next;
        lastWritten = File.GetLastWriteTimeUtc(connection.DataSource);
    }

    /// <summary>A copy of the log, made while the game ran, must not be taken for this file's.</summary>
    void GiveLastMark()
    {
        try
        {
            GiveMark(NewMark());
            PutSeal();
        }
        catch (SqliteException)
        {
            // The disk refuses it. The log's mark stays the file's.
        }
    }

    /// <summary>SQLite reads no other minus than its own.</summary>
    void GiveMark(object? mark) => Run(FormattableString.Invariant($"PRAGMA application_id = {mark}"));

    void PutSeal() => Run($"INSERT OR REPLACE INTO entries VALUES ('{EntryKey.Machine}', '{Seal}', '{StoredMark} {Sum}')");

    // Only systems that let an open file be moved answer.
    [DllImport("e_sqlite3", EntryPoint = "sqlite3_file_control")]
    static extern int Control(nint connection, nint mainFile, int question, ref int answer);
}

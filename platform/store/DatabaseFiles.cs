using static Blueline.Platform.Refusals;

namespace Blueline.Platform;

/// <summary>
/// What lies on the disk where a database is kept: its file, the log beside it, and perhaps a successor that waits for its place.
/// </summary>
static class DatabaseFiles
{
    /// <summary>Where the file's first page tells who may write to it, and the highest number that SQLite knows.</summary>
    const int WriteVersionAt = 18, LatestWriteVersion = 2;

    const long MostBytes = 1 << 30;

    /// <summary>No log of ours comes near it, also where another program holds up what ends a long one.</summary>
    const long MostOfLog = 1 << 27;

    const string LogEnding = "-wal", JournalEnding = "-journal";

    static readonly string[] Endings = [LogEnding, "-shm", ""];

    /// <summary>The file that is put in another's place when that is opened the next time.</summary>
    public static string SuccessorOf(string file) => file + ".next";

    public static bool HasSuccessor(string file) => new FileInfo(SuccessorOf(file)) is { Exists: true, Length: > 0 };

    /// <summary>A successor is newer than the file whose place it can't take yet.</summary>
    public static string Newest(string file) => HasSuccessor(file) ? SuccessorOf(file) : file;

    public static bool HoldsAnything(string file) => new FileInfo(Newest(file)) is { Exists: true, Length: > 0 };

    public static bool IsLink(string file) => new FileInfo(file).LinkTarget is not null;

    /// <summary>A name that is free.</summary>
    public static string NameToKeep(string file) =>
        Enumerable.Range(1, int.MaxValue).Select(number => $"{file}.kept-{number}").First(name => !File.Exists(name));

    /// <summary>Renames the file, with its log.</summary>
    public static void KeepAside(string file)
    {
        string kept = NameToKeep(file);
        foreach (string ending in Endings)
            if (File.Exists(file + ending)) File.Move(file + ending, kept + ending, overwrite: true);
    }

    /// <summary>Renames a log that was written for another file.</summary>
    public static void KeepForeignLog(string file)
    {
        if (LengthOfLog(file) > 0 && !HasOwnLog(file)) File.Move(file + LogEnding, NameToKeep(file + LogEnding));
    }

    /// <summary>
    /// SQLite reads a file of any size, and opens one that says that nobody may write to it. Of a journal that is a pipe it would
    /// wait for the content.
    /// </summary>
    public static void Check(string file)
    {
        if (new FileInfo(file + JournalEnding) is { Exists: true, Length: 0 } journal) journal.Delete();
        if (new FileInfo(file).Length > MostBytes) throw Damage("It is too large for saved games.");
        if (ReadHeader(file).ElementAtOrDefault(WriteVersionAt) > LatestWriteVersion) throw Damage("Nobody may write to it.");
    }

    public static long LengthOfLog(string file) => new FileInfo(file + LogEnding) is { Exists: true } log ? log.Length : 0;

    /// <summary>
    /// After a kill, the player may have put other saved games in the file's place. SQLite would write the log's pages over them.
    /// </summary>
    public static bool HasOwnLog(string file) =>
        LengthOfLog(file) is > 0 and <= MostOfLog && File.Exists(file) && LeftLog.IsOf(ReadHeader(file), ReadLog(file));

    public static byte[] ReadHeader(string file) => Read(file, LeftLog.FileHeaderLength);

    public static byte[] ReadLog(string file) => Read(file + LogEnding, MostOfLog);

    /// <summary>Nothing if that fails: SQLite then meets the same, and tells whether it is damage.</summary>
    static byte[] Read(string file, long mostBytes)
    {
        // A pipe has no length, and opening it would take for ever.
        if (new FileInfo(file) is not { Exists: true, Length: > 0, LinkTarget: null }) return [];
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
}

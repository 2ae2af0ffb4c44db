using Microsoft.Data.Sqlite;

namespace Blueline.Platform;

/// <summary>What it means when SQLite or the disk refuses something.</summary>
static class Refusals
{
    const int WrongSchema = 1, ReadOnly = 8, Interrupted = 9, Corrupt = 11, Full = 13, CantOpen = 14, NotADatabase = 26;

    /// <summary>What SQLite calls a page that the disk can't read any more, on Windows and elsewhere, or that was cut off.</summary>
    const int ReadFault = 266, BadSector = 8458, ShortRead = 522;

    const long LeastRoom = 1 << 20;

    /// <summary>Whether an exception is the file's or the disk's, and not the program's.</summary>
    public static bool IsRefusal(Exception fault) =>
        fault is SqliteException or IOException or UnauthorizedAccessException or NotSupportedException;

    public static SqliteException Damage(string what) => new(what, Corrupt);

    /// <summary>What it says about the file's content.</summary>
    public static FileFault FaultOfFile(Exception refusal) => refusal switch
    {
        SqliteException { SqliteErrorCode: WrongSchema or Interrupted or Corrupt or NotADatabase } => FileFault.Damaged,
        SqliteException { SqliteExtendedErrorCode: ReadFault or BadSector or ShortRead } => FileFault.Damaged,
        NotSupportedException => FileFault.FromNewerVersion,
        _ => FileFault.None,
    };

    /// <summary>Why nothing can be saved in the folder.</summary>
    public static SaveFailure WhyNotSaved(Exception refusal, string folder) => refusal switch
    {
        SqliteException { SqliteErrorCode: Full } => SaveFailure.DiskFull,
        _ when !HasRoom(folder) => SaveFailure.DiskFull,
        UnauthorizedAccessException or SqliteException { SqliteErrorCode: ReadOnly or CantOpen } => SaveFailure.NotAllowed,
        _ => SaveFailure.DiskFault,
    };

    /// <summary>On a full disk SQLite mostly speaks of a fault, or says that it can't open its files.</summary>
    static bool HasRoom(string folder)
    {
        try
        {
            return new DriveInfo(folder).AvailableFreeSpace >= LeastRoom;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return true;
        }
    }
}

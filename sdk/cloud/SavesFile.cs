using static Nimbar.Native.Cloud.SavesFile;

namespace Nimbar.Cloud;

/// <summary>The file in which the local platform keeps the saves of all users, and what can go wrong with it.</summary>
public static class SavesFile
{
    /// <summary>Why the saves that were found at the start can't be used.</summary>
    public enum FileFault { None, Damaged, FromNewerVersion, Unreadable }

    /// <summary>Why nothing can be saved at the moment.</summary>
    public enum SaveFailure { None, DiskFull, NotAllowed, DiskFault }

    /// <summary>With one, nothing is saved until <see cref="BeginAnew"/>.</summary>
    public static FileFault Fault => (FileFault)local_getFileFault();

    public static SaveFailure Failure => (SaveFailure)local_getSaveFailure();
    public static string? Folder => local_getDataFolder();

    /// <summary>The name that the file with a fault gets there when the player begins anew.</summary>
    public static string? NameToKeep => local_getNameToKeep();

    public static void BeginAnew() => local_beginAnew();
}

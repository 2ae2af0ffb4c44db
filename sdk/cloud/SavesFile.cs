using Nimbar.Cloud.CloudSaveData;
using Nimbar.Native;
using static Nimbar.Native.Cloud.SavesFile;

namespace Nimbar.Cloud;

/// <summary>The file in which the local platform keeps the saves of all users, and what can go wrong with it.</summary>
public static class SavesFile
{
    /// <summary>Why the saves that were found at the start can't be used.</summary>
    public enum FileFault { None, Damaged, FromNewerVersion, Unreadable }

    /// <summary>Why older saves were found at the start than the last ones.</summary>
    public enum FileSetback { None, Missing, Damaged }

    /// <summary>Why nothing can be saved at the moment.</summary>
    public enum SaveFailure { None, DiskFull, NotAllowed, DiskFault }

    /// <summary>With one, nothing is saved until <see cref="BeginAnew"/>.</summary>
    public static FileFault Fault => (FileFault)local_getFileFault();

    public static FileSetback Setback => (FileSetback)local_getFileSetback();

    /// <summary>How long ago the saves were made that a setback has left. None if they don't tell.</summary>
    public static TimeSpan? SetbackAge => local_getFileSetbackTime() is var time && time > PluginHelpers.TOLLMARK_EPOCH
        ? Device.Timing.CurrentTime - time
        : null;

    public static SaveFailure Failure => (SaveFailure)local_getSaveFailure();
    public static string? Folder => local_getDataFolder();

    /// <summary>The name that the file with a fault gets there when the player begins anew.</summary>
    public static string? NameToKeep => local_getNameToKeep();

    /// <summary>
    /// The name of the next record or document that was damaged, and begins anew. What is left of it stays in the file.
    /// </summary>
    public static string? TakeLost() =>
        World.Shared<RecordRegistry>().Lost.TryDequeue(out string? record) ? record : local_takeLostDocument();

    /// <summary>
    /// The name that saved games have got in the folder if they were put there while the game ran. It is given once.
    /// </summary>
    public static string? TakeKeptGames() => local_takeKeptGames();

    public static void BeginAnew() => local_beginAnew();

    /// <summary>Saves all that has been done, and says whether it is safe now.</summary>
    public static bool SaveNow() => local_saveNow();
}

namespace Blueline.Engine;

/// <summary>
/// A data folder may come from somebody else, and a link in it lead to any file of the player's: the game would write over that.
/// Links are therefore taken out before anything is read. The folder itself, or one above it, may well be a link of the player's.
/// </summary>
static class ForeignLinks
{
    /// <summary>Of a linked database the platform makes a copy, and plays on.</summary>
    const string Database = ".db";

    static readonly EnumerationOptions Everything = new() { AttributesToSkip = 0, IgnoreInaccessible = true };

    public static void Remove(string dataFolder)
    {
        if (Directory.Exists(dataFolder)) Remove(new DirectoryInfo(dataFolder));
    }

    static void Remove(DirectoryInfo folder)
    {
        foreach (var entry in folder.EnumerateFileSystemInfos("*", Everything))
        {
            if (entry.LinkTarget is null)
            {
                if (entry is DirectoryInfo inner) Remove(inner);
            }
            else if (entry is DirectoryInfo || entry.Extension != Database) Remove(entry);
        }
    }

    static void Remove(FileSystemInfo link)
    {
        try
        {
            link.Delete();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new ContentException(
                $"Please remove {link.FullName}: it is a link, and the game could write over what it leads to.");
        }
    }
}

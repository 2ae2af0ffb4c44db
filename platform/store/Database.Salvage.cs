using System.Buffers.Binary;

namespace Blueline.Platform;

// What can still be read of a damaged file.
sealed partial class Database
{
    /// <summary>Where the file format puts these in the first page.</summary>
    const int WriteVersionAt = 18, SchemaVersionAt = 60;
    const int LatestWriteVersion = 2;

    /// <summary>Nothing if that isn't worth going on with.</summary>
    public static Dictionary<EntryKey, byte[]> ReadWhatIsSound(string file)
    {
        try
        {
            file = Newest(file);
            if (IsLink(file)) file = File.ResolveLinkTarget(file, returnFinalTarget: true)!.FullName;
            if (new FileInfo(file) is not { Exists: true, Length: >= Wreck.PageSize and <= MostBytes }) return [];
            byte[] pages = ReadPages(file);
            if (HasLog(file)) pages = LeftLog.PutInto(pages, ReadPages(file + LogEnding));
            bool isNewer = IsNewer(BinaryPrimitives.ReadInt32BigEndian(pages.AsSpan(SchemaVersionAt)));
            return isNewer ? [] : new Wreck(pages).FindEntries();
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            return [];
        }
    }

    /// <summary>Those that the disk can't read any more stay empty.</summary>
    static byte[] ReadPages(string file)
    {
        using var source = File.OpenHandle(file, share: FileShare.ReadWrite | FileShare.Delete);
        byte[] pages = new byte[RandomAccess.GetLength(source)];
        for (int at = 0; at < pages.Length; at += Wreck.PageSize)
        {
            try
            {
                RandomAccess.Read(source, pages.AsSpan(at, Math.Min(Wreck.PageSize, pages.Length - at)), at);
            }
            catch (IOException)
            {
                // The others are worth having.
            }
        }
        return pages;
    }

    /// <summary>SQLite opens a file with a higher number, but would never write to it.</summary>
    static bool IsMarkedReadOnly(string file)
    {
        if (!HoldsAnything(file)) return false;
        using var header = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        header.Position = WriteVersionAt;
        return header.ReadByte() > LatestWriteVersion;
    }
}

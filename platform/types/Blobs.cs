namespace Blueline.Platform;

/// <summary>Makes keyed blobs. Those that have a file keep it in one folder, whatever their name says.</summary>
public sealed class Blobs(string? dataFolder)
{
    [Export("nbKeyedDataBlob_createR")]
    public KeyedBlob Create() => new();

    /// <summary>With a rooted name or one that climbs out, the blob has no file: reading and writing it fail.</summary>
    [Export("nbKeyedDataBlob_createWithFilenameR")]
    public KeyedBlob Create(string filename)
    {
        if (!SafeNames.IsSafe(filename) || dataFolder is null) return new();
        return new() { FilePath = Path.Combine(dataFolder, "blobs", Uri.EscapeDataString(filename) + ".blob") };
    }
}

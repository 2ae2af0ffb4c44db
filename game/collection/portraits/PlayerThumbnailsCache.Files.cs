namespace ZazovaZido;

// A stored portrait need not be taken again.
public sealed partial class PlayerThumbnailsCache
{
    /// <summary>In the data folder: for what can be made again, and may be deleted at any time.</summary>
    const string TemporaryFolder = "cache";

    /// <summary>A larger file is no portrait. The folder may come from somebody else.</summary>
    const long MostBytes = 16 << 20;

    public bool CanStore = true;
    public bool PersistentStorage;
    public string StoragePath = "";

    /// <summary>When the players' looks last changed (UTC). Older files show somebody else, and are not read.</summary>
    public DateTime LooksChanged;

    /// <summary>None in a run that keeps nothing.</summary>
    public string? GetFilename(int cacheId) => World.Current.DataFolder is { } folder
        ? Path.Combine(folder, PersistentStorage ? "" : TemporaryFolder, StoragePath, FinerFolder, $"{TextureName(cacheId)}.png")
        : null;

    public void StoreThumbnail(PlayerData player) => StoreThumbnail(GetCacheID(player));
    public void StoreThumbnail(int cacheId) => requests.Enqueue(new(() => StoreThumbnailImmediate(cacheId)));
    public void StoreThumbnailImmediate(PlayerData player) => StoreThumbnailImmediate(GetCacheID(player));

    public void StoreThumbnailImmediate(int cacheId)
    {
        if (!CanStore || GetFilename(cacheId) is not { } file) return;
        if (portraits.GetValueOrDefault(cacheId) is not { IsStored: false } portrait) return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, portrait.Sprite.Texture.ToPng());
            portrait.IsStored = true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The portrait {file} can't be stored: {fault}");
        }
    }

    public void StoreThumbnails()
    {
        foreach (int id in portraits.Keys) StoreThumbnail(id);
    }

    public void StoreThumbnailsImmediate()
    {
        foreach (int id in portraits.Keys) StoreThumbnailImmediate(id);
    }

    string FinerFolder => areFiner ? "finer" : "";

    string? StoredFile(int cacheId) =>
        CanStore && GetFilename(cacheId) is { } file
            && new FileInfo(file) is { Exists: true, Length: > 0 and <= MostBytes } stored && stored.LastWriteTimeUtc >= LooksChanged
            ? file
            : null;

    Texture? Load(int cacheId)
    {
        if (StoredFile(cacheId) is not { } file) return null;
        try
        {
            // It is a part of the camera's picture, whatever its file says.
            int longestSide = (int)(Math.Max(RenderTextureWidth, RenderTextureHeight) * Scale);
            return Texture.FromPicture(TextureName(cacheId), File.ReadAllBytes(file), longestSide);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The portrait {file} can't be read: {fault}");
            return null;
        }
    }
}

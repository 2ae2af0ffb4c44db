using System.Net;

namespace Blueline.Platform.Cloud;

/// <summary>
/// File transfers. Users' files live in the store, so their names never reach the file system; each user has a temporary and a
/// lasting location, and everybody may read both.
/// </summary>
public sealed class UserFiles(Machine machine, string contentFolder)
{
    internal sealed class Shelf
    {
        /// <summary>When each file was stored, by its name in the store.</summary>
        public Dictionary<string, long> Stored { get; set; } = [];
    }

    internal sealed record Entry(User Owner, string Path, long Stored, int Size);

    public const string DownloadFolder = "downloads";

    readonly PerUser<Shelf> shelves = machine.PerUser("files", CloudJson.Default.Shelf);

    /// <summary>From the lasting location, or else from the temporary one.</summary>
    public byte[]? Read(User owner, string path) => Read(owner, path, temporary: false) ?? Read(owner, path, temporary: true);

    [Export("nbCloudUserFileDownloader_createR")]
    public Request Download(string ownerID, string path, bool temporary) => new(machine, _ =>
        machine.Users.Find(ownerID) is { } owner && Read(owner, path, temporary) is { } bytes
            ? new(HttpStatusCode.OK, bytes)
            : Reply.NotFound);

    [Export("nbCloudUserFileUploader_createR")]
    public Request Upload(string path, bool temporary, byte[] bytes) => new(machine, user =>
    {
        if (!SafeNames.IsSafe(path)) return Reply.BadName;
        string name = Location(temporary) + path;
        shelves.Edit(user).Stored[name] = machine.Clock.Now;
        return machine.Store.Write(user.Id, name, bytes) ? Reply.Done : Reply.NotStored;
    });

    /// <summary>Copies a file of the game's content into the data folder's folder of downloads.</summary>
    [Export("nbCloudContentFileDownloader_createR")]
    public Request DownloadContent(string path, string localPath) => new(machine, _ =>
    {
        if (!SafeNames.IsSafe(path) || !SafeNames.IsSafe(localPath)) return Reply.BadName;
        string source = Path.Combine(contentFolder, path);
        if (!File.Exists(source)) return Reply.NotFound;
        return machine.DataFolder is { } folder ? Copy(source, Path.Combine(folder, DownloadFolder, localPath)) : Reply.NotStored;
    });

    internal IEnumerable<Entry> Of(User owner, bool temporary)
    {
        string location = Location(temporary);
        foreach (var (name, stored) in shelves.Of(owner).Stored)
        {
            if (name.StartsWith(location, StringComparison.Ordinal) && machine.Store.Read(owner.Id, name) is { } bytes)
                yield return new(owner, name[location.Length..], stored, bytes.Length);
        }
    }

    static string Location(bool temporary) => temporary ? "temporary file/" : "file/";

    static Reply Copy(string source, string target)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(source, target, overwrite: true);
            return Reply.Done;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return Reply.NotStored;
        }
    }

    byte[]? Read(User owner, string path, bool temporary) => machine.Store.Read(owner.Id, Location(temporary) + path);
}

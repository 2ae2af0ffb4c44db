using System.Collections.Concurrent;

namespace Blueline.Engine;

/// <summary>
/// Things by name: what content has registered, and the files of the assets folder. A name gives the same object until
/// it is released.
/// </summary>
public static class Assets
{
    sealed class Registered : Dictionary<string, Lazy<object>>;

    static readonly ConcurrentDictionary<(Type, string), Lazy<object?>> files = [];

    /// <summary>The folder "content", looked for at and above the program.</summary>
    public static string ContentFolder => field ??= FindContentFolder();

    /// <summary>Registers an asset that is made when it is first asked for.</summary>
    public static void Add(string name, Func<object> make) => World.Shared<Registered>()[name] = new(make);

    public static void AddTemplate(string name, Func<SceneObject> build) => Add(name, () => new Template(build));
    public static void AddScene(string name, Func<IEnumerable<SceneObject>> build) => Add(name, () => new SceneTemplate(build));

    /// <summary>A registered asset; none when it is absent or of another type.</summary>
    public static T? Load<T>(string name) where T : class => World.Shared<Registered>().GetValueOrDefault(name)?.Value as T;

    public static T Require<T>(string name) where T : class =>
        Load<T>(name) ?? throw new ContentException($"No {typeof(T).Name} is registered as \"{name}\" in the catalogue.");

    /// <summary>The asset in a file such as "Sounds/whistle" (without its ending), or none. Any thread may ask.</summary>
    public static T? LoadFile<T>(string name) where T : class, IFileAsset<T> =>
        (T?)files.GetOrAdd((typeof(T), name), static key => new(() => Read<T>(key.Item2))).Value;

    public static T RequireFile<T>(string name) where T : class, IFileAsset<T> =>
        LoadFile<T>(name)
        ?? throw new ContentException($"The file content/assets/{name}{T.Extensions[0]} is missing: art/make makes it.");

    /// <summary>Forgets the files of a folder: each goes with its last user, and is read anew when asked for.</summary>
    public static void Release(string folder)
    {
        foreach (var key in files.Keys.Where(key => key.Item2.StartsWith(folder, StringComparison.Ordinal)))
            files.TryRemove(key, out _);
    }

    /// <summary>Files that nobody has released are used again by every match, so they stay; this is over at once.</summary>
    public static Operation ReleaseUnused() => new() { IsDone = true };

    static T? Read<T>(string name) where T : class, IFileAsset<T>
    {
        foreach (string extension in T.Extensions)
        {
            string path = Path.Combine(ContentFolder, "assets", name + extension);
            if (!File.Exists(path)) continue;
            try { return T.Read(name, path); }
            catch (Exception fault) when (fault is not ContentException)
            {
                throw new ContentException($"The file content/assets/{name}{extension} is damaged: {fault.Message}", fault);
            }
        }
        return null;
    }

    static string FindContentFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "assets"))) return content;
        }
        throw new ContentException(
            $"There is no folder content/assets at or above {AppContext.BaseDirectory}. Unpack or copy the game's whole folder.");
    }
}

namespace Blueline.Engine;

/// <summary>A folder of pictures, anywhere on the disk, that are found by name and released together.</summary>
public sealed class AssetBundle(string folder)
{
    readonly Dictionary<string, Texture> loaded = [];

    public bool Contains(string name) => File.Exists(PathOf(name));

    /// <summary>The same picture every time; none if there is no such file.</summary>
    public Texture? Load(string name)
    {
        if (!loaded.ContainsKey(name) && Contains(name)) loaded[name] = Texture.Read(name, PathOf(name));
        return loaded.GetValueOrDefault(name);
    }

    public void Unload()
    {
        foreach (var picture in loaded.Values) picture.Release();
        loaded.Clear();
    }

    string PathOf(string name) => Path.Combine(folder, name + Texture.Extensions[0]);
}

using System.Runtime.Serialization;
using Nimbar.Cloud.CloudSaveData;

namespace Championship.Example;

// The sample league is kept in a file of its own, not with the user's records. A run without a data folder keeps nothing.
public sealed partial class ExampleLeague
{
    public override bool Load(string? filename = null)
    {
        if (PathOf(filename) is not { } path || !File.Exists(path)) return false;
        try
        {
            SaveData = RecordReader.Read<ProgressData>(File.ReadAllBytes(path));
        }
        catch (Exception fault) when (fault is SerializationException or IOException)
        {
            Log.Info($"File {filename ?? ChampionshipSettings.SaveFileName} is the wrong type of thing, apparently.");
            return false;
        }
        OnLoaded();
        return true;
    }

    /// <summary>Written aside first, so that there is never half a file.</summary>
    public override bool Save(string? filename = null)
    {
        if (PathOf(filename) is not { } path) return false;
        string aside = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(aside, RecordWriter.Write(SaveData));
        File.Move(aside, path, overwrite: true);
        return true;
    }

    public override bool Delete(string? filename = null)
    {
        if (PathOf(filename) is not { } path) return false;
        if (File.Exists(path)) File.Delete(path);
        return true;
    }

    string? PathOf(string? filename) => World.Current.DataFolder is { } folder
        ? Path.Combine(folder, filename ?? ChampionshipSettings.SaveFileName)
        : null;
}

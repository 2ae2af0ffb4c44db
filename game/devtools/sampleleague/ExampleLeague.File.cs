using System.Runtime.Serialization;
using Nimbar.Cloud.CloudSaveData;

namespace Championship.Example;

// The sample league is kept in a file of its own, not with the user's records.
public sealed partial class ExampleLeague
{
    public override bool Load(string? filename = null)
    {
        if (!File.Exists(PathOf(filename))) return false;
        try
        {
            SaveData = RecordReader.Read<ProgressData>(File.ReadAllBytes(PathOf(filename)));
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
        string path = PathOf(filename), aside = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(aside, RecordWriter.Write(SaveData));
        File.Move(aside, path, overwrite: true);
        return true;
    }

    public override bool Delete(string? filename = null)
    {
        if (File.Exists(PathOf(filename))) File.Delete(PathOf(filename));
        return true;
    }

    string PathOf(string? filename) => Path.Combine(World.Current.DataFolder!, filename ?? ChampionshipSettings.SaveFileName);
}

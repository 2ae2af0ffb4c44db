using System.Text.Json;

namespace Blueline.Platform.Economy;

/// <summary>The game's tunable numbers: the catalogue's, varied by a file in the data folder where there is one.</summary>
public sealed class Tuning
{
    public const string FileName = "tuning.json";

    /// <summary>The file may come from somebody else.</summary>
    const long MostBytes = 1 << 20;

    readonly Dictionary<string, int> defaults;
    readonly Dictionary<string, int> variations;

    internal Tuning(Machine machine, Catalogue catalogue)
    {
        defaults = catalogue.KeyValues;
        variations = ReadVariations(machine) ?? [];
    }

    [Export("tkEconomyKeyValue_getKeyValueCount")]
    public int Count => Keys.Count();

    IEnumerable<string> Keys => defaults.Keys.Union(variations.Keys);

    /// <summary>Does for this run what a line in the file does.</summary>
    public void Vary(string key, int value) => variations[key] = value;

    [Export("tkEconomyKeyValue_isKeyValueVariationSet")]
    public bool IsVaried(string key) => variations.ContainsKey(key);

    /// <summary>For an unknown key the value stays as the caller had it.</summary>
    [Export("tkEconomyKeyValue_getKeyValue")]
    public bool Read(string key, ref int value) => Read(IsVaried(key) ? variations : defaults, key, ref value);

    [Export("tkEconomyKeyValue_getKeyValueDefault")]
    public bool ReadDefault(string key, ref int value) => Read(defaults, key, ref value);

    [Export("tkEconomyKeyValue_getKeyValueByIndex")]
    public int At(int index, out string? key)
    {
        key = Keys.At(index);
        int value = 0;
        if (key is not null) Read(key, ref value);
        return value;
    }

    static bool Read(Dictionary<string, int> values, string key, ref int value)
    {
        if (!values.TryGetValue(key, out int found)) return false;
        value = found;
        return true;
    }

    static Dictionary<string, int>? ReadVariations(Machine machine)
    {
        if (machine.DataFolder is null) return null;
        string path = Path.Combine(machine.DataFolder, FileName);
        try
        {
            bool isThere = new FileInfo(path) is { Exists: true, Length: > 0 and <= MostBytes };
            return isThere ? JsonSerializer.Deserialize(File.ReadAllText(path), EconomyJson.Default.Variations) : null;
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            machine.Warn($"{path} is left out, because it can't be read: {fault.Message}");
            return null;
        }
    }
}

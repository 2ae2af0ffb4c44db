using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Blueline.Engine;

/// <summary>A few numbers and texts by key, kept in one file of the user's data folder.</summary>
public static partial class Preferences
{
    sealed class Store
    {
        public readonly string? File = World.Current.DataFolder is { } folder ? Path.Combine(folder, "preferences.json") : null;

        /// <summary>The disk has refused the last changes, as Windows does while another program looks at the file.</summary>
        public bool IsOwed;

        // The file may have been deleted since its last change.
        public Store() => World.Current.OnQuitting.Add(this, () =>
        {
            if (IsOwed || !System.IO.File.Exists(File)) Flush();
        });

        public Dictionary<string, string> Values => field ??= Read(File);
    }

    [JsonSerializable(typeof(Dictionary<string, string>), TypeInfoPropertyName = "Values")]
    [JsonSourceGenerationOptions(WriteIndented = true)]
    sealed partial class Json : JsonSerializerContext;

    /// <summary>A larger file is none of the game's.</summary>
    const long MostBytes = 1 << 20;

    const int MostTries = 10, MillisecondsBetweenTries = 20;

    static Dictionary<string, string> Values => World.Shared<Store>().Values;

    public static bool Has(string key) => Values.ContainsKey(key);
    public static void Delete(string key) => Values.Remove(key);
    public static string GetString(string key, string otherwise = "") => Values.GetValueOrDefault(key) ?? otherwise;
    public static void SetString(string key, string value) => Values[key] = value;
    public static void SetInt(string key, int value) => Values[key] = value.ToString(CultureInfo.InvariantCulture);

    public static int GetInt(string key, int otherwise = 0) =>
        int.TryParse(GetString(key), CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    /// <summary>Writes the file whole or not at all; says whether the values are on disk now.</summary>
    public static bool Flush()
    {
        var store = World.Shared<Store>();
        if (store.File is not { } file) return false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file + ".new", JsonSerializer.Serialize(Values, Json.Default.Values));
            Await(() => File.Move(file + ".new", file, overwrite: true));
            store.IsOwed = false;
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences could not be saved: {fault.Message}");
            store.IsOwed = true;
            return false;
        }
    }

    static Dictionary<string, string> Read(string? file)
    {
        if (file is null || new FileInfo(file) is not { Exists: true, Length: > 0 and <= MostBytes }) return [];
        try
        {
            // Defaults would soon be written over what couldn't be read.
            string text = "";
            Await(() => text = File.ReadAllText(file));
            try { return JsonSerializer.Deserialize(text, Json.Default.Values) ?? throw new JsonException(); }
            catch (JsonException)
            {
                File.Move(file, file + ".damaged", overwrite: true);
                Log.Warning($"The preferences were damaged and are kept as {file}.damaged; going on with defaults.");
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences could not be read; going on with defaults: {fault.Message}");
        }
        return [];
    }

    /// <summary>Does something with the file as soon as no other program holds it for a moment, as on Windows.</summary>
    static void Await(Action use)
    {
        for (int time = 1; ; time++)
        {
            try
            {
                use();
                return;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException && time < MostTries)
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }
}

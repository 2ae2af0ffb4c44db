using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Blueline.Engine;

/// <summary>Reads the designers' JSON tables in content/tables into typed records.</summary>
public static class Table
{
    public static T Read<T>(string name, JsonTypeInfo<T> shape)
    {
        string path = Path.Combine(Assets.ContentFolder, "tables", name + ".json");
        if (!File.Exists(path)) throw new ContentException($"The table content/tables/{name}.json is missing.");
        try { return Parse(name, File.ReadAllText(path), shape); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new ContentException($"The table content/tables/{name}.json can't be read: {fault.Message}", fault);
        }
    }

    /// <summary>The names of the tables in a folder, in the order of the alphabet.</summary>
    public static IEnumerable<string> AllIn(string folder)
    {
        string path = Path.Combine(Assets.ContentFolder, "tables", folder);
        if (!Directory.Exists(path)) throw new ContentException($"The folder content/tables/{folder} is missing.");
        return Directory.GetFiles(path, "*.json").Order().Select(file => $"{folder}/{Path.GetFileNameWithoutExtension(file)}");
    }

    public static T Parse<T>(string name, string json, JsonTypeInfo<T> shape)
    {
        try { return JsonSerializer.Deserialize(json, shape) ?? throw new JsonException("The table is empty."); }
        catch (JsonException fault) { throw Fault(name, $"{fault.Path} (line {fault.LineNumber + 1})", fault.Message); }
    }

    public static ContentException Fault(string name, string entry, string problem) =>
        new($"content/tables/{name}.json, {entry}: {problem}");
}

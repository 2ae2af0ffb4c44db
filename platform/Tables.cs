using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Blueline.Platform;

/// <summary>Reads the designers' tables in content/tables. They never change, so each is read and checked once.</summary>
public static class Tables
{
    static readonly ConcurrentDictionary<string, object> Known = [];

    /// <exception cref="PlatformException">The table is missing or has a mistake.</exception>
    public static T Read<T>(PlatformSetup setup, string name, Func<string, T> parse) where T : class =>
        (T)Known.GetOrAdd(Path.Combine(setup.ContentFolder, "tables", name + ".json"), path => parse(TextOf(name, path)));

    public static T Parse<T>(string name, string json, JsonTypeInfo<T> shape)
    {
        try { return JsonSerializer.Deserialize(json, shape) ?? throw new JsonException("The table is empty."); }
        catch (JsonException fault) { throw Fault(name, $"{fault.Path} (line {fault.LineNumber + 1})", fault.Message); }
    }

    public static PlatformException Fault(string name, string entry, string problem) =>
        new($"content/tables/{name}.json, {entry}: {problem}");

    static string TextOf(string name, string path)
    {
        try { return File.ReadAllText(path); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new PlatformException($"The table content/tables/{name}.json can't be read: {fault.Message}", fault);
        }
    }
}

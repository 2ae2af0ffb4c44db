using System.Globalization;
using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>Reads the texts of a language, which stand in one file for each subject.</summary>
public static partial class TextTable
{
    [JsonSerializable(typeof(Dictionary<string, string>), TypeInfoPropertyName = "Texts")]
    [JsonSourceGenerationOptions(AllowDuplicateProperties = false)]
    sealed partial class TextJson : JsonSerializerContext;

    public static IReadOnlyList<string> Languages => ["English"];

    public static void Use(string language) => Localisation.SetLanguage(language, CultureInfo.InvariantCulture, Read(language));

    public static Dictionary<string, string> Read(string language)
    {
        var texts = new Dictionary<string, string>();
        foreach (string table in Table.AllIn($"texts/{language}"))
        {
            foreach (var (term, text) in Table.Read(table, TextJson.Default.Texts))
            {
                if (!texts.TryAdd(term, text)) throw Table.Fault(table, term, "another file has this term too.");
            }
        }
        return texts;
    }
}

using System.Globalization;
using System.Text.Json.Serialization;

namespace Blueline.Content;

/// <summary>The languages that the player can choose from. The texts of each stand in one file for each subject.</summary>
public static partial class TextTable
{
    [JsonSerializable(typeof(Dictionary<string, string>), TypeInfoPropertyName = "Texts")]
    [JsonSourceGenerationOptions(AllowDuplicateProperties = false)]
    sealed partial class TextJson : JsonSerializerContext;

    const string ChosenLanguage = "Language";

    /// <summary>By their English names. The first is for those whose own is not among them.</summary>
    public static IReadOnlyList<string> Languages => ["English", "French"];

    /// <summary>As its speakers call it.</summary>
    public static string OwnNameOf(string language) => language == "French" ? "Français" : language;

    /// <summary>The player's choice, or until there is one, the language of the desktop.</summary>
    public static void UseOwn()
    {
        string chosen = Preferences.GetString(ChosenLanguage, Nimbar.Platform.Localization.OSLanguage ?? "");
        Use(Languages.Contains(chosen) ? chosen : Languages[0]);
    }

    public static void Choose(string language)
    {
        Preferences.SetString(ChosenLanguage, language);
        Preferences.Flush();
        Use(language);
    }

    public static void Use(string language) => Localisation.SetLanguage(language, CultureOf(language), Read(language));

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

    /// <summary>Written out here, so that a computer without the data of other cultures shows the same.</summary>
    static CultureInfo CultureOf(string language)
    {
        if (language != "French") return CultureInfo.InvariantCulture;
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberGroupSeparator = "\u00A0";
        culture.NumberFormat.NumberDecimalSeparator = ",";
        return culture;
    }
}

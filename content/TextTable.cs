using System.Globalization;
using Nimbar.Cloud;

namespace Blueline.Content;

/// <summary>The languages that the player can choose from. The texts of each stand in one file for each subject.</summary>
public static class TextTable
{
    /// <param name="Name">In English; its folder in content/tables/texts is called so too.</param>
    /// <param name="OwnName">As its speakers call it.</param>
    /// <param name="Group">Stands between thousands, as the decimal mark does before tenths.</param>
    sealed record Language(string Name, string OwnName, string Group = ",", string Decimal = ".");

    /// <summary>Holds what was chosen while all players shared one language. It stays with whoever has not chosen since.</summary>
    const string SharedChoice = "Language";

    /// <summary>The first is for those whose own is not among them, and lends the others what they lack.</summary>
    static readonly Language[] All = [new("English", "English"), new("French", "Français", Group: "\u00A0", Decimal: ",")];

    public static IReadOnlyList<string> Languages { get; } = [.. All.Select(language => language.Name)];

    static string OwnChoice => $"{SharedChoice} {CloudServices.CurrentUserID}";

    public static string OwnNameOf(string language) => Named(language).OwnName;

    /// <summary>The player's choice, or until there is one, the language of the desktop.</summary>
    public static void UseOwn()
    {
        string shared = Preferences.GetString(SharedChoice, Nimbar.Platform.Localization.OSLanguage ?? "");
        string chosen = Preferences.GetString(OwnChoice, shared);
        Use(Languages.Contains(chosen) ? chosen : Languages[0]);
    }

    public static void Choose(string language)
    {
        Preferences.SetString(OwnChoice, language);
        Preferences.Flush();
        Use(language);
    }

    public static void Use(string language) => Use(language, language == Languages[0] ? [] : Read(language));

    /// <summary>What the translation lacks is shown in English.</summary>
    public static void Use(string language, Dictionary<string, string> translation)
    {
        var texts = Read(Languages[0]);
        foreach (var (term, text) in translation) texts[term] = text;
        Localisation.SetLanguage(language, CultureOf(language), texts);
    }

    /// <summary>Only what has been translated.</summary>
    public static Dictionary<string, string> Read(string language)
    {
        var texts = new Dictionary<string, string>();
        foreach (string table in Table.AllIn($"texts/{language}"))
        {
            foreach (var (term, text) in Table.Read(table, TableJson.Default.Texts))
            {
                if (!texts.TryAdd(term, text)) throw Table.Fault(table, term, "another file has this term too.");
            }
        }
        return texts;
    }

    static Language Named(string name) => All.First(language => language.Name == name);

    /// <summary>Written out here, so that a computer without the data of other cultures shows the same.</summary>
    static CultureInfo CultureOf(string language)
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberGroupSeparator = Named(language).Group;
        culture.NumberFormat.NumberDecimalSeparator = Named(language).Decimal;
        return culture;
    }
}

using System.Globalization;

namespace ZazovaZido;

/// <summary>Texts by term, in the language that content has set.</summary>
public static class Localisation
{
    sealed class State
    {
        public string Language = "English";
        public CultureInfo Culture = CultureInfo.InvariantCulture;
        public IReadOnlyDictionary<string, string> Texts = new Dictionary<string, string>();
        public readonly Event OnChanged = new();
    }

    static State Now => World.Shared<State>();

    public static string CurrentLanguage => Now.Language;
    public static CultureInfo CurrentCulture => Now.Culture;
    public static Event OnLanguageChanged => Now.OnChanged;

    /// <summary>Each letter that its texts are written in, once.</summary>
    public static string Letters => string.Concat(Now.Texts.Values.SelectMany(text => text).Distinct());

    /// <summary>The text of a term, or none.</summary>
    public static string? Find(string term) => Now.Texts.GetValueOrDefault(term);

    /// <summary>The text of a term; one that the table lacks is an error and stands for itself.</summary>
    public static string Get(string term)
    {
        if (Find(term) is { } text) return text;
        Log.Error($"The {CurrentLanguage} texts have no term \"{term}\".");
        return term;
    }

    public static string Format(string term, params ReadOnlySpan<object?> values) =>
        string.Format(CurrentCulture, Get(term), values);

    public static void SetLanguage(string language, CultureInfo culture, IReadOnlyDictionary<string, string> texts)
    {
        Now.Language = language;
        Now.Culture = culture;
        Now.Texts = texts;
        foreach (var text in World.Running<LocalisedText>()) text.Translate();
        OnLanguageChanged.Raise();
    }
}

using System.Text.RegularExpressions;

namespace ZazovaZido;

/// <summary>Named values that stand in for "{NAME}" in the localised texts at and below its object.</summary>
public sealed partial class LocalisationParams : Component
{
    readonly Dictionary<string, (string Words, bool HasTags)> values = [];

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Placeholder { get; }

    /// <summary>Setting a value refreshes the texts; one that is not set is empty. It is never read as tags.</summary>
    public string? this[string name]
    {
        get => values.GetValueOrDefault(name).Words;
        set => Set(name, value ?? "", hasTags: false);
    }

    /// <summary>For a value that the game has made with tags in it, such as a price with its coin.</summary>
    public void SetRich(string name, string words) => Set(name, words, hasTags: true);

    public string Translate(string term, bool forRichText = false) => Placeholder.Replace(Localisation.Get(term), found =>
    {
        var (words, hasTags) = values.GetValueOrDefault(found.Groups[1].Value, ("", false));
        return forRichText && !hasTags ? RichText.Escape(words) : words;
    });

    void Set(string name, string words, bool hasTags)
    {
        values[name] = (words, hasTags);
        foreach (var text in Owner.AllBelow<LocalisedText>(includeInactive: true)) text.Translate();
    }
}

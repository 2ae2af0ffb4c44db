using System.Text.RegularExpressions;

namespace ZazovaZido;

/// <summary>Named values that stand in for "{NAME}" in the translated texts of a panel.</summary>
public sealed partial class LocalisationParams : Component
{
    public required (Text Text, string Term)[] Texts;

    readonly Dictionary<string, string> values = [];

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Placeholder { get; }

    /// <summary>Setting a value refreshes the texts; one that is not set is empty.</summary>
    public string? this[string name]
    {
        get => values.GetValueOrDefault(name);
        set
        {
            values[name] = value ?? "";
            foreach (var (text, term) in Texts) text.Value = Translate(term);
        }
    }

    public string Translate(string term) =>
        Placeholder.Replace(Localisation.Get(term), found => this[found.Groups[1].Value] ?? "");
}

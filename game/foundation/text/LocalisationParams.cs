using System.Text.RegularExpressions;

namespace ZazovaZido;

/// <summary>Named values that stand in for "{NAME}" in the localised texts at and below its object.</summary>
public sealed partial class LocalisationParams : Component
{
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
            foreach (var text in Owner.AllBelow<LocalisedText>(includeInactive: true)) text.Translate();
        }
    }

    public string Translate(string term) =>
        Placeholder.Replace(Localisation.Get(term), found => this[found.Groups[1].Value] ?? "");
}

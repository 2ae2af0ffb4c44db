using System.Text.RegularExpressions;

namespace Blueline.Content;

/// <summary>Checks the fields of one entry of a table, and names file, entry and field when one is wrong.</summary>
readonly partial struct TableEntry(string table, string title)
{
    [GeneratedRegex("^#[0-9A-Fa-f]{6}$")]
    private static partial Regex ColourCode { get; }

    /// <summary>A part of this entry that has fields of its own.</summary>
    public TableEntry Within(string part) => new(table, $"{title}, {part}");

    public ContentException Fault(string field, string problem) => Table.Fault(table, title, $"\"{field}\" {problem}.");

    public void Require(bool holds, string field, string problem)
    {
        if (!holds) throw Fault(field, problem);
    }

    public int Attribute(string field, int value) =>
        Checked(value, value is >= 0 and <= PlayerData.MAXIMUM_ATTRIBUTE_VALUE, field, "must be from 0 to 100");

    public int Positive(string field, int value) => Checked(value, value > 0, field, "must be above 0");
    public Sprite Sprite(string field, string name) => new(File(field, name, $"{name}.png"));

    public Color Colour(string field, string code) =>
        Color.Hex(Checked(code, ColourCode.IsMatch(code), field, "must be #RRGGBB"));

    public string Term(string field, string term) =>
        Checked(term, Localisation.Find(term) is not null, field, $"has no text {term}");

    public string File(string field, string value, string path) =>
        Checked(value, Path.Exists(Path.Combine(Assets.ContentFolder, "assets", path)), field, $"is unknown: there is no {path}");

    /// <summary>The skater of the cast with this unique name.</summary>
    public HockeyPlayerData Skater(string field, string name) =>
        CollectionContent.Cast.Players.Skip(1).FirstOrDefault(skater => skater.UniqueName == name)
        ?? throw Fault(field, $"has no skater {name}");

    T Checked<T>(T value, bool holds, string field, string problem)
    {
        Require(holds, field, problem);
        return value;
    }
}

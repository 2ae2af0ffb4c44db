namespace Blueline.Content;

/// <summary>
/// Reads and checks content/tables/Tiers.json. Three common all-rounders of level 1 are rated 450. A ladder spreads a tier's
/// range over all its levels up to the tier's end, so only one that begins there meets the minimum. The choice of three beside
/// the ladder starts from it, though: let the minima climb.
/// </summary>
public static class TierTable
{
    public const string Name = "Tiers";

    /// <summary>A mode's button has room for so many trophies.</summary>
    public const int MostLevels = 8;

    public static GameModeTierData Read() => Checked(Table.Read(Name, TableJson.Default.Tiers));
    public static GameModeTierData Parse(string json) => Checked(Table.Parse(Name, json, TableJson.Default.Tiers));

    static GameModeTierData Checked(List<GameModeTier> rows)
    {
        foreach (var (index, row) in rows.Index())
        {
            var entry = new TableEntry(Name, $"entry {index + 1}");
            entry.Require(row?.Tier == index, "tier", $"must be {index}");
            entry.Positive("minRating", row!.MinRating);
            entry.Require(row.MaxRating >= row.MinRating, "maxRating", "must not be below the minimum");
            entry.Require(row.NumLevels is >= 0 and <= MostLevels, "numLevels", $"must be from 0 to {MostLevels}");
        }
        return new() { TierList = rows };
    }
}

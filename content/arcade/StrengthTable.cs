namespace Blueline.Content;

/// <summary>Reads and checks content/tables/LadderStrength.json: how well both sides play on the ladders.</summary>
public static class StrengthTable
{
    public const string Name = "LadderStrength";

    /// <summary>The match loader knows so many, and the last is for all tiers above.</summary>
    const int Tiers = 4;

    /// <summary>An entry of Difficulties.json with some of its knobs turned.</summary>
    internal sealed record StrengthRow(string Like, float StatScale, float? ShotErrorRangeScale = null,
        float? ChaserImmediateReactionTimeMinimum = null, float? ChaserImmediateReactionTimeMaximum = null);

    /// <inheritdoc cref="RivalForm"/>
    internal sealed record FormRow(int DefeatTakes, int WinsToStrongest, int DefeatsToMildest,
        StrengthRow Strongest, StrengthRow Mildest, float PointsOfAWin = float.PositiveInfinity);

    /// <summary>The shares of it that the goalies have, tier by tier and the last for all above.</summary>
    public sealed record Goalies(float[] User, float[] Computer);

    internal sealed record Shape(StrengthRow Newcomer, StrengthRow User, int GentleWins, float[][] Hits, Goalies GoalieEnergy,
        StrengthRow[] Computer, FormRow Form);

    /// <param name="Newcomer">The user's own side in the first tier.</param>
    /// <param name="GentleWins">Until then the computer leaves slap shots and super powers to the user.</param>
    /// <param name="Hits">The share of the sturdiest player's energy that one takes, by the hitter's levels above his.</param>
    /// <param name="Computer">For each tier.</param>
    public sealed record Strength(TeamDifficultySettings Newcomer, TeamDifficultySettings User, int GentleWins,
        Curve Hits, Goalies GoalieEnergy, TeamDifficultySettings[] Computer, RivalForm Form);

    public static Strength Read() => Checked(Table.Read(Name, TableJson.Default.Strength));
    public static Strength Parse(string json) => Checked(Table.Parse(Name, json, TableJson.Default.Strength));

    static Strength Checked(Shape table)
    {
        new TableEntry(Name, "computer").Require(table.Computer.Length == Tiers, "the list", $"must have {Tiers} entries");
        new TableEntry(Name, "goalieEnergy").Require(AreShares(table.GoalieEnergy.User) && AreShares(table.GoalieEnergy.Computer),
            "the lists", "must be of shares above 0");
        return new(ToSettings(table.Newcomer), ToSettings(table.User), table.GentleWins, ToCurve(table.Hits),
            table.GoalieEnergy, [.. table.Computer.Select(row => ToSettings(row))], ToForm(table.Form));
    }

    static bool AreShares(float[] list) => list.Length > 0 && list.All(share => share > 0);

    static Curve ToCurve(float[][] points)
    {
        var entry = new TableEntry(Name, "hits");
        entry.Require(points.Length > 0 && points.All(point => point?.Length == 2), "the list", "must be of levels and shares");
        return Curve.Linear([.. points.Select(point => (point[0], point[1]))]);
    }

    /// <param name="table">Where the row stands, as for <see cref="ToSettings"/>.</param>
    internal static RivalForm ToForm(FormRow row, string table = Name)
    {
        new TableEntry(table, "form").Require(
            row is { DefeatTakes: > 0, WinsToStrongest: > 0, DefeatsToMildest: > 0, PointsOfAWin: > 0 },
            "the numbers", "must be above 0");
        return new(row.DefeatTakes, row.WinsToStrongest, row.DefeatsToMildest,
            ToSettings(row.Strongest, table), ToSettings(row.Mildest, table), row.PointsOfAWin);
    }

    /// <param name="table">Where the row stands.</param>
    internal static TeamDifficultySettings ToSettings(StrengthRow row, string table = Name)
    {
        new TableEntry(table, row.Like).Require(row.StatScale > 0, "statScale", "must be above 0");
        var settings = TeamContent.Difficulty(row.Like, row.StatScale);
        Turn(ref settings.shotErrorRangeScale, row.ShotErrorRangeScale);
        Turn(ref settings.chaserImmediateReactionTimeMinimum, row.ChaserImmediateReactionTimeMinimum);
        Turn(ref settings.chaserImmediateReactionTimeMaximum, row.ChaserImmediateReactionTimeMaximum);
        return settings;
    }

    static void Turn(ref float knob, float? value) => knob = value ?? knob;
}

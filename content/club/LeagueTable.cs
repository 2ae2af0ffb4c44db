using static ZazovaZido.FranchiseLeagueDefinition;

namespace Blueline.Content;

/// <summary>Reads and checks content/tables/LeagueTeams.json, and says how the league grows with the club.</summary>
public static class LeagueTable
{
    public const string Name = "LeagueTeams";

    /// <param name="Sign">What art/interface/clubs/league.py draws on its crest.</param>
    internal sealed record RivalRow(int Id, string City, string Name, string Abbreviation, int Tier, TeamData.TeamType Type,
        string Stadium, string Sign, TeamTable.KitRow Kit, TeamData.FlagType Flag = TeamData.FlagType.None);

    static readonly ProgressionData[] Progression =
    [
        new(Tier: 0, Level: 0, NumberOfTeams: 6, PercentLocal: 60),
        new(Tier: 1, Level: 1, NumberOfTeams: 6, PercentLocal: 50, TierTeamsToAddPerLevel: 3),
        new(Tier: 2, Level: 3, NumberOfTeams: 7, PercentLocal: 40, TierTeamsToAddPerLevel: 3),
        new(Tier: 3, Level: 5, NumberOfTeams: 8, PercentLocal: 30, TierTeamsToAddPerLevel: 4),
        new(Tier: 4, Level: 7, NumberOfTeams: 8, PercentLocal: 20, TierTeamsToAddPerLevel: 4),
        new(Tier: 5, Level: 9, NumberOfTeams: 8, PercentLocal: 0, TierTeamsToAddPerLevel: 4),
    ];

    /// <summary>For each tier, the seconds that a shot in a shootout leaves the user to save it. `bench shootout` measures them.</summary>
    static readonly float[] SavingTimes = [0.52f, 0.51f, 0.5f, 0.49f, 0.48f, 0.47f];

    /// <summary>Those that show the most of the first colour.</summary>
    static readonly string[] AwayPatterns = ["kit_002", "kit_003", "kit_006"];

    public static FranchiseLeagueDefinition Definition => Assets.Require<FranchiseLeagueDefinition>(Name);

    /// <summary>What the club meets in each tier.</summary>
    public static TeamDifficultySettings[] Difficulties => [.. Strengths.Zip(SavingTimes, (rivals, seconds) =>
    {
        rivals.shootoutMinigameSavingTapDuration = seconds;
        return rivals;
    })];

    /// <summary>
    /// For each tier. The club's rating is soon far above its rivals', and they catch up with every tier, so the scale sinks
    /// from the second on. `bench career league` measures them all, `bench rungs` the last with the best squad there is.
    /// </summary>
    static TeamDifficultySettings[] Strengths =>
    [
        TeamContent.Difficulty("Rookie", statScale: 0.45f), TeamContent.Difficulty("Rookie", statScale: 0.62f),
        TeamContent.Difficulty("Rookie", statScale: 0.56f), TeamContent.Difficulty("Rookie", statScale: 0.48f),
        TeamContent.Difficulty("Rookie", statScale: 0.41f), TeamContent.Difficulty("Rookie", statScale: 0.36f),
    ];

    /// <param name="playersOf">A team's goalie, centre, left and right, by its id.</param>
    public static FranchiseLeagueDefinition Read(Func<int, PlayerData[]> playersOf)
    {
        var rows = Table.Read(Name, TableJson.Default.LeagueTeams);
        if (!rows.Any(row => row.Id == FranchiseLeague.StandInTeamId))
            throw Table.Fault(Name, "the list", $"one team needs the id {FranchiseLeague.StandInTeamId}.");
        return new()
        {
            SaveFileName = "franchiseLeague", InternalName = "Franchise", DisplayName = "Standings/Title",
            Progression = Progression,
            EligibleTeams = { Teams = [.. rows.Select(row => ToTeam(row, rows, playersOf(row.Id)))] },
        };
    }

    static HockeyTeamData ToTeam(RivalRow row, RivalRow[] all, PlayerData[] players)
    {
        string name = $"{row.City} {row.Name}";
        var entry = new TableEntry(Name, name);
        entry.Require(row.Id > 0 && all.Count(other => other.Id == row.Id) == 1, "id", "must be above 0 and its own");
        entry.Require(row.Tier is >= 0 and < HockeyConstants.kNumberOfTiers, "tier", "is no tier of the league");
        entry.Require(Stadiums.Names.Contains(row.Stadium), "stadium", "is unknown");
        entry.Require(players.Length == Team.Lineup.Length && players[0].position.IsGoalie(), "id",
            "needs a goalie and then three skaters among the club players");

        float skaters = players[1..].Average(player => player.GetCardRating());
        return new()
        {
            Name = name, TeamName = name, Abbreviation = row.Abbreviation, Key = row.Name, TeamId = row.Id,
            Tier = row.Tier, Type = row.Type, StadiumSceneName = row.Stadium, PlayerData = players, Flag = row.Flag,
            Kits = TeamTable.ToKits(row.Abbreviation, row.Kit, AwayKit(row, entry), entry),
            TeamAttributes = new()
            {
                Attack = skaters, Defence = skaters, Goalie = players[0].GetCardRating(),
                Overall = players.Average(player => player.GetCardRating()),
            },
        };
    }

    /// <summary>As unlike the home kit as can be: white with the second colour, or black for a club in a light colour.</summary>
    static TeamTable.KitRow AwayKit(RivalRow row, TableEntry entry)
    {
        const float Light = 0.65f;
        string texture = AwayPatterns[row.Id % AwayPatterns.Length];
        if (Luminance(row.Kit.Base) >= Light) return new(texture, "#1B1D26", row.Kit.Base, KitClash.ColorGroup.Black);
        string trimmings = row.Kit.Second == "#FFFFFF" ? row.Kit.Base : row.Kit.Second;
        return new(texture, "#F4F7FB", trimmings, KitClash.ColorGroup.White);

        float Luminance(string code) => new KitData { BaseColour = entry.Colour("base", code) }.BaseColourLuminance;
    }
}

using static ZazovaZido.FranchiseLeagueDefinition;

namespace Blueline.Content;

/// <summary>Reads and checks the league's teams, and how it grows with the club.</summary>
public static class LeagueTable
{
    public const string Name = "LeagueTeams";

    const string Tiers = "League";

    /// <param name="Sign">What art/interface/clubs/league.py draws on its crest.</param>
    internal sealed record RivalRow(int Id, string City, string Name, string Abbreviation, int Tier, TeamData.TeamType Type,
        string Stadium, string Sign, TeamTable.KitRow Kit, TeamData.FlagType Flag = TeamData.FlagType.None);

    /// <param name="Level">The league's first in this tier.</param>
    /// <param name="OwnTeamsALevel">Each level brings in so many teams of this tier; without any, all are.</param>
    internal sealed record TierRow(int Level, int Teams, int OwnTeamsALevel, float PercentLocal,
        string Like, float StatScale, float SavingSeconds);

    /// <param name="SavingSpread">A shot may leave so large a share more of "savingSeconds", or less.</param>
    internal sealed record Shape(StrengthTable.FormRow Form, float SavingSpread, TierRow[] Tiers);

    /// <summary>Those that show the most of the first colour.</summary>
    static readonly string[] AwayPatterns = ["kit_002", "kit_003", "kit_006"];

    public static FranchiseLeagueDefinition Definition => Assets.Require<FranchiseLeagueDefinition>(Name);

    static Shape League => Assets.Require<Shape>(Tiers);

    /// <summary>What the club meets in each tier.</summary>
    public static TeamDifficultySettings[] Difficulties => [.. League.Tiers.Select(row =>
    {
        var rivals = TeamContent.Difficulty(row.Like, row.StatScale);
        rivals.shootoutMinigameSavingTapDuration = row.SavingSeconds;
        rivals.shootoutMinigameSavingSpread = League.SavingSpread;
        return rivals;
    })];

    public static void Register(Func<int, PlayerData[]> playersOf)
    {
        Assets.Add(Tiers, ReadTiers);
        Assets.Add(Name, () => Read(playersOf));
    }

    /// <param name="playersOf">A team's goalie, centre, left and right, by its id.</param>
    static FranchiseLeagueDefinition Read(Func<int, PlayerData[]> playersOf)
    {
        var rows = Table.Read(Name, TableJson.Default.LeagueTeams);
        if (!rows.Any(row => row.Id == FranchiseLeague.StandInTeamId))
            throw Table.Fault(Name, "the list", $"one team needs the id {FranchiseLeague.StandInTeamId}.");
        return new()
        {
            SaveFileName = "franchiseLeague", InternalName = "Franchise", DisplayName = "Standings/Title",
            Progression = [.. League.Tiers.Select((row, tier) => new ProgressionData(
                tier, row.Level, row.Teams, row.PercentLocal, TierTeamsToAddPerLevel: row.OwnTeamsALevel))],
            Form = StrengthTable.ToForm(League.Form, Tiers),
            EligibleTeams = { Teams = [.. rows.Select(row => ToTeam(row, rows, playersOf(row.Id)))] },
        };
    }

    static Shape ReadTiers()
    {
        var table = Table.Read(Tiers, TableJson.Default.League);
        var (_, spread, rows) = table;
        new TableEntry(Tiers, "the league").Require(spread is >= 0 and < 1, "savingSpread", "must be a share");
        if (rows.Length != HockeyConstants.kNumberOfTiers || rows.Any(row => row is null))
            throw Table.Fault(Tiers, "the list", $"it needs {HockeyConstants.kNumberOfTiers} tiers, and none may be null.");
        foreach (var (tier, row) in rows.Index())
        {
            var entry = new TableEntry(Tiers, $"tier {tier}");
            entry.Require(tier == 0 ? row.Level == 0 : row.Level > rows[tier - 1].Level, "level", "must rise from 0");
            entry.Positive("teams", row.Teams);
            entry.Require(row.StatScale > 0, "statScale", "must be above 0");
            entry.Require(row.SavingSeconds > 0, "savingSeconds", "must be above 0");
        }
        return table;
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

    /// <summary>
    /// As unlike the home kit as can be: white with the second colour, or black for a club in a light colour. Never are both kits
    /// of the same two colours, or neither could be told from a shirt that is half of the one and half of the other.
    /// </summary>
    static TeamTable.KitRow AwayKit(RivalRow row, TableEntry entry)
    {
        const float Light = 0.65f;
        string texture = AwayPatterns[row.Id % AwayPatterns.Length];
        bool isLight = Luminance(row.Kit.Base) >= Light;
        string trimmings = row.Kit.Second switch
        {
            "#FFFFFF" when !isLight => ThirdColour(row.Kit.Group),
            "#20222B" when isLight => "#F4F7FB",
            var second => isLight ? row.Kit.Base : second,
        };
        return isLight
            ? new(texture, "#1B1D26", trimmings, KitClash.ColorGroup.Black)
            : new(texture, "#F4F7FB", trimmings, KitClash.ColorGroup.White);

        float Luminance(string code) => new KitData { BaseColour = entry.Colour("base", code) }.BaseColourLuminance;
    }

    /// <summary>
    /// For a club in white and one other colour: cold beside a warm one, and warm beside a cold one. All are bright, to keep the
    /// shirt unlike dark ones.
    /// </summary>
    static string ThirdColour(KitClash.ColorGroup home) => home switch
    {
        KitClash.ColorGroup.Red or KitClash.ColorGroup.Orange or KitClash.ColorGroup.Green => "#4CC9FF",
        KitClash.ColorGroup.Pink or KitClash.ColorGroup.Purple => "#3CF0C0",
        _ => "#FF8A1E",
    };
}

using static ZazovaZido.HockeyConstants.PersonalityType;
using static ZazovaZido.PackSpecification;

namespace Blueline.Content;

/// <summary>Reads and checks the players and the packs of the club's cards.</summary>
public static class ClubTables
{
    internal const string Players = "ClubPlayers";

    const string Packs = "Packs";
    const int PoolTeamId = 900, SkaterSkills = 6, GoalieSkills = 9;
    const float Percent = 100;

    static readonly string[] Women = ["allrounder_4", "trickster_2", "goalie_3"];

    /// <summary>What speed, control, passing, shooting, checking or aggression makes of those who are best at it.</summary>
    static readonly HockeyConstants.PersonalityType[] Personalities = [Sporty, Determined, Leader, Determined, Fighter, Wild];

    /// <summary>The skills are speed, control, passing, shooting, checking and aggression; then high, low and agility.</summary>
    internal sealed record CardRow(
        int Id, string[] Name, HockeyConstants.Country Country, PlayerPosition Position, int Number, string Look,
        int[] Skills, int Team = PoolTeamId);

    /// <summary>What a club of a tier finds in its packs.</summary>
    /// <param name="Cash">In per cent of the first tier's.</param>
    /// <param name="Better">In per cent: how much of each rarity's chance goes to the next one, beyond the tier before.</param>
    internal sealed record PackTier(int Cash, int Better);

    /// <param name="Packs">As the first tier has them.</param>
    internal sealed record PackTable(PackTier[] Tiers, PackRow[] Packs);

    /// <summary>One team of all the players; its first four are the squad that a club begins with.</summary>
    /// <param name="teamOf">The id of each player's team in the league, by his own.</param>
    public static HockeyTeamData ReadPlayers(out Dictionary<int, int> teamOf)
    {
        var rows = Table.Read(Players, TableJson.Default.ClubPlayers);
        PlayerPosition[] squad =
            [PlayerPosition.Goalie, PlayerPosition.LeftWing, PlayerPosition.RightWing, PlayerPosition.Center];
        if (!rows.Take(squad.Length).Select(row => row.Position).SequenceEqual(squad))
            throw Table.Fault(Players, "the first four", "\"position\" must be goalie, left wing, right wing and centre.");
        if (rows.CountBy(row => row.Id).FirstOrDefault(id => id.Value > 1) is { Value: > 1 } repeated)
            throw Table.Fault(Players, $"player {repeated.Key}", "\"id\" is used by another player too.");
        teamOf = rows.ToDictionary(row => row.Id, row => row.Team);
        return new()
        {
            Name = Players, TeamName = "Free Agents", TeamId = PoolTeamId, PlayerData = [.. rows.Select(ToPlayer)],

            // It is worn in the portraits of those without a team of their own.
            Kits = [new() { KitTextureName = "kit_002", BaseColour = Palette.White, SecondColour = Palette.Navy }],
        };
    }

    public static PackSpecification ReadPacks()
    {
        var table = Table.Read(Packs, TableJson.Default.Packs);
        if (table.Tiers.Length != HockeyConstants.kNumberOfTiers)
            throw Table.Fault(Packs, "\"tiers\"", $"there must be {HockeyConstants.kNumberOfTiers}.");
        foreach (var type in Enum.GetValues<Pack.PackType>())
        {
            if (table.Packs.Count(row => row.Type == type) != 1)
                throw Table.Fault(Packs, $"{type}", "\"type\" needs exactly one row.");
        }
        return new() { Specifications = [.. table.Packs.SelectMany(row => ForEachTier(row, table.Tiers))] };
    }

    static IEnumerable<PackRow> ForEachTier(PackRow first, PackTier[] tiers)
    {
        var row = first;
        foreach (var (tier, growth) in tiers.Index())
        {
            row = WithBetterPlayers(row, growth.Better / Percent) with
            {
                Tier = tier,
                CashLower = (int)(first.CashLower * growth.Cash / Percent),
                CashUpper = (int)(first.CashUpper * growth.Cash / Percent),
            };
            yield return row;
        }
    }

    static PackRow WithBetterPlayers(PackRow row, float share) => row with
    {
        CommonChance = row.CommonChance * (1 - share),
        BronzeChance = row.BronzeChance * (1 - share) + row.CommonChance * share,
        SilverChance = row.SilverChance * (1 - share) + row.BronzeChance * share,
        GoldChance = row.GoldChance * (1 - share) + row.SilverChance * share,
        LegendaryChance = row.LegendaryChance + row.GoldChance * share,
    };

    static HockeyPlayerData ToPlayer(CardRow row)
    {
        string entry = $"player {row.Id}";
        int count = row.Position.IsGoalie() ? GoalieSkills : SkaterSkills;
        if (row.Name is not [var first, var last]) throw Table.Fault(Players, entry, "\"name\" must be a first and a last name.");
        if (row.Skills.Length != count || row.Skills.Any(skill => skill is < 0 or > PlayerData.MAXIMUM_ATTRIBUTE_VALUE))
            throw Table.Fault(Players, entry, $"\"skills\" must be {count} numbers from 0 to 100.");

        int[] skills = [.. row.Skills, 0, 0, 0];
        var kind = Enum.TryParse(row.Look.Split('_')[0], ignoreCase: true, out ClassType named) ? named : ClassType.AllRounder;
        var build = CastTable.BuildOf(kind, row.Position.IsGoalie());
        var taunt = (Taunt)(row.Number % ((int)Taunt.Golf + 1));
        var player = new HockeyPlayerData
        {
            PlayerId = row.Id, FirstName = first, LastName = last, UniqueName = first + last, HomeCountry = row.Country,
            position = row.Position, ShirtNumber = row.Number, Look = row.Look,
            Class = kind, HP = build.Energy, ShotPower = build.ShotPower, BodyCheckPower = build.CheckPower,
            TauntAnimationState = AnimationState.Taunt, TauntAnimationVariant = (int)taunt,
            TauntDisableStick = taunt == Taunt.Muscles && !row.Position.IsGoalie(),
            Speed = skills[0], Control = skills[1], Passing = skills[2], Shooting = skills[3], Checking = skills[4],
            Aggression = skills[5], SavingHigh = skills[6], SavingLow = skills[7], Agility = skills[8],
            ArcadeAttributes = { Level = 1, Personality = Personalities[skills.IndexOf(skills[..SkaterSkills].Max())] },
        };
        player.GrowStrongerByRating();
        if (Women.Contains(row.Look)) player.Appearance.PlayerSex = PlayerAppearance.Sex.Female;
        Voices.GiveTo(player);
        return player;
    }
}

using static ZazovaZido.GameModeDefinition;
using static ZazovaZido.HockeyConstants;

namespace Blueline.Content;

/// <summary>
/// Reads and checks content/tables/GameModes.json. A mode's name is also that of its record, and its terms are
/// GameModes/NAME and GameModes/NAMEDescription. Saved ladders follow the tables; raising a mode's versions renews them anyway.
/// </summary>
public static class GameModeTable
{
    public const string Name = "GameModes";

    /// <summary>A mode's button and its tier markers have room for so many characters.</summary>
    public const int MostRewardCharacters = 12;

    /// <summary>A level draws up to three teams, and none of the level before.</summary>
    const int LeastTeams = 2 * GameMode.MostOpponentsInALevel;

    internal sealed record ModeRow(string Name, int OpponentVersion, int RewardVersion,
        int StartTier, int EndTier, int StartBossTier, string[] Teams, string[] Stadiums, RewardRow[] Rewards, LookRow Look,
        Requirement? Requires = null, ManualBossLevelEntry[]? Bosses = null, GameModifier[]? Modifiers = null,
        ClassType[]? Classes = null, OriginType[]? Origins = null, RarityType[]? Rarities = null,
        PersonalityType[]? Personalities = null);

    internal sealed record Requirement(string Mode, int DisplayTier);
    internal sealed record RewardRow(int Tier, string[] Characters);
    internal sealed record LookRow(string Place, string Outline, string Background, string Pattern, string Text);

    public static GameModeDefinition[] Read() => ToModes(Table.Read(Name, TableJson.Default.GameModes));
    public static GameModeDefinition[] Parse(string json) => ToModes(Table.Parse(Name, json, TableJson.Default.GameModes));

    static GameModeDefinition[] ToModes(ModeRow[] rows)
    {
        if (rows is [] || rows.Any(row => row is null))
            throw Table.Fault(Name, "the list", "it needs a mode or more, and none may be null.");
        GameModeDefinition[] modes = [.. rows.Select(row => ToMode(row, rows))];
        CheckThatAllCanBeWon(modes);
        return modes;
    }

    static GameModeDefinition ToMode(ModeRow row, ModeRow[] all)
    {
        var entry = new TableEntry(Name, row.Name);
        entry.Require(all.Count(other => other.Name == row.Name) == 1, "name", "is not unique");
        CheckTiers(row, entry);
        entry.Require(row.Stadiums.Length > 0, "stadiums", "is empty");
        foreach (string stadium in row.Stadiums)
            entry.Require(Stadiums.Names.Contains(stadium), "stadiums", $"has no stadium {stadium}");
        foreach (var modifier in row.Modifiers ?? [])
        {
            entry.Require(modifier is { Factor: > 0 }, "modifiers", "needs factors above 0");
            entry.Term("modifiers", modifier.Term);
        }

        var mode = new GameModeDefinition
        {
            Name = row.Name, SaveFileName = row.Name,
            Title = entry.Term("name", $"GameModes/{row.Name}"),
            Description = entry.Term("name", $"GameModes/{row.Name}Description"),
            OpponentGenerationVersion = row.OpponentVersion, RewardGenerationVersion = row.RewardVersion,
            StartTier = row.StartTier, EndTier = row.EndTier,
            StartBossTier = row.StartBossTier, ManualBossLevels = [.. row.Bosses ?? []],
            EligibleTeams = ToTeams(row.Teams, entry), SourcePlayerTeam = ArcadeContent.ClubTeam,
            Form = ArcadeContent.Strength.Form,
            AllowedPlayerClasses = [.. row.Classes ?? []], AllowedTypes = [.. row.Origins ?? []],
            AllowedRarities = [.. row.Rarities ?? []], AllowedPersonalityTypes = [.. row.Personalities ?? []],
            Locations = [.. row.Stadiums], GameModifiers = [.. row.Modifiers ?? []],
            RewardTierPlayers = ToRewards(row, entry),
        };
        if (row.Requires is { } requirement) Require(mode, requirement, all, entry);
        Dress(mode, row.Look, entry);
        return mode;
    }

    static void CheckTiers(ModeRow row, TableEntry entry)
    {
        var tiers = ArcadeContent.Tiers.TierList;
        entry.Require(row.StartTier >= 0 && row.StartTier < row.EndTier, "startTier", "must be from 0 to below the end");
        entry.Require(row.EndTier < tiers.Count, "endTier", "has no row in the table of tiers");
        entry.Require(tiers[row.StartTier..row.EndTier].All(tier => tier.NumLevels > 0), "endTier", "lies beyond an empty tier");
        int firstBossTier = Math.Max(row.StartTier, row.StartBossTier);
        foreach (var boss in row.Bosses ?? [])
            entry.Require(boss?.Tier >= firstBossTier && boss.Tier < row.EndTier, "bosses", "names a tier without bosses");
    }

    static TeamList ToTeams(string[] abbreviations, TableEntry entry)
    {
        entry.Require(abbreviations.Distinct().Count() >= LeastTeams, "teams", $"needs {LeastTeams} teams or more");
        return new() { teams = [.. abbreviations.Select(Find)] };

        TeamData Find(string abbreviation) =>
            Array.Find(ArcadeContent.Opponents.teams, team => team.Abbreviation == abbreviation)
            ?? throw entry.Fault("teams", $"has no opponent {abbreviation}");
    }

    static List<TierPlayers> ToRewards(ModeRow row, TableEntry entry)
    {
        const string Field = "rewards";
        // Shards turn into tokens for a newcomer, so they too need a character from the start.
        entry.Require(row.Rewards is [{ Characters.Length: > 0 } first, ..] && first.Tier <= row.StartTier, Field,
            "must begin with characters for the start tier");
        entry.Require(row.Rewards.All(reward => reward?.Tier < row.EndTier), Field, "names a tier without levels");
        entry.Require(row.Rewards.SequenceEqual(row.Rewards.OrderBy(reward => reward.Tier)), Field, "must rise by tier");
        entry.Require(row.Rewards.Sum(reward => reward.Characters.Length) <= MostRewardCharacters, Field,
            $"may name {MostRewardCharacters} characters at most");
        return [.. row.Rewards.Select(reward =>
            new TierPlayers([.. reward.Characters.Select(name => entry.Skater(Field, name))], reward.Tier))];
    }

    static void Require(GameModeDefinition mode, Requirement requirement, ModeRow[] all, TableEntry entry)
    {
        const string Field = "requires";
        var required = all.TakeWhile(row => row.Name != mode.Name).FirstOrDefault(row => row.Name == requirement.Mode)
            ?? throw entry.Fault(Field, "must name a mode further up");
        mode.RequiredGameModeName = required.Name;
        mode.RequiredGameModeTier = required.StartTier + requirement.DisplayTier;
        entry.Require(requirement.DisplayTier > 0 && mode.RequiredGameModeTier - 1 <= required.EndTier, Field,
            $"names a tier that {required.Name} doesn't have");
    }

    static void Dress(GameModeDefinition mode, LookRow look, TableEntry entry)
    {
        mode.OutlineColor = entry.Colour("outline", look.Outline);
        mode.BackgroundColor = entry.Colour("background", look.Background);
        mode.ForegroundPatternColor = entry.Colour("pattern", look.Pattern);
        var text = entry.Colour("text", look.Text);
        mode.TextBackgroundGradient = new((0, Color.Lerp(text, Palette.Night, 0.5f)), (1, text));
        mode.ProgressionBackgroundTexture = entry.Sprite("place", $"Sprites/Ladders/{look.Place}");
        mode.Poster = entry.Sprite("place", $"Sprites/Ladders/{look.Place}_poster");
    }

    /// <summary>Goes down the list as a player would: each mode needs a squad of those who were to be had before it.</summary>
    static void CheckThatAllCanBeWon(GameModeDefinition[] modes)
    {
        var skaters = CollectionContent.Cast.Players.Skip(1).ToList();
        HashSet<string> winnable = [];
        string[] starters = PlayerCollectionController.Instance!.StarterPlayerNames;
        foreach (var mode in modes)
        {
            int fitting = skaters.Where(mode.Allows)
                .Count(skater => starters.Contains(skater.UniqueName) || winnable.Contains(skater.UniqueName));
            new TableEntry(Name, mode.Name).Require(fitting >= GameMode.SkatersInASquad, "origins",
                "and the other limits leave fewer than three of the starters and of those won in the modes above");
            winnable.UnionWith(mode.RewardPlayersAt(mode.EndTier).Select(character => character.UniqueName));
        }
        if (skaters.Find(skater => !winnable.Contains(skater.UniqueName)) is { } forgotten)
            throw Table.Fault(Name, "the list", $"no mode has {forgotten.UniqueName} among its \"rewards\".");
    }
}

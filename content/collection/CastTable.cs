using static ZazovaZido.HockeyConstants;

namespace Blueline.Content;

/// <summary>Reads and checks content/tables/Cast.json: the characters that can be collected, the goalie first.</summary>
public static class CastTable
{
    public const string Name = "Cast";

    const int HighestNumber = 99;

    internal sealed record CharacterRow(
        int Id, string UniqueName, string FirstName, string LastName, int Number, Country Country, ClassType Class,
        PlayerAppearance.Sex Sex, RarityType Rarity, OriginType Origin, PersonalityType Personality,
        string? Ability = null, bool LeftHanded = false);

    /// <summary>What a class brings to a match that doesn't work its players' attributes out from their levels.</summary>
    internal sealed record Build(int Speed, int Control, int Passing, int Shooting, int Checking, int Aggression,
        int Energy, int ShotPower, int CheckPower);

    public static PlayerList Read() => ToList(Table.Read(Name, TableJson.Default.Cast));
    public static PlayerList Parse(string json) => ToList(Table.Parse(Name, json, TableJson.Default.Cast));

    static PlayerList ToList(CharacterRow[] rows)
    {
        if (rows.Length < kTeamPlayerCount || rows.Any(row => row is null))
            throw Table.Fault(Name, "the list", "it needs a goalie and three skaters or more, and none may be null.");
        EntryOf(rows[0]).Require(rows[0].Id == PlayerCollectionController.GoalieID, "id", "must be 0: the goalie comes first");
        foreach (var row in rows)
        {
            var entry = EntryOf(row);
            entry.Require(rows.Count(other => other.Id == row.Id) == 1, "id", "is another character's too");
            entry.Require(rows.Count(other => other.UniqueName == row.UniqueName) == 1, "uniqueName", "is not unique");
            entry.Require(rows.Count(other => other.Number == row.Number) == 1, "number", "is another character's too");
        }
        return new() { Players = [.. rows.Select(ToPlayer)] };
    }

    static HockeyPlayerData ToPlayer(CharacterRow row)
    {
        bool isGoalie = row.Id == PlayerCollectionController.GoalieID;
        var entry = EntryOf(row);
        string biography = entry.Term("uniqueName", $"Biographies/{row.UniqueName}");
        string look = entry.File("uniqueName", row.UniqueName, $"Models/Characters/{row.UniqueName}.glb");
        entry.Require(row.Id >= 0, "id", "must not be negative");
        entry.Require(row.Number is > 0 and <= HighestNumber, "number", $"must be from 1 to {HighestNumber}");
        entry.Require(row.Origin != OriginType.All, "origin", "must be one origin");
        entry.Require(row.Ability is null == isGoalie, "ability", "belongs to every skater, and not to the goalie");
        entry.Require(row.Ability is null || Abilities.All.ContainsKey(row.Ability), "ability", "is unknown");
        entry.Require(Enum.TryParse(row.UniqueName, out Taunt taunt) || isGoalie, "uniqueName", "has no taunt");

        var build = BuildOf(row.Class, isGoalie);
        var player = new HockeyPlayerData
        {
            PlayerId = row.Id, UniqueName = row.UniqueName, FirstName = row.FirstName, LastName = row.LastName,
            ShirtNumber = row.Number, HomeCountry = row.Country, Class = row.Class, IsLeftHanded = row.LeftHanded,
            position = isGoalie ? PlayerPosition.GoalieOrExtra : PlayerPosition.Center,
            Appearance = { PlayerType = look, PlayerSex = row.Sex },
            TauntAnimationState = AnimationState.Taunt, TauntAnimationVariant = (int)taunt,
            Speed = build.Speed, Control = build.Control, Passing = build.Passing, Shooting = build.Shooting,
            Checking = build.Checking, Aggression = build.Aggression,
            HP = build.Energy, ShotPower = build.ShotPower, BodyCheckPower = build.CheckPower,
            SpecialAbility = row.Ability is null ? null : Abilities.Named(row.Ability),
            ArcadeAttributes =
            {
                Level = 1, Rarity = row.Rarity, Origin = row.Origin, Personality = row.Personality, BioTerm = biography,
            },
        };
        if (isGoalie) GiveGoalieSkills(player);
        else player.GeneratePlayerAttributesFromLevel();
        if (!isGoalie) Voices.GiveOwnTo(player);
        return player;
    }

    internal static Build BuildOf(ClassType kind, bool isGoalie) => kind switch
    {
        _ when isGoalie => new(80, 76, 76, 50, 70, 50, Energy: 120, ShotPower: 40, CheckPower: 40),
        ClassType.Bruiser => new(56, 62, 64, 64, 84, 84, Energy: 156, ShotPower: 66, CheckPower: 60),
        ClassType.Trickster => new(84, 82, 72, 80, 48, 42, Energy: 96, ShotPower: 86, CheckPower: 28),
        _ => new(72, 74, 76, 74, 68, 62, Energy: 120, ShotPower: 75, CheckPower: 42),
    };

    static void GiveGoalieSkills(PlayerData goalie)
    {
        goalie.SavingLow = 76;
        goalie.SavingHigh = 72;
        goalie.Agility = 74;
    }

    static TableEntry EntryOf(CharacterRow row) => new(Name, row.UniqueName);
}

namespace Blueline.Content;

/// <summary>
/// Reads and checks content/tables/Teams.json. A team's players are its goalie, centre, left wing and right wing.
/// </summary>
public static class TeamTable
{
    const string Name = "Teams";

    static readonly string[] Women = ["allrounder_4", "trickster_2", "goalie_3"];

    internal sealed record TeamRow(int Id, string City, string Name, string Abbreviation, int Level,
        KitRow Home, KitRow Away, PlayerRow[] Players, TeamData.FlagType Flag = TeamData.FlagType.None);

    internal sealed record KitRow(string Texture, string Base, string Second, KitClash.ColorGroup Group);

    internal sealed record PlayerRow(
        string FirstName, string LastName, int Number, ClassType Class, string Look, bool LeftHanded,
        int Speed, int Control, int Passing, int Shooting, int Checking, int Aggression,
        int Energy, int ShotPower, int CheckPower, Taunt Taunt = default, SavingRow? Saving = null);

    internal sealed record SavingRow(int Low, int High, int Agility);

    public static TeamList Read() => ToList(Table.Read(Name, TeamTableJson.Default.Teams));
    public static TeamList Parse(string json) => ToList(Table.Parse(Name, json, TeamTableJson.Default.Teams));

    static TeamList ToList(TeamRow[] rows)
    {
        if (rows.Length < 2 || rows.Any(row => row is null || row.Players.Any(player => player is null)))
            throw Table.Fault(Name, "the list", "it needs two teams or more, and no team or player may be null.");
        foreach (var row in rows)
            new TableEntry(Name, row.Name)
                .Require(rows.Count(other => other.Id == row.Id) == 1, "id", "is used by another team too");
        return new() { teams = [.. rows.Select(ToTeam)] };
    }

    static HockeyTeamData ToTeam(TeamRow row)
    {
        string name = $"{row.City} {row.Name}";
        var entry = new TableEntry(Name, name);
        entry.Require(row.Players.Length == Team.Lineup.Length, "players", "must be a goalie and three skaters");
        var team = new HockeyTeamData
        {
            Name = name, TeamName = name, Abbreviation = row.Abbreviation, Key = row.Name, TeamId = row.Id, Flag = row.Flag,
            Kits = ToKits(row.Abbreviation, row.Home, row.Away, entry),
            PlayerData = [.. row.Players.Select((player, slot) => ToPlayer(player, slot, row))],
        };
        foreach (var player in team.PlayerData) Voices.GiveTo(player);
        team.GenerateTeamPlayerData();
        team.TeamAttributes = Averages(team.PlayerData);
        return team;
    }

    /// <summary>The home and the away kit, with the crest that is named after the team's abbreviation.</summary>
    internal static KitData[] ToKits(string abbreviation, KitRow home, KitRow away, TableEntry entry)
    {
        entry.Require(abbreviation.Length == 3, "abbreviation", "must have three letters");
        string crest = $"Sprites/Crests/{abbreviation}";
        entry.File("abbreviation", abbreviation, $"{crest}.png");
        KitData[] kits = [ToKit(home, crest, entry.Within("home kit")), ToKit(away, crest, entry.Within("away kit"))];
        entry.Require(!KitClash.Clash(kits[0], kits[1]), "away", "clashes with the home kit");
        return kits;
    }

    static KitData ToKit(KitRow row, string crest, TableEntry entry) => new()
    {
        KitTextureName = entry.File("texture", row.Texture, $"Kits/{row.Texture}.png"), TextureIsColourised = true,
        CrestName = crest,
        BaseColour = entry.Colour("base", row.Base), SecondColour = entry.Colour("second", row.Second), ClashGroup = row.Group,
    };

    static HockeyPlayerData ToPlayer(PlayerRow row, int slot, TeamRow team)
    {
        var entry = new TableEntry(Name, $"{team.City} {team.Name}, {row.FirstName} {row.LastName}");
        bool isGoalie = Team.Lineup[slot] == PlayerPosition.GoalieOrExtra;
        string family = isGoalie ? "goalie" : row.Class.ToString().ToLowerInvariant();
        entry.Require(row.Look.StartsWith(family + "_"), "look", $"must be one of the {family} characters");
        entry.Require(row.Saving is not null == isGoalie, "saving", "belongs to the goalie, who comes first, and to nobody else");
        var saving = row.Saving ?? new(0, 0, 0);
        return new()
        {
            FirstName = row.FirstName, LastName = row.LastName, UniqueName = row.FirstName + row.LastName,
            ShirtNumber = row.Number, PlayerId = team.Id * 10 + slot, PlayerIndex = slot, position = Team.Lineup[slot],
            Class = row.Class, IsLeftHanded = row.LeftHanded,
            TauntAnimationState = AnimationState.Taunt, TauntAnimationVariant = (int)row.Taunt,
            TauntDisableStick = row.Taunt == Taunt.Muscles,
            Appearance = { PlayerSex = Women.Contains(row.Look) ? PlayerAppearance.Sex.Female : PlayerAppearance.Sex.Male },
            Look = entry.File("look", row.Look, $"Models/Characters/{row.Look}.glb"),
            Speed = entry.Attribute("speed", row.Speed), Control = entry.Attribute("control", row.Control),
            Passing = entry.Attribute("passing", row.Passing), Shooting = entry.Attribute("shooting", row.Shooting),
            Checking = entry.Attribute("checking", row.Checking), Aggression = entry.Attribute("aggression", row.Aggression),
            SavingLow = entry.Attribute("low", saving.Low), SavingHigh = entry.Attribute("high", saving.High),
            Agility = entry.Attribute("agility", saving.Agility),

            // With no energy or power every check would be a knock-out, and energy shares 0/0.
            HP = entry.Positive("energy", row.Energy), ShotPower = entry.Positive("shotPower", row.ShotPower),
            BodyCheckPower = entry.Positive("checkPower", row.CheckPower),
            ArcadeAttributes = { Level = entry.Positive("level", team.Level) },
        };
    }

    static TeamData.TeamAverages Averages(PlayerData[] squad) => new()
    {
        Attack = squad[1..].Average(skater => (skater.Control + skater.Passing + skater.Shooting) / 3f),
        Defence = squad[1..].Average(skater => (skater.Checking + skater.Aggression) / 2f),
        Goalie = squad[0].Overall,
        Overall = squad.Average(player => player.Overall),
    };
}

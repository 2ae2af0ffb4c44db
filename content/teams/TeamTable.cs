namespace Blueline.Content;

/// <summary>
/// Reads and checks content/tables/Teams.json. A team's players are its goalie, centre, left wing and right wing:
/// characters of the cast, with attributes of the team's own.
/// </summary>
public static class TeamTable
{
    const string Name = "Teams";

    internal sealed record TeamRow(int Id, string City, string Name, string Abbreviation, int Level,
        KitRow Home, KitRow Away, PlayerRow[] Players, TeamData.FlagType Flag = TeamData.FlagType.None);

    internal sealed record KitRow(string Texture, string Base, string Second, KitClash.ColorGroup Group);

    internal sealed record PlayerRow(
        string Character, int Speed, int Control, int Passing, int Shooting, int Checking, int Aggression,
        int Energy, int ShotPower, int CheckPower, SavingRow? Saving = null);

    internal sealed record SavingRow(int Low, int High, int Agility);

    public static TeamList Read() => ToList(Table.Read(Name, TableJson.Default.Teams));
    public static TeamList Parse(string json) => ToList(Table.Parse(Name, json, TableJson.Default.Teams));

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
        var entry = new TableEntry(Name, $"{team.City} {team.Name}, {row.Character}");
        bool isGoalie = Team.Lineup[slot] == PlayerPosition.GoalieOrExtra;
        var goalie = CollectionContent.Cast.Players[0];
        entry.Require(!isGoalie || row.Character == goalie.UniqueName, "character",
            $"must be {goalie.UniqueName}, who comes first");
        entry.Require(row.Saving is not null == isGoalie, "saving", "belongs to the goalie, who comes first, and to nobody else");

        var player = (isGoalie ? goalie : entry.Skater("character", row.Character)).Copy();
        player.PlayerIndex = slot;
        player.position = Team.Lineup[slot];
        player.ArcadeAttributes.Level = entry.Positive("level", team.Level);
        player.Speed = entry.Attribute("speed", row.Speed);
        player.Control = entry.Attribute("control", row.Control);
        player.Passing = entry.Attribute("passing", row.Passing);
        player.Shooting = entry.Attribute("shooting", row.Shooting);
        player.Checking = entry.Attribute("checking", row.Checking);
        player.Aggression = entry.Attribute("aggression", row.Aggression);

        var saving = row.Saving ?? new(0, 0, 0);
        player.SavingLow = entry.Attribute("low", saving.Low);
        player.SavingHigh = entry.Attribute("high", saving.High);
        player.Agility = entry.Attribute("agility", saving.Agility);

        // With no energy or power every check would be a knock-out, and energy shares 0/0.
        player.HP = entry.Positive("energy", row.Energy);
        player.ShotPower = entry.Positive("shotPower", row.ShotPower);
        player.BodyCheckPower = entry.Positive("checkPower", row.CheckPower);
        return player;
    }

    static TeamData.TeamAverages Averages(PlayerData[] squad) => new()
    {
        Attack = squad[1..].Average(skater => (skater.Control + skater.Passing + skater.Shooting) / 3f),
        Defence = squad[1..].Average(skater => (skater.Checking + skater.Aggression) / 2f),
        Goalie = squad[0].Overall,
        Overall = squad.Average(player => player.Overall),
    };
}

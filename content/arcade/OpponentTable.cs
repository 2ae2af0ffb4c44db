namespace Blueline.Content;

/// <summary>Reads and checks content/tables/Opponents.json: the teams on the ladders, each with three of the cast.</summary>
public static class OpponentTable
{
    public const string Name = "Opponents";

    /// <param name="Id">Saved ladders know the team by it.</param>
    /// <param name="Skaters">The last is the team's face on the map.</param>
    internal sealed record OpponentRow(int Id, string City, string Name, string Abbreviation, string[] Skaters,
        TeamTable.KitRow Home, TeamTable.KitRow Away);

    public static TeamList Read() => ToList(Table.Read(Name, TableJson.Default.Opponents));
    public static TeamList Parse(string json) => ToList(Table.Parse(Name, json, TableJson.Default.Opponents));

    static TeamList ToList(OpponentRow[] rows)
    {
        if (rows.Any(row => row is null)) throw Table.Fault(Name, "the list", "no team may be null.");
        return new() { teams = [.. rows.Select(row => ToTeam(row, rows))] };
    }

    static HockeyTeamData ToTeam(OpponentRow row, OpponentRow[] all)
    {
        string name = $"{row.City} {row.Name}";
        var entry = new TableEntry(Name, name);
        entry.Require(row.Id != ArcadeFixture.HumanTeamID, "id", "is that of the player's own team");
        entry.Require(all.Count(other => other.Id == row.Id) == 1, "id", "is used by another team too");
        entry.Require(all.Count(other => other.Abbreviation == row.Abbreviation) == 1, "abbreviation", "is not unique");
        entry.Require(row.Skaters.Length == Team.Lineup.Length - 1, "skaters", "must be three");
        entry.Require(row.Skaters.Distinct().Count() == row.Skaters.Length, "skaters", "names somebody twice");

        var team = new HockeyTeamData
        {
            Name = name, TeamName = name, Abbreviation = row.Abbreviation, Key = row.Name, TeamId = row.Id,
            Kits = TeamTable.ToKits(row.Abbreviation, row.Home, row.Away, entry),
            PlayerData = [CollectionContent.Cast.Players[0], .. row.Skaters.Select(skater => entry.Skater("skaters", skater))],
        };
        entry.Require(team.PlayerData.Count(player => player.Class == ClassType.Trickster) == 1,
            "skaters", "must have one Trickster: without him a team hardly scores, and several are a wall");
        team.GenerateTeamPlayerData();
        return team;
    }
}
